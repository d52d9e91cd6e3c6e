#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// How many summons it takes until a hero joins the player, on both pages of the hall of heroes. When they are
// enough, a touch opens the offer.

class CpUI_HallOfHeroes_Gift : public Component {
public:
    void UpdateUI();

    Ref<Label> m_ulRemainingValue;
    Ref<Sprite> m_usGauge, m_usRewardBtn;
    FIELDS(m_ulRemainingValue, m_usGauge, m_usRewardBtn)
};
