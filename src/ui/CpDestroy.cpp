/*
 * Removes dest when the first of two independent timers is over: the moment set by Begin, or
 * fLifeTime, which is counted down here.
 */
#include "ui/CpDestroy.h"

REGISTER(CpDestroy)

void CpDestroy::Begin(const Ref<Object>& dest, float fDelay) {
    if (!dest) return;
    Ref<CpDestroy> timer = dest->GetOrAdd<CpDestroy>();
    timer->dest = dest;
    timer->m_bActive = true;
    timer->m_fEndTime = Clock::Time() + fDelay;
}

void CpDestroy::OnCreated() {
    if (!dest) dest = &Owner();
}

void CpDestroy::OnUpdate() {
    bool bOver = m_bActive && m_fEndTime < Clock::Time();
    // A lifetime of 0 means none, not an immediate end.
    if (fLifeTime > 0) bOver |= (fLifeTime -= Clock::Delta()) <= 0;
    if (bOver) Destroy(dest);
}
