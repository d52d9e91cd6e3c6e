#include "platform/render/FlatShape.h"

#include "platform/render/Camera.h"
#include "platform/render/Outline.h"

namespace {

struct Corner {
    Vec4 place; // as Camera::ToCanvas gives it
    Vec2 uv;

    Vec2 Pixel() const { return Vec2(place) / place.w; }
};

Corner Between(const Corner& from, const Corner& to, float fraction) {
    return {glm::mix(from.place, to.place, fraction), glm::mix(from.uv, to.uv, fraction)};
}

// What decides whether a piece is drawn as it is. The drawing device stretches textures evenly between
// corners, which is wrong where a picture leads away from the camera; errors say by how many pixels, about.
struct Extent {
    Vec2 low{std::numeric_limits<float>::infinity()}, high = -low; // in pixels
    float inside = 0, alongSides = 0;
    Vec2 worstUv{0}; // the way in the texture along the side that has most to do with it

    explicit Extent(std::span<const Corner> outline) {
        float nearest = low.x, farthest = 0, longest = 0;
        Vec2 longestUv{0};
        for (std::size_t i = 0; i < outline.size(); ++i) {
            const Corner &corner = outline[i], &next = outline[(i + 1) % outline.size()];
            low = glm::min(low, corner.Pixel());
            high = glm::max(high, corner.Pixel());
            nearest = std::min(nearest, corner.place.w);
            farthest = std::max(farthest, corner.place.w);
            float side = glm::distance(corner.Pixel(), next.Pixel());
            float error = ErrorOf(side, corner.place.w, next.place.w);
            if (error > alongSides) {
                alongSides = error;
                worstUv = glm::abs(next.uv - corner.uv);
            }
            if (side > longest) {
                longest = side;
                longestUv = glm::abs(next.uv - corner.uv);
            }
        }
        inside = ErrorOf(longest, nearest, farthest);
        if (alongSides < MostError) worstUv = longestUv;
    }

    static float ErrorOf(float length, float from, float to) {
        return length * std::abs(std::log(to / from)) / 4;
    }
    bool IsIn(const Rect& view) const {
        return high.x > view.x && high.y > view.y && low.x < view.x + view.width &&
               low.y < view.y + view.height;
    }
    // With a corner in its middle, the inside is four times as exact.
    bool NeedsMiddle() const { return inside >= MostError; }
    bool IsExact() const { return alongSides < MostError && inside < 4 * MostError; }

    static constexpr float MostError = 2;
};

// A picture as the camera sees it: places change evenly across it.
struct Sheet {
    Vec4 origin, across, down;

    Corner At(Vec2 uv) const { return {origin + across * uv.x + down * uv.y, uv}; }
};

// Halves what is wrong until nobody sees it.
class Cutter {
public:
    Cutter(const Sheet& sheet, const Camera& camera, FlatShape& shape)
        : m_sheet(sheet), m_near(std::max(camera.Near(), 0.0f)), m_view(camera.CanvasPart()), m_shape(shape) {
    }

    void Cut(Vec2 first, Vec2 last, int halvings) {
        std::array corners = {m_sheet.At(first), m_sheet.At({last.x, first.y}), m_sheet.At(last),
                              m_sheet.At({first.x, last.y})};
        Extent extent = ExtentOf(corners);
        if (!extent.IsIn(m_view)) return;
        if (halvings == 0 || extent.IsExact()) return m_pieces.push_back({first, last, extent.NeedsMiddle()});

        Vec2 middle = (first + last) / 2.0f, side = extent.worstUv / (last - first);
        bool across = side.x > side.y;
        Cut(first, across ? Vec2(middle.x, last.y) : Vec2(last.x, middle.y), halvings - 1);
        Cut(across ? Vec2(middle.x, first.y) : Vec2(first.x, middle.y), last, halvings - 1);
    }

    void Finish() {
        if (m_pieces.size() > 1) FindCorners();
        for (const Piece& piece : m_pieces) Take(piece);
    }

private:
    struct Piece {
        Vec2 first, last;
        bool needsMiddle;
    };

    bool IsBefore(const Corner& corner) const { return corner.place.w >= m_near; }

    Extent ExtentOf(const std::array<Corner, 4>& corners) const {
        if (std::all_of(corners.begin(), corners.end(), [&](auto& corner) { return IsBefore(corner); }))
            return Extent(corners);
        std::vector<Corner> outline(corners.begin(), corners.end());
        CutAtCamera(outline);
        return Extent(outline);
    }

