/*
 * Gathers flat pieces of widgets in world space and shows them with one draw call. Restart()
 * empties the batch for a new use and Add() fills it; the first Draw() after that turns the pieces
 * into canvas vertices, which are kept until the camera's matrix differs. The bounds of the
 * widgets are stored beside the pieces, so that Touches() can tell whether a later widget may join
 * an earlier batch.
 */
#include "platform/ui/PanelBatch.h"

#include "platform/render/Camera.h"

namespace {

Vec2 OnCanvas(const Mat4& toCanvas, const Vec3& place) {
    Vec4 point = toCanvas * Vec4(place, 1);
    return Vec2(point) / point.w;
}

// The part of the canvas that a panel shows; panels around it cut it further.
std::optional<Rect> ClipOnCanvas(const Ref<Panel>& innermost, const Mat4& toCanvas) {
    std::optional<Bounds> clip;
    // Climbs from the innermost panel to the root and keeps what all clipping panels share: 0 to
    // 100 and 60 to 200 leave 60 to 100. A turned panel clips by the upright rectangle around its
    // corners.
    for (const Object* object = innermost ? &innermost->Owner() : nullptr; object;
         object = object->Parent().Get()) {
        Ref<Panel> panel = object->GetExactly<Panel>();
        if (!panel || !panel->Clips()) continue;
        Bounds shown;
        for (const Vec3& corner : panel->WorldCorners()) shown.Include(OnCanvas(toCanvas, corner));
        clip = clip ? Bounds{glm::max(shown.low, clip->low), glm::min(shown.high, clip->high)} : shown;
    }
    if (!clip) return {};
    // Panels that don't meet would give a negative size. 0 keeps the clip empty, which is not the
    // same as having none.
    Vec2 size = glm::max(clip->high - clip->low, Vec2(0));
    return Rect{clip->low.x, clip->low.y, size.x, size.y};
}

// Two triangles for each four corners.
std::span<const int> IndicesFor(std::size_t corners) {
    // Shared by all batches and only ever extended. 8 corners need 12 indices, the second six
    // being 4, 5, 6, 6, 7, 4. A later call that extends the list can invalidate a span handed out
    // before.
    static List<int> indices;
    std::size_t wanted = corners / 4 * 6;
    while (indices.size() < wanted) {
        int first = static_cast<int>(indices.size() / 6 * 4);
        for (int corner : {0, 1, 2, 2, 3, 0}) indices.push_back(first + corner);
    }
    return std::span<const int>(indices).first(wanted);
}

}

void PanelBatch::Restart(const Kind& kind) {
    m_kind = kind;
    m_pieces.clear();
    m_labels.clear();
    m_widgets.clear();
    m_neighbours.clear();
    m_onCanvas.clear();
}

void PanelBatch::Add(std::span<const WidgetLook::Piece> pieces, const Mat4& toWorld, float alpha,
                     const Bounds& bounds, bool onPixels) {
    std::size_t begin = m_pieces.size();
    // The matrix's columns for the x axis, the y axis and the origin; pieces are flat, so the z
    // axis isn't needed.
    Vec3 right = toWorld[0], up = toWorld[1], origin = toWorld[3];
    for (const auto& [area, part, tint] : pieces) {
        Piece& piece = m_pieces.emplace_back();
        piece.corner = origin + right * area.x + up * area.y;
        piece.right = right * area.width;
        piece.up = up * area.height;
        piece.part = part;
        piece.color = {Limited(tint.r), Limited(tint.g), Limited(tint.b), Limited(tint.a) * alpha};
    }
    if (onPixels) m_labels.push_back({begin, m_pieces.size()});
    // Opens a group at widgets 0, 16, 32 and so on. Touches() finds a group's widgets by this
    // count, so both lists must grow together.
    if (m_widgets.size() % Neighbours == 0) m_neighbours.emplace_back();
    m_neighbours.back().Include(bounds.low);
    m_neighbours.back().Include(bounds.high);
    m_widgets.push_back(bounds);
}

bool PanelBatch::Touches(const Bounds& bounds) const {
    auto touches = [&](const Bounds& other) { return other.Overlaps(bounds); };
    for (std::size_t i = 0; i < m_neighbours.size(); ++i) {
        // A group whose common bounds are clear of the place is passed over whole; 40 widgets make
        // groups of 16, 16 and 8.
        if (!touches(m_neighbours[i])) continue;
        auto first = m_widgets.begin() + static_cast<std::ptrdiff_t>(i * Neighbours);
        auto last = i + 1 < m_neighbours.size() ? first + Neighbours : m_widgets.end();
        if (std::any_of(first, last, touches)) return true;
    }
    return false;
}

void PanelBatch::PutOnCanvas(const Mat4& toCanvas) {
    m_toCanvas = toCanvas;
    m_onCanvas.resize(m_pieces.size() * 4);
    Vertex* vertex = m_onCanvas.data();
    for (const Piece& piece : m_pieces) {
        // Corners go round from the upper left, as IndicesFor() expects; y in the texture counts
        // downwards, so the upper corners take the smaller one.
        const auto& [x, y, width, height] = piece.part;
        Vec3 upperLeft = piece.corner + piece.up;
        *vertex++ = {OnCanvas(toCanvas, upperLeft), {x, y}, piece.color};
        *vertex++ = {OnCanvas(toCanvas, upperLeft + piece.right), {x + width, y}, piece.color};
        *vertex++ = {OnCanvas(toCanvas, piece.corner + piece.right), {x + width, y + height}, piece.color};
        *vertex++ = {OnCanvas(toCanvas, piece.corner), {x, y + height}, piece.color};
    }
    for (Range label : m_labels) {
        // The whole label moves by what its first corner lacks to a whole pixel, 10.3 by -0.3, so
        // the distances between its letters stay.
        Vec2 first = m_onCanvas[label.begin * 4].place, shift = glm::round(first) - first;
        for (std::size_t i = label.begin * 4; i < label.end * 4; ++i) m_onCanvas[i].place += shift;
    }
}

DrawOrder PanelBatch::OrderIn(const Camera& camera) const {
    return {order.sorting, order.queue, m_pieces.empty() ? 0 : camera.DistanceTo(m_pieces.front().corner)};
}

void PanelBatch::Draw(Canvas& canvas, const Camera& camera) {
    if (m_kind.isTextured && !m_kind.texture) return; // its bundle was unloaded
    Mat4 toCanvas = camera.ToCanvas();
    if (m_onCanvas.empty() || toCanvas != m_toCanvas) PutOnCanvas(toCanvas);
    // Worked out at each draw, so a panel can scroll its region without the batch being filled
    // again.
    if (std::optional<Rect> clip = ClipOnCanvas(m_kind.clipping, toCanvas)) canvas.SetClip(clip);
    canvas.Draw(m_kind.texture, m_onCanvas, IndicesFor(m_onCanvas.size()), m_kind.blend);
}
