#pragma once

#include "platform/ui/Panel.h"
#include "platform/ui/WidgetLook.h"

// Pieces of widgets that one draw call shows: they share texture, blending, panel and layer.

// Within 0 to 1; 0 for what is no number.
inline float Limited(float value) { return value > 0 ? std::min(value, 1.0f) : 0.0f; }

struct Bounds {
    Vec2 low{std::numeric_limits<float>::max()};
    Vec2 high{std::numeric_limits<float>::lowest()};

    void Include(const Vec2& point) {
        low = glm::min(low, point);
        high = glm::max(high, point);
    }
    bool Overlaps(const Bounds& other) const {
        return low.x < other.high.x && other.low.x < high.x && low.y < other.high.y && other.low.y < high.y;
    }
};

class PanelBatch final : public Drawable {
public:
    struct Kind {
        Ref<Texture> texture;
        Blend2D blend = Blend2D::Alpha;
        Ref<Panel> panel;
        int layer = 0;

        bool operator==(const Kind&) const = default;
    };

    PanelBatch() { Screen::Add(*this); }
    ~PanelBatch() override { Screen::Remove(*this); }
    PanelBatch(const PanelBatch&) = delete;
    PanelBatch& operator=(const PanelBatch&) = delete;

    void Restart(const Kind& kind);
    void Add(std::span<const WidgetLook::Piece> pieces, const Mat4& toWorld, float alpha, const Bounds& bounds,
             bool onPixels);
    const Kind& Holds() const { return m_kind; }
    // Whether something within the bounds would cover, or be covered by, what is in here.
    bool Touches(const Bounds& bounds) const;

    int DrawnLayer() const override { return m_kind.layer; }
    DrawOrder OrderIn(const Camera&) const override { return order; }
    void Draw(Canvas& canvas, const Camera& camera) override;

    DrawOrder order;

private:
    struct Corner {
        Vec3 place;
        Vec2 uv;
        Color color;
    };
    struct Range {
        std::size_t begin, end;
    };
    void PutOnCanvas(const Mat4& toCanvas);

    Kind m_kind;
    List<Corner> m_corners;
    List<Range> m_onPixels;  // the corners of each label
    List<Bounds> m_widgets;
    Bounds m_all;

    // Kept for as long as neither the widgets nor the camera move.
    Mat4 m_toCanvas{0};
    List<Vertex> m_onCanvas;
};
