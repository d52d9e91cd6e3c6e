/*
 * Starts blows and skills, sets the cooldowns and reports what was begun. ProcStartSkillCasting
 * picks a slot, gathers the skill and its targets and stores them in m_ActReserve. From there the
 * way leads through ProcAction into casting, or straight to ProcAct_Skill, which reads
 * m_ActReserve again, so it has to be stored before. ProcAct_Skill plays the motion, or lets
 * ProcSkillWithNoMotion deal the hit when the figure has none. ProcAction ends with the report to
 * SendAction.
 */
#include "account/Option.h"
#include "battle/CpUI_Battle.h"
#include "battle/PerfectClear.h"
#include "battle/Stage.h"
#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Director.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CActResult.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "battle/units/SkillChain.h"
#include "battle/units/SkillSys.h"
#include "core/Def.h"
#include "core/debug/CheatFlags.h"
#include "core/resources/SoundMgr.h"
#include "net/Net.h"
#include "platform/tasks/Clock.h"

// How a unit begins its actions, and how long it waits for the next skill.

namespace {

// Another player's phone may name a skill that this one doesn't know.
void BeginCasting(CUnit& unit, Row<CSkillData> skill) {
    unit.m_eUnitState = eUnitState::Casting;
    if (!skill) return;
    unit.m_fCastingEndTime = Clock::Time() + skill->fCastingTime;
    if (unit.m_ActCtrl) unit.m_ActCtrl->Action(eAniType::Casting);
    SoundMgr::PlayGameEffectSound(skill->castingSound);
    if (Ref<CpEffectCtrl> once = EffectMgr::CreateEffect(skill->invokeEffect, &unit)) once->bLoop = false;
    unit.DestroyCastingEffect();
    // Kept in a member, unlike the effect above that plays once, since it has to go when casting
    // ends: CUnit::Update calls DestroyCastingEffect in any other state.
    unit.m_CastingEffect = EffectMgr::CreateEffect(skill->castingEffect, &unit);
}

void Report(CUnit& unit, eAniType action, int nSkillIdx) {
    ACT_ACTION_REQ_C_TO_S req;
    req.byActorIdx = GetActorIdx(&unit);
    if (unit.m_ActTarget) req.byTargetIdx = GetActorIdx(unit.m_ActTarget);
    req.byAniType = action;
    req.bySkillIdx = static_cast<std::uint8_t>(nSkillIdx);
    SendAction(&unit, req);
}

// Skills that reach a whole side are cast into its direction.
bool FacesOpponents(eSkillRange range) {
    using enum eSkillRange;
    static constexpr eSkillRange wide[] = {Front, All, Area, Others, Female, Male, Human, Monster};
    return std::ranges::find(wide, range) != std::end(wide);
}

// The game server follows the skills that the player gives.
void ReportCooltime(CUnit& unit, int nSkillIdx) {
    // Only slots 0 and 1 of allies are reported.
    if (unit.m_eUnitType != eUnitType::Ally || nSkillIdx > 1) return;
    if (unit.IsUnder(eContEff::ReduceCooltimeByHit)) return;
    ACT_COOLTIME_CHECK_REQ_C_TO_S req;
    req.byActorIdx = unit.m_bySerial;
    req.bySkillIdx = static_cast<std::uint8_t>(nSkillIdx);
    Net::Send(req);
}

}

bool CUnit::CanUseSkill() const {
    using enum eContEff;
    if (m_eUnitType == eUnitType::Ally && Stage::StageType() == eStageType::DefenseDungeon) return false;
    return CanBattle() && std::ranges::none_of(std::initializer_list{Slience, Provoke, Banish, Fear, Daze},
                                               [&](eContEff kind) { return IsUnder(kind); });
}

// Only casting looks up the slot here. A blow leaves m_eUnitState as it is, while a skill motion
// sets it to Skill. Any other action just stops the movement and is reported.
void CUnit::ProcAction(eAniType action, int bySkillIdx) {
    if (m_ActCtrl) m_ActCtrl->StopMove();
    if (action == eAniType::Casting) {
        BeginCasting(*this, SkillAt(bySkillIdx));
    } else if (action == eAniType::Attack || SkillSlotOf(action) != NoSlot) {
        if (action != eAniType::Attack) m_eUnitState = eUnitState::Skill;
        if (m_ActCtrl) m_ActCtrl->Action(action);
        if (action == eAniType::Attack) SoundMgr::PlayGameEffectSound(Tbl()->AttackSound);
    }
    Report(*this, action, bySkillIdx);
}

bool CUnit::ProcStartSkillCasting() {
    int nSkillIdx = GetUseSkillIdx();
    if (nSkillIdx == NoSlot) return false;
    // Asked before the cast, because the cast releases the reserve when it matches, and the answer
    // would then be lost.
    bool bReserved = Stage::m_SkillReserve.IsFor(*this);
    if (!ProcStartSkillCasting(nSkillIdx)) return false;
    if (!Option::GetSpecialSkill()) return true;
    if (SkillMotion(nSkillIdx) == eAniType::Skill_6)
        Stage::ProcHighlight(eHighlight::Start, this, eHighlightType::Solo, nSkillIdx);
    else if (bReserved)
        Stage::ProcHighlight(eHighlight::Start, this, eHighlightType::NormalSolo, nSkillIdx);
    return true;
}

