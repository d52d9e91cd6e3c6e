#include "battle/stage/Flow.h"

void Stage::Release() { m_Stage = nullptr; }

void Stage::ProcChangeState(eState state) {
    m_eNextState = state;
    m_eStep = eStep::Exit;
}

bool Stage::ProcLeaveState() {
    if (m_eStep != eStep::Exit) return false;
    m_eState = m_eNextState;
    m_eStep = eStep::Enter;
    return true;
}
