/*
 * Casts skills in answer to what happens to a unit: landing a blow, killing, dying, seeing a
 * death, being struck or falling low on health. ProcActResult_TriggeredSkills reads one action
 * result, works out which of these occasions it is and hands it on. The helpers then find the
 * skill named by a matching effect, in the passive slots through ForEachTrigger, in a buff, or in
 * the unit's own effects. Casting can change units, buffs and lists, so what is needed afterwards
 * is copied or asked anew. The two other entry points shorten cooldowns after plain blows and
 * watch the share of health.
 */
#include "battle/CpUI_Battle.h"
#include "battle/units/ActResultSteps.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/Reckoning.h"
#include "battle/units/SendAction.h"
#include "battle/units/UnitMgr.h"
#include "platform/tasks/Clock.h"

// Skills that nobody chooses: something happens to their owner, and they are cast.

namespace {

// Passive skills and skill slots share their index. Both cooldowns are points on the clock, not
// time left, and must lie in the past.
bool IsReady(const CUnit& unit, int nSlot) {
    return unit.m_aPassive[nSlot].IsValid() && unit.Skill()[nSlot].fCooltime < Clock::Time() &&
           unit.Skill()[nSlot].fAICooltime < Clock::Time();
}

Row<CSkillData> SkillOf(const CONT_EFFECT& effect, eContEff kind) {
    return effect.eEffect == kind ? SkillTbl::GetData(effect.strFunction) : nullptr;
}

// For each ready slot, what its passive skill casts on such an occasion; the first of its effects, or all.
template <class Cast> void ForEachTrigger(CUnit& unit, eContEff kind, bool bAllEffects, const Cast& cast) {
    if (!unit.IsUnder(kind)) return;
    for (int i = 0; i < std::ssize(unit.m_aPassive); ++i) {
        // Asked for each slot and not once, since a cast for an earlier slot may have changed the
        // unit.
        if (!IsKnown(&unit) || !IsReady(unit, i)) continue;
        Array<CONT_EFFECT, 3> effects = unit.m_aPassive[i].aContEff; // casting can fill them anew
        for (const CONT_EFFECT& effect : effects) {
            Row<CSkillData> skill = SkillOf(effect, kind);
            if (!skill) continue;
            cast(i, skill);
            // Ends this slot even if the cast came to nothing by chance; later slots still get
            // their turn.
            if (!bAllEffects) break;
        }
    }
}

// Without a motion for the slot the skill takes effect directly. Otherwise the reserve must hold
// skill and targets before ProcAct_Skill runs.
void CastWithMotion(CUnit& unit, int nSlot, Row<CSkillData> skill) {
    if (!unit.m_ActCtrl || !unit.m_ActCtrl->HaveMotion(SkillMotion(nSlot))) {
        CUnit::ProcSkillWithNoMotion(&unit, nSlot, skill);
        return;
    }
    unit.m_ActReserve.SetSkill(nSlot, skill);
    Vec3 pos{0};
    // Not automatic, so a heal counts anybody below full health and not just below 0.6. The answer
    // isn't used: the action goes ahead with an empty list too.
    CUnit::SelectSkillTargets(&unit, skill, unit.m_ActReserve.aTarget, pos, false, true);
    unit.ProcAct_Skill();
    unit.SetSkillCooltime(nSlot);
}

// By chance, as often as the owner's effects say.
void CastByChance(CUnit& unit, eContEff kind) {
    ForEachTrigger(unit, kind, false, [&](int nSlot, Row<CSkillData> skill) {
        // The chance comes from the unit's effect of this kind and not from the slot, so each
        // ready slot rolls for itself with the same odds.
        if (Happens(unit.ContEffect(kind).fMultiValue)) CUnit::ProcSkillWithNoMotion(&unit, nSlot, skill);
    });
}

void ActiveSkillByHit(const CActResult& r) {
    const CONT_EFFECT& effect = r.actor->ContEffect(eContEff::ActiveSkillByHit);
    // With fFunc 1 just critical hits count; with other values any hit does.
    if (effect.fFunc != 1 || r.DmgInfo.bCri) CastByChance(*r.actor, eContEff::ActiveSkillByHit);
}

void CallSkillFromBuffByHit(const CActResult& r) {
    if (!r.actor->IsUnder(eContEff::CallSkillFromBuffByHit)) return;
    Shared<CBuff> buff = r.actor->m_BuffCtrl.GetBuff(eContEff::CallSkillFromBuffByHit);
    const CONT_EFFECT* call = buff ? FindEffect(buff->aContEff, eContEff::CallSkillFromBuffByHit) : nullptr;
    Row<CSkillData> skill = call ? SkillTbl::GetData(call->strFunction) : nullptr;
    if (!skill) return;
    // Read before the cast, because call points into the buff, which the cast may change.
    bool bSpent = call->fFunc == 1;
    CUnit::ProcSkillWithNoMotion(r.actor, NoSlot, skill);
    if (bSpent) SendBuffEnd(r.actor, *buff);
}

// Answers skills of type Active; a plain blow has no skillTbl and is passed over.
void ActiveSkillByActiveSkill(const CActResult& r) {
    const CONT_EFFECT& effect = r.actor->ContEffect(eContEff::ActiveSkillByAciveSkill);
    if (!effect.IsActive() || !r.skillTbl || r.skillTbl->type != eSkillType::Active) return;
    if (Row<CSkillData> skill = SkillTbl::GetData(effect.strFunction))
        CUnit::ProcSkillWithNoMotion(r.actor, NoSlot, skill);
}

void ActiveSkillByKill(CUnit& actor) {
    ForEachTrigger(actor, eContEff::ActiveSkillByKill, false, [&](int nSlot, Row<CSkillData> skill) {
        CUnit::ProcSkillWithNoMotion(&actor, nSlot, skill);
    });
}

void ActiveSkillByDie(CUnit& target) {
    // Here each matching effect of a slot is cast, where the other occasions stop at the first.
    ForEachTrigger(target, eContEff::ActiveSkillByDie, true,
                   [&](int nSlot, Row<CSkillData> skill) { CastWithMotion(target, nSlot, skill); });
}

// Those who see somebody die.
void Watch(const List<Ref<CUnit>>& side, const Ref<CUnit>& dead, eContEff kind) {
    // Walks a copy, so a cast that brings in or removes units can't upset the loop.
    for (const Ref<CUnit>& watcher : List(side))
        if (IsLive(watcher) && watcher != dead)
            ForEachTrigger(*watcher, kind, false,
                           [&](int nSlot, Row<CSkillData> skill) { CastWithMotion(*watcher, nSlot, skill); });
}
void ActiveSkillByDeath(const Ref<CUnit>& dead) {
    bool bAlly = dead->m_eUnitType == eUnitType::Ally;
    if (!bAlly && dead->m_eUnitType != eUnitType::Enemy) return;
    // The same death is told to both sides under different kinds: when an ally falls, allies
    // answer with ActiveSkillByAllyDie and enemies with ActiveSkillByEnemyDie.
    Watch(bAlly ? UnitMgr::Allies() : UnitMgr::Enemies(), dead, eContEff::ActiveSkillByAllyDie);
    Watch(bAlly ? UnitMgr::Enemies() : UnitMgr::Allies(), dead, eContEff::ActiveSkillByEnemyDie);
}

}

