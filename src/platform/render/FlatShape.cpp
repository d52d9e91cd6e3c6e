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
struct Cutter {
    std::function<Corner(Vec2 uv)> at;
    float near;
    Rect view;
    FlatShape& shape;

    void Add(Vec2 first, Vec2 last, int halvings) const {
        std::vector<Corner> outline = {at(first), at({last.x, first.y}), at(last), at({first.x, last.y})};
        CutOutline(
            outline, [&](const Corner& corner) { return corner.place.w - near; }, Between);
        Extent extent(outline);
        if (!extent.IsIn(view)) return;
        if (halvings == 0 || extent.Error() < 1) return Take(outline);

        Vec2 middle = (first + last) / 2.0f, side = extent.longestUv / (last - first);
        bool across = side.x > side.y;
        Add(first, across ? Vec2(middle.x, last.y) : Vec2(last.x, middle.y), halvings - 1);
        Add(across ? Vec2(middle.x, first.y) : Vec2(first.x, middle.y), last, halvings - 1);
    }

    void Take(const std::vector<Corner>& outline) const {
        auto begin = static_cast<int>(shape.vertices.size());
        for (const Corner& corner : outline) shape.vertices.push_back({corner.Pixel(), corner.uv, {}});
        for (int i = 2; i < static_cast<int>(outline.size()); ++i)
            shape.indices.insert(shape.indices.end(), {begin, begin + i - 1, begin + i});
    }
};

}

FlatShape::FlatShape(const Rect& area, const Mat4& world, const Camera& camera) {
    Mat4 toCanvas = camera.ToCanvas() * world;
    auto at = [&](Vec2 uv) {
        Vec4 place(area.x + uv.x * area.width, area.y + (1 - uv.y) * area.height, 0, 1);
        return Corner{toCanvas * place, uv};
    };
    // In a flat camera w is 1 everywhere: nothing is cut, and one piece is enough.
    Cutter{at, std::max(camera.Near(), 0.0f), camera.CanvasPart(), *this}.Add({0, 0}, {1, 1}, 16);
}
