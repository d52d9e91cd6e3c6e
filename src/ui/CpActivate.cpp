/*
 * Runs m_fDelay down and switches once; a delay of 0 never does.
 */
#include "ui/CpActivate.h"

REGISTER(CpActivate)

void CpActivate::OnUpdate() {
    if (m_fDelay <= 0) return;
    m_fDelay -= Clock::RealDelta();
    if (m_fDelay <= 0) SetActive(m_bActive);
}