void ProcActResult_TriggeredSkills(const CActResult& r) {
    // A skill that strikes several times sets off the hit skills with its first hit alone.
    bool bDmg = r.DmgInfo.byDmgType == eDmgType::Dmg, bFirst = r.IsFirstHit() && r.target;
    if (IsKnown(r.actor) && bFirst) {
        if (bDmg) ActiveSkillByHit(r);
        // Results marked bTriggered are kept from calling skills here and in the next step, or a
        // called skill could call itself without end. ActiveSkillByHit isn't held back by the mark
        // but goes through IsReady.
        if (bDmg && !r.bTriggered) CallSkillFromBuffByHit(r);
        if (!r.bTriggered) ActiveSkillByActiveSkill(r);
    }
    // Still there but out of the fight. This isn't tied to the first hit, as a later one may be
    // the one that kills. Deaths by other means than damage reach just the onlookers.
    if (IsLive(r.target) && !r.target->CanBattle()) {
        if (bDmg && IsKnown(r.actor)) ActiveSkillByKill(*r.actor);
        if (bDmg) ActiveSkillByDie(*r.target);
        ActiveSkillByDeath(r.target);
    }
    if (bDmg && bFirst && r.actor && IsKnown(r.target))
        CastByChance(*r.target, eContEff::ActiveSkillByStruck);
}

void ProcActResult_ReduceCooltimeByHit(const CActResult& r) {
    // No skillTbl means a plain blow; skills don't shorten cooldowns.
    if (!IsKnown(r.actor) || r.skillTbl || r.DmgInfo.byDmgType != eDmgType::Dmg || !r.IsFirstHit()) return;
    CUnit& unit = *r.actor;
    if (!unit.IsUnder(eContEff::ReduceCooltimeByHit)) return;
    int nOwnSlot = NoSlot;
    for (int i = 0; i < std::ssize(unit.m_aPassive); ++i) {
        if (!IsReady(unit, i) || !FindEffect(unit.m_aPassive[i].aContEff, eContEff::ReduceCooltimeByHit))
            continue;
        unit.SetSkillCooltime(i);
        // Remembered so that the loop below doesn't at once shorten the cooldown just started
        // here.
        nOwnSlot = i;
    }
    for (int i = 0; i < std::ssize(unit.Skill()); ++i) {
        SKILL& slot = unit.Skill()[i];
        if (i == nOwnSlot || !slot.IsValid() || slot.fCooltime < Clock::Time()) continue;
        // Moves the end of the cooldown 1 closer. At time 100 an end of 103.5 becomes 102.5, and
        // one of 100.4 becomes 99.4, which is past, so the skill is ready at once.
        slot.fCooltime -= 1;
        bool bShown = i == 0 || i == 1 || i == 6;
        if (unit.m_eUnitType == eUnitType::Ally && bShown) CpUI_Battle::ProcCooltimeComplete(&unit, i, true);
    }
}

void ProcActiveSkillPerHPRate(CUnit& unit) {
    if (!unit.IsUnder(eContEff::ActiveSkillPerHPRate) || !unit.CanUseSkill()) return;
    for (int i = 0; i < std::ssize(unit.m_aPassive); ++i) {
        // Copied because casting can fill the passive's effects anew while the loop runs.
        Array<CONT_EFFECT, 3> effects = unit.m_aPassive[i].aContEff;
        if (!unit.m_aPassive[i].IsValid() || unit.Skill()[i].fCooltime >= Clock::Time()) continue;
        for (const CONT_EFFECT& effect : effects) {
            Row<CSkillData> skill = SkillOf(effect, eContEff::ActiveSkillPerHPRate);
            // With fMultiValue 0.5 a unit at 49 % health casts and one at exactly half doesn't; 0
            // switches the effect off. The cooldown is asked once per slot, so several effects of
            // a slot can fire together.
            if (skill && effect.fMultiValue > 0 && unit.HealthShare() < effect.fMultiValue)
                CUnit::ProcSkillWithNoMotion(&unit, i, skill);
        }
    }
}
