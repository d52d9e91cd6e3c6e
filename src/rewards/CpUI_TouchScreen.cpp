/*
 * Sets the command of a touch on the whole panel and shows the panel, blinking, after a delay.
 */
#include "rewards/CpUI_TouchScreen.h"

#include "ui/CpTweenCmd.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_TouchScreen)

void CpUI_TouchScreen::Show(eCmd command, std::initializer_list<int> aValue, float fDelay) {
    Ref<CpCmd> button = Owner().Get<CpCmd>();
    button->SetCmd(command);
    button->Value = {};
    std::ranges::copy(aValue, button->Value.begin());
    SetActive(false);
    // It waits in the queue of the parent, since this object itself is switched off until then.
    CpTweenCmd::Active(Owner().Parent(), &Owner(), true, fDelay);
    Blink(&Owner());
}

void CpUI_TouchScreen::Blink(const Ref<Object>& hint) {
    CpTweenCmd::Alpha(hint, 0, 0);
    CpTweenCmd::Alpha(hint, 0.5f, 1, 0, Curve::Linear, PlayStyle::PingPong);
}
