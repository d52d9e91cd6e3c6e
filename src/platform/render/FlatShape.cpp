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

// What decides whether a piece is drawn as it is.
struct Extent {
    Vec2 low{std::numeric_limits<float>::infinity()}, high = -low; // in pixels
    float nearest = low.x, farthest = 0;
    float longestSide = 0;
    Vec2 longestUv{0};

    explicit Extent(const std::vector<Corner>& outline) {
        for (std::size_t i = 0; i < outline.size(); ++i) {
            const Corner &corner = outline[i], &next = outline[(i + 1) % outline.size()];
            low = glm::min(low, corner.Pixel());
            high = glm::max(high, corner.Pixel());
            nearest = std::min(nearest, corner.place.w);
            farthest = std::max(farthest, corner.place.w);
            float side = glm::distance(corner.Pixel(), next.Pixel());
            if (side <= longestSide) continue;
            longestSide = side;
            longestUv = glm::abs(next.uv - corner.uv);
        }
    }

    bool IsIn(const Rect& view) const {
        return high.x > view.x && high.y > view.y && low.x < view.x + view.width &&
               low.y < view.y + view.height;
    }
    // By how many pixels, about, a texture is shifted that is stretched evenly between the corners.
    float Error() const { return longestSide * std::log(farthest / nearest) / 4; }
};

// The drawing device stretches textures evenly between corners, which is wrong where a picture leads away
// from the camera. Such a part is halved until nobody sees the difference.
class Cutter {
public:
    Cutter(std::function<Corner(Vec2 uv)> at, const Camera& camera, FlatShape& shape)
        : m_at(std::move(at)), m_near(std::max(camera.Near(), 0.0f)), m_view(camera.CanvasPart()),
          m_shape(shape) {}

    void Cut(Vec2 first, Vec2 last, int halvings) {
        std::vector<Corner> outline = {m_at(first), m_at({last.x, first.y}), m_at(last),
                                       m_at({first.x, last.y})};
        CutAtCamera(outline);
        Extent extent(outline);
        if (!extent.IsIn(m_view)) return;
        if (halvings == 0 || extent.Error() < 1) return m_pieces.push_back({first, last});

        Vec2 middle = (first + last) / 2.0f, side = extent.longestUv / (last - first);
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
    };

    void CutAtCamera(std::vector<Corner>& outline) const {
        CutOutline(
            outline, [&](const Corner& corner) { return corner.place.w - m_near; }, Between);
    }

    void FindCorners() {
        for (auto [first, last] : m_pieces) {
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
        auto [first, last] = piece;
        std::vector<Corner> outline;
        auto side = [&](const Line& line, float at, float from, float to, auto&& corner) {
            outline.push_back(m_at(corner(from)));
            auto begin = std::upper_bound(line.begin(), line.end(), std::pair(at, std::min(from, to)));
            auto end = std::lower_bound(begin, line.end(), std::pair(at, std::max(from, to)));
            auto count = end - begin;
            for (std::ptrdiff_t i = 0; i < count; ++i)
                outline.push_back(m_at(corner(from < to ? begin[i].second : begin[count - 1 - i].second)));
        };
        side(m_alongX, first.y, first.x, last.x, [&](float x) { return Vec2(x, first.y); });
        side(m_alongY, last.x, first.y, last.y, [&](float y) { return Vec2(last.x, y); });
        side(m_alongX, last.y, last.x, first.x, [&](float x) { return Vec2(x, last.y); });
        side(m_alongY, first.x, last.y, first.y, [&](float y) { return Vec2(first.x, y); });
        CutAtCamera(outline);
        if (!outline.empty()) Draw(outline, std::floor(first.x));
    }

    void Draw(const std::vector<Corner>& outline, float copy) {
        auto begin = static_cast<int>(m_shape.vertices.size()), count = static_cast<int>(outline.size());
        Corner middle{Vec4(0), Vec2(0)};
        for (const Corner& corner : outline) {
            m_shape.vertices.push_back({corner.Pixel(), corner.uv - Vec2(copy, 0), {}});
            middle.place += corner.place / static_cast<float>(count);
            middle.uv += corner.uv / static_cast<float>(count);
        }
        auto& indices = m_shape.indices;
        if (count <= 4) {
            for (int i = 2; i < count; ++i) indices.insert(indices.end(), {begin, begin + i - 1, begin + i});
            return;
        }
        m_shape.vertices.push_back({middle.Pixel(), middle.uv - Vec2(copy, 0), {}});
        for (int i = 0; i < count; ++i)
            indices.insert(indices.end(), {begin + count, begin + i, begin + (i + 1) % count});
    }

    std::function<Corner(Vec2 uv)> m_at;
    float m_near;
    Rect m_view;
    FlatShape& m_shape;
    std::vector<Piece> m_pieces;
    // All corners, each by the line that it lies on and its place there.
    using Line = std::vector<std::pair<float, float>>;
    Line m_alongX, m_alongY;
};

}

FlatShape::FlatShape(const Rect& area, const Mat4& world, const Camera& camera, int first, int count) {
    Mat4 toCanvas = camera.ToCanvas() * world;
    auto at = [&](Vec2 uv) {
        Vec4 place(area.x + uv.x * area.width, area.y + (1 - uv.y) * area.height, 0, 1);
        return Corner{toCanvas * place, uv};
    };
    Cutter cutter(at, camera, *this);
    // In a flat camera w is 1 everywhere: nothing is cut, and one piece is enough.
    for (int copy = first; copy < first + count; ++copy) cutter.Cut({copy, 0}, {copy + 1, 1}, 16);
    cutter.Finish();
}
