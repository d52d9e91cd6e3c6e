/*
 * Runs one effect from its start effect to its end effect. OnUpdate makes it follow its targets
 * and calls End once PlayTime is over, unless it loops; a looping one stays until somebody calls
 * End or a permitted touch destroys it.
 */
#include "battle/presentation/CpEffectCtrl.h"

#include "battle/presentation/EffectMgr.h"
#include "battle/units/CUnit.h"
#include "platform/tasks/Clock.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpEffectCtrl)

void CpEffectCtrl::OnFirstFrame() {
    m_fStartTime = Clock::Time();
    if (m_fLoopShowDelayTime > 0 && bLoop && m_goEffectByShowDelayTime)
        m_goEffectByShowDelayTime->SetActive(false);
    if (!m_strStartEffect.empty()) EffectMgr::CreateEffect(m_strStartEffect, Owner().WorldPosition());
}

void CpEffectCtrl::OnUpdate() {
    float fTime = Clock::Time() - m_fStartTime;
    if (m_goEffectByShowDelayTime && fTime > m_fLoopShowDelayTime) m_goEffectByShowDelayTime->SetActive(true);
    if (bUpdatePosition && TargetPos) Owner().SetWorldPosition(TargetPos->WorldPosition());
    if (bUpdatePosition && TargetRotate) Owner().SetWorldRotation(TargetRotate->WorldRotation());
    if (bLoop || fTime <= PlayTime) return;
    // Has to come before End, which forgets the unit.
    if (m_Unit) m_Unit->m_aCpEffect.Remove(this);
    End();
}

void CpEffectCtrl::End() {
    m_Unit = nullptr;
    if (!m_strEndEffect.empty()) EffectMgr::CreateEffect(m_strEndEffect, Owner().WorldPosition());
    Destroy(Ref<Object>(&Owner()));
}

void CpEffectCtrl::OnClick(const TouchInfo&) {
    if (!bDestroyWhenClick || Clock::Time() - m_fStartTime <= m_fDestroyTime) return;
    // A touch destroys it directly, not through End, so no end effect appears.
    Destroy(Ref<Object>(&Owner()));
    if (m_Cmd != static_cast<int>(eCmd::CNT))
        CpCmd::ProcessCmd(static_cast<eCmd>(m_Cmd), m_aValue, m_strValue);
}
