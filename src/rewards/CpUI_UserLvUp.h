#pragma once

#include "platform/ui/Label.h"

// A badge in the result window: the player has reached another level, and can have more from now on.

class CpUI_UserLvUp : public Component {
public:
    // Says it once.
    void UpdateUI();

    struct Gain {
        Ref<Object> m_goGain;
        Ref<Label> m_ulDesc;
        FIELDS(m_goGain, m_ulDesc)
    };
    Ref<Label> m_ulUserLvUp;
    Array<Gain, 3> m_cpUserLvUpReward;
    FIELDS(m_ulUserLvUp, m_cpUserLvUpReward)
};
