#pragma once

#include "platform/ui/Widget.h"

// Draws an effect inside a window before, behind or above everything of a widget:
//
//     CpUIEffectDepthCtrl::SetUIEffectDepth(m_goGlow, m_usIcon, CpUIEffectDepthCtrl::BACK);

class CpUIEffectDepthCtrl : public Component {
public:
    enum Alignment { FRONT, BACK, TOP };

    // Takes effect as soon as the widget is on the screen, and then once.
    static void SetUIEffectDepth(const Ref<Object>& obj, const Ref<Widget>& target, Alignment type);

    void OnUpdate() override;

    Ref<Widget> target;
    Alignment alignment = FRONT;
    bool AlwaysUpdate = false; // for a widget whose window changes
    FIELDS(target, alignment, AlwaysUpdate)

private:
    bool Apply();
};
