#pragma once

#include "platform/scene/Object.h"

// Hides its object after a while of real time, or shows it. No template has it yet.

class CpActivate : public Component {
public:
    void OnUpdate() override;

    bool m_bActive = false;
    float m_fDelay = 0;
    FIELDS(m_bActive, m_fDelay)
};
