#pragma once

#include "platform/scene/Object.h"

// Removes an object after a while of game time: messages that pass, effects at the end of their life.
//
//     CpDestroy::Begin(m_goEffect, 2);

class CpDestroy : public Component {
public:
    // A second call sets another end.
    static void Begin(const Ref<Object>& dest, float fDelay);

    void OnCreated() override;
    void OnUpdate() override;

    // For templates: this object, or another one, goes so many seconds after it has appeared.
    Ref<Object> dest;
    float fLifeTime = 0;
    FIELDS(dest, fLifeTime)

private:
    bool m_bActive = false;
    float m_fEndTime = 0;
};
