#pragma once

#include "platform/ui/Panel.h"
#include "platform/ui/WidgetLook.h"

// Pieces of widgets that one draw call shows: they share texture, blending, layer and the panel that clips
// them.

// Within 0 to 1; 0 for what is no number.
inline float Limited(float value) { return std::min(std::max(0.0f, value), 1.0f); }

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
        bool isTextured = false;
        Blend2D blend = Blend2D::Alpha;
        Ref<Panel> clipping; // none when nothing is cut off
        int layer = 0;

        bool operator==(const Kind&) const = default;
    };

    PanelBatch() { Screen::Add(*this); }
    ~PanelBatch() override { Screen::Remove(*this); }
    PanelBatch(const PanelBatch&) = delete;
    PanelBatch& operator=(const PanelBatch&) = delete;

    void Restart(const Kind& kind);
    void Add(std::span<const WidgetLook::Piece> pieces, const Mat4& toWorld, float alpha,
             const Bounds& bounds, bool onPixels);
    const Kind& Holds() const { return m_kind; }
    // Whether something within the bounds would cover, or be covered by, what is in here.
    bool Touches(const Bounds& bounds) const;

    int DrawnLayer() const override { return m_kind.layer; }
    DrawOrder OrderIn(const Camera& camera) const override;
    void Draw(Canvas& canvas, const Camera& camera) override;

    DrawOrder order;

private:
    // A flat piece in the world: its lower left corner and its two sides.
    struct Piece {
        Vec3 corner, right, up;
        Rect part;
        Color color;
    };
    struct Range {
        std::size_t begin, end;
    };
    static constexpr std::ptrdiff_t Neighbours = 16;

    void PutOnCanvas(const Mat4& toCanvas);

    Kind m_kind;
    List<Piece> m_pieces;
    List<Range> m_labels; // whose letters must meet the pixels of the canvas
    List<Bounds> m_widgets;
    List<Bounds>
        m_neighbours; // around each sixteen widgets that follow each other, to pass over them at once

    // Kept for as long as neither the widgets nor the camera move.
    Mat4 m_toCanvas{0};
    List<Vertex> m_onCanvas;
};
