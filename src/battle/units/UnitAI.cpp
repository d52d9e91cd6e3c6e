/*
 * Drives a unit through a battle, one decision per update. Update_AI_Battle first lets
 * ProcStartSkillCasting begin a skill, then keeps or finds m_ActTarget, walks until the unit
 * stands in reach on a free place, and strikes. GetUseSkillIdx picks the slot to cast and leaves
 * the targets it found in m_aTempActTarget and m_ActTargetPos. m_fActStartTime spaces out blows
 * and skills alike, and Stage::m_bFirstHit, set by the first blow, changes how units move from
 * then on.
 */
#include "account/Option.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/ChooseUnit.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "core/resources/SoundMgr.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "quests/Tutorial.h"

// How a unit thinks: a skill if there is one, else towards its target, else a blow.

namespace {

// Skills

bool IsPassiveSkill(Row<CSkillData> tbl) {
    // One passive effect of a kind below CNT is enough to make the whole skill passive, and
    // IsUsable then refuses it.
    return std::ranges::any_of(tbl->aPassiveEffect,
                               [](const CONT_EFFECT& effect) { return effect.eEffect < eContEff::CNT; });
}

bool IsUsable(const SKILL& slot) {
    return slot.IsValid() && slot.IsReady(Clock::Time()) && !IsPassiveSkill(slot.tbl);
}

// Whether it uses its skills without being told.
bool IsAuto(const CUnit& unit) {
    // Enemies hold their skills back during the story tutorial. Pets use theirs whatever the
    // player's setting.
    if (unit.m_eUnitType == eUnitType::Enemy) return !Tutorial::m_bStoryTutorial;
    return unit.m_eUnitType == eUnitType::Ally && (User::bAutoSkill || unit.IsPet());
}

// Special skills are the player's to give, except where he can't.
bool MayUseSpecial(const CUnit& unit) {
    bool bFull = unit.m_UnitInfo->data.nSpecial == SpecialGageMax;
    bool bAlly = unit.m_eUnitType == eUnitType::Ally;
    // In the arena and guild war both sides need a full gauge. In the defence dungeon and the raid
    // allies need one while enemies go by cooldown alone. In the tutorial and everywhere else
    // allies don't cast it by themselves.
    switch (Stage::StageType()) {
    case eStageType::BattleArena:
    case eStageType::GuildWar: return bFull;
    case eStageType::Tutorial: return !bAlly && bFull;
    case eStageType::DefenseDungeon:
    case eStageType::RealTimeRaid: return !bAlly || bFull;
    default: return !bAlly;
    }
}

// A skill the player has ordered. If it isn't ready the unit casts nothing else instead, as
// GetUseSkillIdx returns this answer directly.
int ReservedSkill(CUnit& unit) {
    const CSkillReserve& reserve = Stage::m_SkillReserve;
    const SKILL& slot = unit.Skill()[reserve.nSkillIdx];
    if (!slot.IsReady(Clock::Time())) return NoSlot;
    // Must come before the targets are chosen: outside automatic mode an Area skill is centred on
    // this place. The answer of SelectSkillTargets isn't asked, so the order stands even if it
    // hits nobody.
    unit.m_ActTargetPos = reserve.targetPos;
    unit.m_aTempActTarget.clear();
    CUnit::SelectSkillTargets(&unit, slot.tbl, unit.m_aTempActTarget, unit.m_ActTargetPos, false, true);
    return reserve.nSkillIdx;
}

// Blows

bool IsShown(const CUnit& unit) {
    return unit.m_bValid && unit.m_GameObject && unit.m_GameObject->IsActive();
}

// In order of force: whoever provoked the unit, whoever dazed it, an opponent with FirstTarget,
// then the nearest. An attacker that can't be attacked any more is passed over and the next rule
// applies.
Ref<CUnit> FindStdAttackTarget(CUnit& unit) {
    for (eContEff kind : {eContEff::Provoke, eContEff::Daze}) {
        if (!unit.IsUnder(kind)) continue;
        Shared<CBuff> buff = unit.m_BuffCtrl.GetBuff(kind);
        if (buff && unit.CanAttackTarget(buff->attacker)) return buff->attacker;
    }
    // Some draw all blows upon themselves.
    for (const Ref<CUnit>& other : UnitMgr::Units())
        if (IsShown(*other) && other->IsUnder(eContEff::FirstTarget) &&
            other->m_eUnitType != unit.m_eUnitType && unit.CanAttackTarget(other))
            return other;
    // A feared unit finds nobody in the loop above, which wants the other side while
    // CanAttackTarget wants its own, so here it goes for the nearest of its own side.
    return LowestUnit([&](CUnit& other) { return IsShown(other) && unit.CanAttackTarget(&other); },
                      [&](CUnit& other) { return CUnit::Distance(unit.Position(), &other); });
}

// Moving

float AttackDist(const CUnit& unit) {
    return unit.IsUnder(eContEff::Daze) ? 1 : unit.Ability(eAbility::AttackDist);
}

// Where the others stand or run to. Around a giant there is room for all.
List<Vec3> TakenPlaces(const CUnit& actor, const Ref<CUnit>& target) {
    List<Vec3> taken;
    if (target->IsGiant()) return taken;
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        if (unit.Get() == &actor || unit == target || !unit->m_bValid || !unit->CanBattle()) continue;
        // Runners count by where they are heading, so that two units don't choose the same spot.
        bool bRuns = unit->m_eUnitState == eUnitState::Run && unit->m_ActCtrl;
        taken.push_back(bRuns ? unit->m_ActCtrl->m_MoveTargetPos : unit->Position());
    }
    return taken;
}

