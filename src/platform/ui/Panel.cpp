/*
 * Keeps a panel listed with PanelDrawing while it is enabled, and works out the rectangle it shows
 * from clip region and offset.
 */
#include "platform/ui/Panel.h"

#include "platform/ui/PanelDrawing.h"

REGISTER(Panel)

Panel::~Panel() { PanelDrawing::Remove(*this); }

void Panel::SetNumber(int number) {
    if (m_number == number) return;
    m_number = number;
    PanelDrawing::OrderChanged();
}

void Panel::SetClipRegion(const Vec4& region) {
    bool clipped = Clips();
    m_clip = region;
    // Sorting notes which panel clips each widget, so it is needed when clipping begins or ends.
    // Other changes of the region are read at each draw.
    if (clipped != Clips()) PanelDrawing::OrderChanged();
}

Rect Panel::ClipArea() const {
    Vec2 centre = Vec2(m_clip.x, m_clip.y) + m_clipOffset;
    return {centre.x - m_clip.z / 2, centre.y - m_clip.w / 2, m_clip.z, m_clip.w};
}

Array<Vec3, 4> Panel::WorldCorners() const {
    Rect area = ClipArea();
    float right = area.x + area.width, top = area.y + area.height;
    const Object& owner = Owner();
    return {owner.ToWorld({area.x, area.y, 0}), owner.ToWorld({area.x, top, 0}),
            owner.ToWorld({right, top, 0}), owner.ToWorld({right, area.y, 0})};
}

void Panel::MoveContent(const Vec3& position) {
    Vec2 way = position - Owner().Position();
    Owner().SetPosition(position);
    // Dividing by the scale turns the parent's units into the panel's own: moved by 10 at scale 2,
    // the region goes back by 5.
    m_clipOffset -= way / Vec2(Owner().Scale());
}

void Panel::OnEnabled() { PanelDrawing::Add(*this); }
void Panel::OnDisabled() { PanelDrawing::Remove(*this); }
