/*
 * Brings the answers of the battle server to the units and closes their actions. The RecvAct
 * methods turn each record into a CActResult for each target, and ProcActResult takes it through a
 * fixed row of steps, from the damage to the skills it triggers. ProcActEnd clears what the unit
 * had reserved, ends a highlight that is over and lays the fallen down again. Takeoff and takedown
 * change flight, state, animation and camera together.
 */
#include "battle/PerfectClear.h"
#include "battle/presentation/CpBullet.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Highlight.h"
#include "battle/units/ActResultSteps.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "net/Net.h"
#include "ui/UIMgr.h"

// What the battle server has answered reaches the units, and actions end.

namespace {

// The game server hears of the first blow of each unit that hurts. Of a raid that many fight together, the
// battle server knows it already.
void ReportDamage(CUnit& unit, const DMG_INFO& dmgInfo) {
    if (Stage::StageType() == eStageType::RealTimeRaid) return;
    // Misses, other kinds of results and damage below 1 don't use up the one report: after hits of
    // 0, 0 and 120 it is the 120 that is sent.
    if (unit.m_bDmgCheck || dmgInfo.byDmgType != eDmgType::Dmg || dmgInfo.nDmg < 1) return;
    ACT_DMG_CHECK_REQ_C_TO_S req;
    req.byActorIdx = unit.m_bySerial;
    req.byTargetIdx = dmgInfo.byTargetIdx;
    req.byHitCntMax = dmgInfo.byHitCntMax;
    req.byCurHit = dmgInfo.byCurHit;
    req.byCri = dmgInfo.bCri;
    req.byUnitType = unit.m_eUnitType;
    req.nDmg = dmgInfo.nDmg;
    Net::Send(req);
    unit.m_bDmgCheck = true;
}

// The skill's row can be missing, so callers look at skillTbl before they go on. A slot of NoSlot
// marks a skill that was triggered and not cast from a slot.
CActResult SkillResult(const auto& recv, const DMG_INFO& dmgInfo, eActResultType type) {
    return {.actor = GetActor(recv.byActorIdx),
            .target = GetActor(dmgInfo.byTargetIdx),
            .type = type,
            .skillTbl = SkillTbl::GetData(recv.wSkillIdx),
            .bTriggered = recv.bySkillIdx == NoSlot,
            .DmgInfo = dmgInfo};
}

// A target that is none or no longer live doesn't count as dead here.
bool IsDead(const Ref<CUnit>& unit) { return IsLive(unit) && !unit->CanBattle(); }

// A skill that the player has reserved, or a special one, is looked at until it is over.
bool IsHighlightOver(CUnit& unit) {
    if (Stage::m_eHighlight == eHighlight::CNT) return false;
    // The highlight of a team lasts until no live ally is still in the motion of Skill_6.
    if (Stage::IsTeamHighlight())
        return std::ranges::none_of(UnitMgr::Allies(), [](const Ref<CUnit>& ally) {
            return IsLive(ally) && ally->m_ActCtrl && ally->m_ActCtrl->m_CurAniType == eAniType::Skill_6;
        });
    // Otherwise only the highlighted unit itself can end it; the end of anybody else's action
    // changes nothing.
    if (Stage::m_HighlightUnit.Get() != &unit) return false;
    // For a ranged unit the end of the motion isn't enough: a bullet whose next hit belongs to the
    // highlighted skill keeps it going. A melee unit has none to wait for.
    Ref<CpBullet> bullet =
        unit.Tbl()->attackType == eAttackType::Melee ? nullptr : CpBullet::CheckMyBullet(&unit);
    const CActResult* hit = bullet ? bullet->NextHit() : nullptr;
    return !hit || !hit->skillTbl || hit->skillTbl != unit.SkillAt(Stage::m_byHighlightSkillIdx);
}

}

void CUnit::RecvActAttack(const ACT_ATTACK_HIT_RES_S_TO_C& recv) {
    ProcActResult({.actor = this,
                   .target = GetActor(recv.DmgInfo.byTargetIdx),
                   .type = eActResultType::eAttack,
                   .DmgInfo = recv.DmgInfo});
    ReportDamage(*this, recv.DmgInfo);
}