bool IsFree(const List<Vec3>& taken, const Vec3& pos) {
    constexpr float Apart = 0.5f;
    return std::ranges::none_of(taken,
                                [&](const Vec3& place) { return CUnit::Distance(pos, place) < Apart; });
}

// A free place within reach: straight ahead, else more and more to one side and the other.
Vec3 GetActAttackPos(const CUnit& actor, const Ref<CUnit>& target, const List<Vec3>& taken) {
    constexpr int MostTries = 50;
    // TakenPlaces is empty for a giant, so nothing needs to be searched.
    if (target->IsGiant()) return target->HitPosition();
    // 0.9 leaves a margin: with a reach of 2 the unit stops 1.8 from its target, and MoveIntoReach
    // asks for less than 2.
    Vec3 from = target->Position(), way = Normalized(actor.Position() - from) * (0.9f * AttackDist(actor));
    Vec3 pos = from + way;
    float fAngle = 7;
    for (int i = 0; i < MostTries && !IsFree(taken, pos); ++i) {
        pos = from + FromAngles({0, fAngle, 0}) * way;
        // Turns the place around the target by 7, -7, 14, -14, 28, -28, 56 degrees and so on,
        // changing side each time and doubling after each pair. If all tries fail, the last place
        // is taken although it isn't free.
        fAngle = fAngle > 0 ? -fAngle : -2 * fAngle;
    }
    return pos;
}

struct Gait {
    float fSpeed;
    CpActCtrl::eMoveStyle style;
    bool bDash = false;
};
// The order of the tests matters: Daze beats all, then the dash, then the pace of the stage. In a
// raid a melee enemy 4 away dashes at 6.5 before the first hit and walks at 2.8 after it; a melee
// ally there goes at 3.5 both times. Elsewhere a ranged unit runs at 5 before the first hit and at
// 3 after it.
Gait ChooseGait(const CUnit& unit, float fDist) {
    using enum CpActCtrl::eMoveStyle;
    bool bEnemy = unit.m_eUnitType == eUnitType::Enemy;
    bool bSlow =
        Stage::StageType() == eStageType::DefenseDungeon || Stage::StageType() == eStageType::RealTimeRaid;
    bool bDashes = unit.Tbl()->attackType == eAttackType::Melee && fDist < 5;
    bool bWaits = bEnemy && !Stage::m_bFirstHit; // an enemy that nobody has struck yet still dashes
    if (unit.IsUnder(eContEff::Daze)) return {1, Normal};
    if (bDashes && (!bSlow || bWaits)) return {6.5f, AttackToTarget, true};
    if (bSlow) return {bEnemy ? 2.8f : 3.5f, AttackToTarget};
    return {Stage::m_bFirstHit ? 3.0f : 5.0f, Normal};
}

// False when it stands where it can strike.
bool MoveIntoReach(CUnit& unit) {
    const Ref<CUnit>& target = unit.m_ActTarget;
    float fDist = CUnit::Distance(unit.Position(), target);
    List<Vec3> taken = TakenPlaces(unit, target);
    // Being in reach isn't enough: a unit closer than 0.5 to another's place moves aside before it
    // strikes.
    if (fDist < AttackDist(unit) && IsFree(taken, unit.Position())) return false;

    bool bRaid = RealTimeRaid::m_nIndunIdx != RealTimeRaid::NoRoom;
    // In a raid room a running unit finishes its run; elsewhere its way is chosen anew with each
    // update. True is returned even when no move is ordered, so the caller doesn't strike from
    // here.
    bool bFree = unit.m_eUnitState == eUnitState::Stand || (unit.m_eUnitState == eUnitState::Run && !bRaid);
    if (!bFree || !unit.m_ActCtrl) return true;
    Gait gait = ChooseGait(unit, fDist);
    if (gait.bDash && unit.m_DashEffect && Option::GetGraphicType() <= 0) unit.m_DashEffect->SetActive(true);
    Vec3 pos = GetActAttackPos(unit, target, taken);
    unit.m_ActCtrl->MoveToPos(pos, gait.fSpeed, gait.style);
    SendMove(&unit, pos, gait.fSpeed, static_cast<int>(gait.style));
    return true;
}