    void CutAtCamera(std::vector<Corner>& outline) const {
        if (std::all_of(outline.begin(), outline.end(), [&](auto& corner) { return IsBefore(corner); }))
            return;
        CutOutline(
            outline, [&](const Corner& corner) { return corner.place.w - m_near; }, Between);
    }

    void FindCorners() {
        for (auto [first, last, _] : m_pieces) {
            for (Vec2 corner : {first, last, Vec2(first.x, last.y), Vec2(last.x, first.y)}) {
                m_alongX.emplace_back(corner.y, corner.x);
                m_alongY.emplace_back(corner.x, corner.y);
            }
        }
        for (Line* line : {&m_alongX, &m_alongY}) {
            std::sort(line->begin(), line->end());
            line->erase(std::unique(line->begin(), line->end()), line->end());
        }
    }

    // Where pieces of different sizes meet, the larger one gets the corners of the smaller ones, or rounding
    // would leave gaps between them.
    void Take(const Piece& piece) {
        auto [first, last, needsMiddle] = piece;
        std::vector<Corner>& outline = m_outline;
        outline.clear();
        auto side = [&](const Line& line, float at, float from, float to, auto&& corner) {
            outline.push_back(m_sheet.At(corner(from)));
            auto begin = std::upper_bound(line.begin(), line.end(), std::pair(at, std::min(from, to)));
            auto end = std::lower_bound(begin, line.end(), std::pair(at, std::max(from, to)));
            auto count = end - begin;
            for (std::ptrdiff_t i = 0; i < count; ++i)
                outline.push_back(
                    m_sheet.At(corner(from < to ? begin[i].second : begin[count - 1 - i].second)));
        };
        side(m_alongX, first.y, first.x, last.x, [&](float x) { return Vec2(x, first.y); });
        side(m_alongY, last.x, first.y, last.y, [&](float y) { return Vec2(last.x, y); });
        side(m_alongX, last.y, last.x, first.x, [&](float x) { return Vec2(x, last.y); });
        side(m_alongY, first.x, last.y, first.y, [&](float y) { return Vec2(first.x, y); });
        CutAtCamera(outline);
        if (!outline.empty()) Draw(outline, std::floor(first.x), needsMiddle || outline.size() > 4);
    }

    void Draw(const std::vector<Corner>& outline, float copy, bool hasMiddle) {
        auto begin = static_cast<int>(m_shape.vertices.size()), count = static_cast<int>(outline.size());
        Corner middle{Vec4(0), Vec2(0)};
        for (const Corner& corner : outline) {
            m_shape.vertices.push_back({corner.Pixel(), corner.uv - Vec2(copy, 0), {}});
            middle.place += corner.place / static_cast<float>(count);
            middle.uv += corner.uv / static_cast<float>(count);
        }
        auto& indices = m_shape.indices;
        if (!hasMiddle) {
            for (int i = 2; i < count; ++i) indices.insert(indices.end(), {begin, begin + i - 1, begin + i});
            return;
        }
        m_shape.vertices.push_back({middle.Pixel(), middle.uv - Vec2(copy, 0), {}});
        for (int i = 0; i < count; ++i)
            indices.insert(indices.end(), {begin + count, begin + i, begin + (i + 1) % count});
    }

    Sheet m_sheet;
    float m_near;
    Rect m_view;
    FlatShape& m_shape;
    std::vector<Piece> m_pieces;
    std::vector<Corner> m_outline; // of the piece in work
    // All corners, each by the line that it lies on and its place there.
    using Line = std::vector<std::pair<float, float>>;
    Line m_alongX, m_alongY;
};

}

FlatShape::FlatShape(const Rect& area, const Mat4& world, const Camera& camera, int first, int count) {
    Mat4 toCanvas = camera.ToCanvas() * world;
    Sheet sheet{toCanvas * Vec4(area.x, area.y + area.height, 0, 1), toCanvas[0] * area.width,
                -toCanvas[1] * area.height};
    Cutter cutter(sheet, camera, *this);
    // In a flat camera w is 1 everywhere: nothing is cut, and one piece is enough.
    for (int copy = first; copy < first + count; ++copy) cutter.Cut({copy, 0}, {copy + 1, 1}, 16);
    cutter.Finish();
}