void CUnit::RecvActSkillHit(const ACT_SKILL_HIT_RES_S_TO_C& recv) {
    CActResult result = SkillResult(recv, recv.DmgInfo, ResultOfSlot(recv.bySkillIdx));
    // A record whose skill has no row is dropped whole, as the steps would have nothing to go by.
    if (result.skillTbl) ProcActResult(result);
}

void CUnit::RecvActSkillHitList(const ACT_SKILL_HIT_LIST_RES_S_TO_C& recv) {
    eActResultType type = ResultOfSlot(recv.bySkillIdx);
    // A slot without a result type of its own is treated as eSkill_0 here, unlike in
    // RecvActSkillHit, which passes CNT on.
    if (type == eActResultType::CNT) type = eActResultType::eSkill_0;
    for (const DMG_INFO& dmgInfo : recv.aDmgInfo) {
        CActResult result = SkillResult(recv, dmgInfo, type);
        // Leaves out just the target that flies too high for this skill; the others in the list
        // are still dealt with.
        bool bReached = dmgInfo.byActionResult != eActResult::CantAttackFlyType;
        if (result.skillTbl && result.target && bReached) ProcActResult(result);
    }
}

void CUnit::ProcActResult(CActResult r) {
    // Has to be asked before the damage, which can kill. The blow that kills finds false here and
    // so still counts for gauge, cooltime and triggered skills; later blows on the fallen body
    // only show their effects.
    bool bWasDead = IsDead(r.target);
    ProcActResult_ApplyDamage(r);
    ProcActResult_HitEffectHitSound(r);
    ProcActResult_DamageFont(r);
    ProcActResult_MonitorShake(r);
    ProcActResult_Struck_KnockBack_AirBorne(r);
    if (!bWasDead) {
        ProcActResult_TakeoffTakedown(r);
        ProcActResult_SpecialGage(r);
        ProcActResult_ReduceCooltimeByHit(r);
        // In the defense dungeon the blows of allies trigger no further skills.
        bool bDefender = r.actor && r.actor->m_eUnitType == eUnitType::Ally &&
                         Stage::StageType() == eStageType::DefenseDungeon;
        if (!bDefender) ProcActResult_TriggeredSkills(r);
    }
    // Holds for the blow that fells the last boss and also for those that reach him afterwards.
    if ((bWasDead || IsDead(r.target)) && r.target == Stage::Boss() && Stage::IsLastStep())
        PerfectClear::UpdatePerfectClear(r.actor, r.type, true);
}

void CUnit::ProcActEnd() {
    if (UIMgr::CurUIState() == eUI::Lobby || m_eUnitType == eUnitType::Lobby) return;
    // The action is over, so target list and skill go before anything below can start a new one.
    m_ActReserve.Init();
    if (IsHighlightOver(*this)) Stage::ProcHighlight(eHighlight::End);
    // Who got up for a last skill lies down again.
    bool bFights = m_eUnitType == eUnitType::Ally || m_eUnitType == eUnitType::Enemy;
    if (bFights && !CanBattle() && m_eUnitState != eUnitState::Die && m_ActCtrl)
        m_ActCtrl->Action(eAniType::Die);
}

void CUnit::ProcAct_Takedown() {
    // Counts as on the ground from the start of the motion, not from its end.
    m_bFly = false;
    m_eUnitState = eUnitState::Takedown;
    if (m_ActCtrl) m_ActCtrl->Action(eAniType::Takedown_Start);
    Stage::ProcAnimateCamera_Takedown();
}

void CUnit::ProcAct_Takeoff() {
    // Likewise in the air as soon as the motion starts.
    m_bFly = true;
    m_eUnitState = eUnitState::Takeoff;
    if (m_ActCtrl) m_ActCtrl->Action(eAniType::Takeoff_Start);
    Stage::ProcAnimateCamera_Takeoff();
    SoundMgr::PlayGameEffectSound("Gorzan0_L_Jump");
}
