#pragma once

#include "platform/scene/Object.h"

// Lets an object spin, faster and faster, for a while: the flourish of an upgrade.

class CpRotate : public Component {
public:
    // From 0 degrees on, after fDelay seconds. None for none.
    static Ref<CpRotate> Begin(const Ref<Object>& object, float fDuration, float fDelay = 0,
                               float fSpeed = 200);

    void OnUpdate() override;
    // Once hidden, it doesn't go on.
    void OnDisabled() override { SetEnabled(false); }

private:
    float m_fRotate = 0; // degrees
    float m_fRotateSpeed = 0;
    float m_fDelay = 0;
    float m_fLimitTime = 0;
    float m_fDtTime = 0; // since it was begun
};
