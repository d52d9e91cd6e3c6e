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
    for (const Object* object = innermost ? &innermost->Owner() : nullptr; object; object = object->Parent().Get()) {
        Ref<Panel> panel = object->GetExactly<Panel>();
        if (!panel || !panel->Clips()) continue;
        Bounds shown;
        for (const Vec3& corner : panel->WorldCorners()) shown.Include(OnCanvas(toCanvas, corner));
        clip = clip ? Bounds{glm::max(shown.low, clip->low), glm::min(shown.high, clip->high)} : shown;
    }
    if (!clip) return {};
    Vec2 size = glm::max(clip->high - clip->low, Vec2(0));
    return Rect{clip->low.x, clip->low.y, size.x, size.y};
}

// Two triangles for each four corners.
std::span<const int> IndicesFor(std::size_t corners) {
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
    m_corners.clear();
    m_onPixels.clear();
    m_widgets.clear();
    m_onCanvas.clear();
    m_all = {};
}

void PanelBatch::Add(std::span<const WidgetLook::Piece> pieces, const Mat4& toWorld, float alpha,
                     const Bounds& bounds, bool onPixels) {
    std::size_t begin = m_corners.size();
    Vec3 right = toWorld[0], up = toWorld[1], origin = toWorld[3];
    for (const auto& [area, part, tint] : pieces) {
        Color color{Limited(tint.r), Limited(tint.g), Limited(tint.b), Limited(tint.a) * alpha};
        Vec3 lowLeft = origin + right * area.x + up * area.y;
        Vec3 width = right * area.width, height = up * area.height;
        m_corners.push_back({lowLeft + height, {part.x, part.y}, color});
        m_corners.push_back({lowLeft + height + width, {part.x + part.width, part.y}, color});
        m_corners.push_back({lowLeft + width, {part.x + part.width, part.y + part.height}, color});
        m_corners.push_back({lowLeft, {part.x, part.y + part.height}, color});
    }
    if (onPixels) m_onPixels.push_back({begin, m_corners.size()});
    m_widgets.push_back(bounds);
    m_all.Include(bounds.low);
    m_all.Include(bounds.high);
}

bool PanelBatch::Touches(const Bounds& bounds) const {
    return m_all.Overlaps(bounds) &&
           std::any_of(m_widgets.begin(), m_widgets.end(), [&](const Bounds& widget) { return widget.Overlaps(bounds); });
}

void PanelBatch::PutOnCanvas(const Mat4& toCanvas) {
    m_toCanvas = toCanvas;
    m_onCanvas.resize(m_corners.size());
    for (std::size_t i = 0; i < m_corners.size(); ++i) {
        const Corner& corner = m_corners[i];
        m_onCanvas[i] = {OnCanvas(toCanvas, corner.place), corner.uv, corner.color};
    }
    for (Range range : m_onPixels) {
        Vec2 shift = glm::round(m_onCanvas[range.begin].place) - m_onCanvas[range.begin].place;
        for (std::size_t i = range.begin; i < range.end; ++i) m_onCanvas[i].place += shift;
    }
}

void PanelBatch::Draw(Canvas& canvas, const Camera& camera) {
    Mat4 toCanvas = camera.ToCanvas();
    if (m_onCanvas.size() != m_corners.size() || toCanvas != m_toCanvas) PutOnCanvas(toCanvas);
    std::optional<Rect> clip = ClipOnCanvas(m_kind.panel, toCanvas);
    if (clip) canvas.SetClip(clip);
    canvas.Draw(m_kind.texture, m_onCanvas, IndicesFor(m_onCanvas.size()), m_kind.blend);
    if (clip) canvas.SetClip({});
}
