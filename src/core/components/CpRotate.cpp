/*
 * Begin resets the object's one CpRotate, so a second call restarts the spin; OnUpdate waits,
 * turns it about z and then disables itself.
 */
#include "core/components/CpRotate.h"

REGISTER(CpRotate)

Ref<CpRotate> CpRotate::Begin(const Ref<Object>& object, float fDuration, float fDelay, float fSpeed) {
    if (!object) return {};
    Ref<CpRotate> rotate = object->GetOrAdd<CpRotate>();
    rotate->m_fRotate = 0;
    rotate->m_fRotateSpeed = fSpeed;
    rotate->m_fDelay = fDelay;
    rotate->m_fLimitTime = fDuration;
    rotate->m_fDtTime = 0;
    rotate->SetEnabled(true);
    return rotate;
}

void CpRotate::OnUpdate() {
    m_fDtTime += Clock::Delta();
    float spinning = m_fDtTime - m_fDelay;
    if (spinning < 0) return;
    if (spinning > m_fLimitTime) return SetEnabled(false);
    // The step grows with the time: at speed 200 it is 20 degrees after 0.1 s, 40 after 0.2.
    m_fRotate -= spinning * m_fRotateSpeed;
    Vec3 angles = Owner().Angles();
    Owner().SetAngles({angles.x, angles.y, m_fRotate});
}