void Strike(CUnit& unit) {
    unit.m_ActReserve.SetAttack();
    if (Random::Below(5) == 0) SoundMgr::PlayGameEffectSound(unit.Tbl()->aShoutSound[Random::Between(0, 3)]);
    unit.ProcAction(eAniType::Attack, NoSlot);
    // AttackSpeed is a wait in thousandths, so a higher value means slower blows: 1500 puts the
    // next one 1.5 later.
    unit.m_fActStartTime = Clock::Time() + unit.Ability(eAbility::AttackSpeed) * 0.001f;
    Stage::m_bFirstHit = true;
}

}

bool CUnit::CanAttackTarget(const Ref<CUnit>& target) const {
    // IsLive has to come first, as the rest reads the target.
    if (!IsLive(target) || target->IsPet() || target.Get() == this || !target->CanBattle()) return false;
    if (target->IsUnder(eContEff::Banish) || target->IsUnder(eContEff::Hide)) return false;
    // Without Fear the sides must differ, with Fear they must be the same. The unit itself was
    // ruled out above, so a feared one doesn't strike itself.
    return (target->m_eUnitType == m_eUnitType) == IsUnder(eContEff::Fear);
}

int CUnit::GetUseSkillIdx() {
    if (!CanUseSkill()) return NoSlot;
    // Before the waits below, so the player's order isn't held up by the last blow or the global
    // cooldown.
    if (m_eUnitType == eUnitType::Ally && Stage::m_SkillReserve.IsFor(*this)) return ReservedSkill(*this);
    if (m_fActStartTime > Clock::Time() || m_fGlobalSkillCooltime > Clock::Time()) return NoSlot;

    bool bAuto = IsAuto(*this);
    // Also fills m_aTempActTarget, cleared at each try, so after a yes it holds the targets of
    // that very skill.
    auto wants = [&](int nSkillIdx) {
        if (!IsUsable(Skill()[nSkillIdx])) return false;
        m_aTempActTarget.clear();
        return SelectSkillTargets(this, SkillAt(nSkillIdx), m_aTempActTarget, m_ActTargetPos, bAuto, true);
    };
    constexpr int FirstOwn = 2; // what stands before it waits for the player
    if (bAuto && MayUseSpecial(*this) && wants(SpecialSkill)) return SpecialSkill;
    // Lower slots win. Units that aren't automatic start at 2, so their further slots are still
    // cast without the player.
    for (int i = bAuto ? 0 : FirstOwn; i < SpecialSkill; ++i)
        if (wants(i)) return i;
    return NoSlot;
}

void CUnit::Update_AI_Battle() {
    using enum eUnitState;
    if (!m_bAI || !Stage::IsBattleState() || !CanAct()) return;
    bool bMustMove = m_ActCtrl && m_ActCtrl->m_bMustMoveToPos;
    if (m_eUnitState == Casting || m_eUnitState == Skill || bMustMove || Stage::CheckAllEnemyDie(this))
        return;
    if (ProcStartSkillCasting()) return;

    if (!CanAttackTarget(m_ActTarget)) m_ActTarget = nullptr;
    // A running unit looks for its target anew each time, so it turns to a closer or provoking one
    // on the way, and stops when nobody is left.
    if (m_eUnitState == Run) {
        m_ActTarget = FindStdAttackTarget(*this);
        if (!m_ActTarget) return StandStill();
    }
    if (!m_ActTarget && m_eUnitState != Attack) m_ActTarget = FindStdAttackTarget(*this);
    if (!m_ActTarget || MoveIntoReach(*this)) return;

    // A unit that has just arrived may strike without waiting; one already standing waits for
    // m_fActStartTime.
    if (m_eUnitState == Run)
        StandStill();
    else if (m_fActStartTime > Clock::Time())
        return;
    if (m_eUnitState != Stand && m_eUnitState != Attack) return;
    // Chosen again right before the blow, since a provocation or a closer opponent may have come
    // up since the target was set.
    m_ActTarget = FindStdAttackTarget(*this);
    if (!m_ActTarget && m_eUnitState != Stand && m_ActCtrl) m_ActCtrl->Action(eAniType::Idle);
    // Dazed units and pets walk up to a target like the others but deal no blow.
    if (!IsUnder(eContEff::Daze) && !IsPet()) Strike(*this);
}