bool CUnit::ProcStartSkillCasting(int bySkillIdx) {
    Row<CSkillData> own = SkillAt(bySkillIdx);
    if (!own) return false;
    CActReserve next; // the blow under way goes on unless the skill starts
    next.SetSkill(bySkillIdx, own);
    // A chain lends its skill for the targets and m_ActReserve only. Casting time, cooldown and
    // the check of the reserve go on with the unit's own skill.
    if (std::optional<SkillChain> chain = FindSkillChain(*this, bySkillIdx); chain && chain->skillTbl)
        next.skillTbl = chain->skillTbl;
    bool bReached = SelectSkillTargets(this, next.skillTbl, next.aTarget, m_ActTargetPos, false, true);
    // Without targets only a Front skill starts. Returning here leaves m_ActReserve as it was.
    if (!bReached && next.skillTbl->range != eSkillRange::Front) return false;
    m_ActReserve = next;

    if (m_eUnitState == eUnitState::Run && m_ActCtrl) {
        m_eUnitState = eUnitState::Stand;
        StandStill();
    }
    own->fCastingTime > 0 ? ProcAction(eAniType::Casting, bySkillIdx) : ProcAct_Skill();

    Stage::ProcGlobalSkillCooltime(m_eUnitType, Def::GLOBAL_SKILL_COOLTIME);
    // The cooldown already runs while the unit is casting.
    SetSkillCooltime(bySkillIdx);
    const CSkillReserve& reserve = Stage::m_SkillReserve;
    if (reserve.IsFor(*this) && reserve.nSkillIdx == bySkillIdx && reserve.skillTbl == own)
        Stage::ReleaseSkillReserve();
    if (SkillMotion(bySkillIdx) == eAniType::Skill_6) {
        m_UnitInfo->data.nSpecial = 0;
        CpUI_Battle::UpdateSpecialGage(this);
    }
    PerfectClear::UpdatePerfectClear(this, ResultOfSlot(bySkillIdx), false);
    return true;
}

void CUnit::ProcAct_Skill() {
    DestroyCastingEffect();
    if (IsPlayedElsewhere(*this)) { // what comes next is told by its phone
        if (m_ActCtrl) m_ActCtrl->Action(eAniType::Idle);
        return;
    }
    // An actType that is no skill motion counts as slot 0.
    int nSkillIdx = SkillSlotOf(m_ActReserve.actType) == NoSlot ? 0 : SkillSlotOf(m_ActReserve.actType);
    Row<CSkillData> skill = SkillAt(nSkillIdx);
    if (skill) SoundMgr::PlayGameEffectSound(skill->attackSound);
    if (skill && FacesOpponents(skill->range)) {
        // With no single target, Report leaves byTargetIdx unset. Allies turn towards -x, the
        // others towards +x.
        m_ActTarget = nullptr;
        if (m_ActCtrl) m_ActCtrl->SetRotateToDir({m_eUnitType == eUnitType::Ally ? -1 : 1, 0, 0});
    }
    if (m_ActCtrl && m_ActCtrl->HaveMotion(m_ActReserve.actType)) {
        // The chain's motion index refers to the unit's skill slots, so one outside them is
        // ignored and the reserved motion stays.
        std::optional<SkillChain> chain = FindSkillChain(*this, nSkillIdx);
        if (chain && chain->skillTbl && chain->nMotionIdx >= 0 && chain->nMotionIdx < std::ssize(Skill()))
            m_ActReserve.actType = SkillMotion(chain->nMotionIdx);
        // NoSlot is enough, as the action itself tells which skill it is.
        return ProcAction(m_ActReserve.actType, NoSlot);
    }
    ProcSkillWithNoMotion(this, nSkillIdx, skill);
    if (m_eUnitState == eUnitState::Casting && m_ActCtrl) m_ActCtrl->Action(eAniType::Idle);
}

float CUnit::CooltimeOf(const CSkillData& skill) const {
    // The share is taken from the full cooldown, and at least half of that remains: 10 s with
    // fAddValue 2 and fMultiValue 0.1 gives 7 s, while 5 and 0.2 would give 3 s and is raised to 5
    // s.
    const CONT_EFFECT& reduce = ContEffect(eContEff::ReduceCoolTime);
    return std::max(skill.fCooltime - reduce.fAddValue - skill.fCooltime * reduce.fMultiValue,
                    skill.fCooltime * 0.5f);
}

void CUnit::SetSkillCooltime(int nSkillIdx) {
    Row<CSkillData> skill = SkillAt(nSkillIdx);
    if (!skill) return;
    SKILL& slot = Skill()[nSkillIdx];
    bool bAtOnce = m_eUnitType == eUnitType::Ally && Cheat::m_bCoolTime;
    slot.fTotalCooltime = bAtOnce ? 0 : CooltimeOf(*skill);
    // fCooltime is the moment at which the slot is ready again, fTotalCooltime the length of the
    // wait. With the cheat the length is 0 and the slot is ready now.
    slot.fCooltime = Clock::Time() + slot.fTotalCooltime;
    ReportCooltime(*this, nSkillIdx);
}

bool CUnit::ProcSkillWithNoMotion(const Ref<CUnit>& actor, int bySkillIdx, Row<CSkillData> skillTbl,
                                  int nHitCntMax, int nCurHit) {
    if (!IsKnown(actor)) return false;
    actor->SetSkillCooltime(bySkillIdx);
    actor->m_aTempActTarget.clear();
    SelectSkillTargets(actor, skillTbl, actor->m_aTempActTarget, actor->m_ActTargetPos, false, true);
    // Hands on a copy, so that a later clear of m_aTempActTarget can't change the list while its
    // hits are dealt.
    return ProcSendActSkillHit(actor, List(actor->m_aTempActTarget), bySkillIdx, skillTbl, nHitCntMax,
                               nCurHit);
}
