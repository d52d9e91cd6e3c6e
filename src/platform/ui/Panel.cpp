#include "platform/ui/Panel.h"

#include "platform/ui/PanelDrawing.h"

REGISTER(Panel)

Panel::~Panel() { PanelDrawing::Remove(*this); }

void Panel::SetNumber(int number) {
    if (m_number == number) return;
    m_number = number;
    PanelDrawing::OrderChanged();
}

Array<Vec3, 4> Panel::WorldCorners() const {
    float left = m_clip.x + m_clipOffset.x - m_clip.z / 2, right = left + m_clip.z;
    float bottom = m_clip.y + m_clipOffset.y - m_clip.w / 2, top = bottom + m_clip.w;
    const Object& owner = Owner();
    return {owner.ToWorld({left, bottom, 0}), owner.ToWorld({left, top, 0}), owner.ToWorld({right, top, 0}),
            owner.ToWorld({right, bottom, 0})};
}

void Panel::OnEnabled() { PanelDrawing::Add(*this); }
void Panel::OnDisabled() { PanelDrawing::Remove(*this); }
