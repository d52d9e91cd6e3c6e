#pragma once

#include "platform/render/Drawable.h"
#include "platform/render/Fadeable.h"

// Everything flat that a window is made of: labels, sprites, pictures. A widget belongs to the nearest panel
// above it, which draws it.

class Panel;
class WidgetLook;

enum class Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

class Widget : public Fadeable {
public:
    // Also fades everything below; kept as set, not limited to 0 to 1.
    float Alpha() const override { return m_color.a; }
    void SetAlpha(float alpha) override;
    Color Tint() const { return m_color; }
    void SetTint(const Color& color);

    // In whole units; fractions are cut.
    virtual int Width() const { return m_width; }
    virtual void SetWidth(float width);
    virtual int Height() const { return m_height; }
    virtual void SetHeight(float height);

    // Greater is nearer.
    int Depth() const { return m_depth; }
    void SetDepth(int depth);
    Pivot PivotPoint() const { return m_pivot; }
    void SetPivotPoint(Pivot pivot);
    // 0 for a left or upper pivot, 0.5 for a central, 1 for a right or lower one.
    Vec2 PivotOffset() const;
    // The rectangle it fills in its object's own space, y upward.
    Rect LocalArea() const;

    // The nearest panel above; none outside of panels.
    Ref<Panel> DrawnBy() const;
    // Where it stands among all that its camera draws, so that effects can be put before or behind it; none
    // until it was drawn.
    std::optional<DrawOrder> Batch() const;
    // It looks different from the next drawing on.
    void Changed() { m_drawn.changed = true; }

    void OnEnabled() override;
    void OnDisabled() override;

    FIELDS(m_color, m_width, m_height, m_depth, m_pivot)

protected:
    // Says what is to be drawn, in the object's own space.
    virtual void Fill(WidgetLook& look) const = 0;

    int m_width = 100;
    int m_height = 100;

private:
    friend class PanelDrawing;

    void Resize(int& side, float length);

    Color m_color;
    int m_depth = 0;
    Pivot m_pivot = Pivot::Center;

    // What the drawing knows of it. A copy is drawn for itself.
    struct Drawn {
        Drawn();
        Drawn(const Drawn&);
        ~Drawn();

        bool changed = true;
        std::unique_ptr<WidgetLook> look; // none until it was on the screen
    } m_drawn;
};

// The smallest rectangle around all visible widgets on an object and below it, in the object's own space;
// without size when there is none.
Rect AreaOfWidgetsBelow(const Object& object);
