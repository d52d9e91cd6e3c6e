#pragma once

#include "platform/ui/Panel.h"
#include "platform/ui/Sprite.h"
#include "ui/commands/eCmd.h"

// Where a result has no buttons, a touch anywhere leads on, and a hint that blinks says so. Stands on a panel
// as large as the screen, directly below the window.

class CpUI_TouchScreen : public Component {
public:
    // A touch runs this command, as soon as so many seconds have passed. Until then nothing is to be seen.
    void Show(eCmd command, std::initializer_list<int> aValue = {}, float fDelay = 2.5f);
    // Fades the hint in and out for as long as it is there; any other object that says so can blink, too.
    static void Blink(const Ref<Object>& hint);

    Ref<Sprite> m_usTouchScreen; // the hint
    FIELDS(m_usTouchScreen)
};
