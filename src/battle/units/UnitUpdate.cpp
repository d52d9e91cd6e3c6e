/*
 * Keeps a unit going from frame to frame: its thinking, its buffs, its healing over time, its
 * shadow and its marks. Update runs these in order and stops early at m_bPause, which Pause and
 * SoftPause set. The other methods tell whether a unit can act or has finished dying, heal it and
 * show its selection mark.
 */
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Flow.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "platform/assets/Assets.h"
#include "platform/tasks/Clock.h"

// What a unit does once a frame besides thinking, and how it is held still.

namespace {

// What heals it by itself, from its equipment for example. The first time comes with the battle.
void Update_ContEffect(CUnit& unit) {
    constexpr float BetweenTicks = 3;
    if (!unit.CanBattle() || !Stage::IsBattleState()) return;
    // Despite its name, m_fLastProcContEffectTime holds the time of the next round.
    if (unit.m_fLastProcContEffectTime >= Clock::Time()) return;
    for (eContEff kind : {eContEff::DotHeal, eContEff::FixedDotHeal}) {
        if (!unit.IsUnder(kind)) continue;
        ACT_BUFF_EFFECT_REQ_C_TO_S req;
        req.byActorIdx = GetActorIdx(&unit);
        req.IsContEffect = 1;
        req.nContEffectIdx = kind;
        SendAction(&unit, req);
    }
    // Moves on even when nothing has healed: after a round at 10 s the next comes after 13 s, so
    // an effect gained at 11 s waits until then.
    unit.m_fLastProcContEffectTime = Clock::Time() + BetweenTicks;
}

// What lies below it stays on the ground when it is thrown up or flies.
void KeepOnGround(const CUnit& unit, const Ref<Object>& below, float fHeight) {
    Vec3 pos = unit.Position();
    if (below) below->SetWorldPosition({pos.x, fHeight, pos.z});
}

constexpr float ShadowHeight = 0.01f, MarkHeight = 0.1f;

}

void CUnit::Update() {
    // Stands before the pause check, so the effect goes even while the unit is paused.
    if (m_eUnitState != eUnitState::Casting) DestroyCastingEffect(); // whatever has broken it off
    if (m_bPause) return;
    Update_AI_Battle();
    m_BuffCtrl.Update();
    Update_ContEffect(*this);
    KeepOnGround(*this, m_CircleShadow, ShadowHeight);
    KeepOnGround(*this, m_SelectEffect, MarkHeight);
    if (m_SideRing) m_SideRing->SetActive(CanBattle());
}

void CUnit::Pause(bool bPause) {
    m_bPause = bPause;
    if (m_ActCtrl) m_ActCtrl->Pause(bPause);
}
// Holds back Update only, whereas Pause also halts the motion through m_ActCtrl.
void CUnit::SoftPause(bool bPause) { m_bPause = bPause; }

void CUnit::StandStill() {
    if (!m_ActCtrl) return;
    m_ActCtrl->Action(eAniType::Idle);
    m_ActCtrl->StopMove();
}

bool CUnit::CanAct() const {
    return m_bValid && CanBattle() && !m_bAirborne && !m_bKnockBack && m_eUnitState != eUnitState::Struck &&
           !IsUnder(eContEff::Stun) && !IsUnder(eContEff::Banish);
}

bool CUnit::CheckDieMotionEnd() const {
    return m_eUnitState == eUnitState::Die && m_ActCtrl && !m_ActCtrl->IsPlaying(eAniType::Die);
}

void CUnit::BattleRecoverHP(eRecoverType type) {
    if (!Tbl()) return;
    eClassType classType = Tbl()->classType;
    float fShare = classType == eClassType::Defencer ? 0.3f : classType == eClassType::Attacker ? 0.1f : 0.2f;
    int nHealth = ToWhole<int>(fShare * Ability(eAbility::Health_Max));
    // With a maximum of 1000, a Defencer at 800 is given 300 and capped at 1000, yet the number
    // shown is 300. Tutorial fills the health completely but shows the share as well.
    m_nCurHealth =
        type == eRecoverType::Tutorial ? MaxHealth() : std::min(SumOf(m_nCurHealth, nHealth), MaxHealth());
    ProcDamageFont(eDmgType::Heal, nHealth, false, 1.7f);
}

void CUnit::Active_Select(bool bActive) {
    if (!m_SelectEffect) {
        m_SelectEffect = EffectMgr::CreateMark("Effect_CastingTGT");
        // Without the mark nothing is shown, and the next call tries again.
        if (!m_SelectEffect) return;
        m_SelectEffect->SetPosition({0, MarkHeight, 0});
    }
    m_SelectEffect->SetActive(bActive);
}
