/*
 * Answers questions about skills without changing anything: how far a skill may be raised for a
 * unit's level, which effects a skill has, and whom it may be aimed at. The level rules all rest
 * on the same table of lags by slot. IsValidSkillTarget first settles which side a skill reaches,
 * then whether it wants the living or the dead.
 */
#include "battle/units/SkillSys.h"

#include "battle/units/CUnit.h"
#include "core/Def.h"
#include "platform/tasks/Clock.h"

// How many levels each skill lags behind who has it.
static constexpr Array<int, 7> lags{0, 29, 9, 49, 0, 0, 19};

// None for a slot that doesn't exist.
static Row<CSkillData> SkillAt(const CUnitInfo& info, int nSkillIdx) {
    return nSkillIdx >= 0 && nSkillIdx < std::ssize(info.aSkill) ? info.aSkill[nSkillIdx].tbl : nullptr;
}

namespace SkillSys {

// In slot 1 a skill at level 10 with nSkillUpLvAdjust 1 stands at 10 + 29 = 39, so the unit must
// be at level 40 at least. In a slot without lag, a skill at level 0 can't be raised.
bool CanSkillLvUp(const CUnitInfo& unitInfo, int nSkillIdx) {
    Row<CSkillData> skill = SkillAt(unitInfo, nSkillIdx);
    if (!skill) return false;
    double levels = double(unitInfo.data.aSkillLevel[nSkillIdx]) * skill->nSkillUpLvAdjust;
    // Each upgrade of a pet takes two skill levels off the reckoning, though never below 1, so its
    // skills may run ahead of its own level.
    if (int upgrade = unitInfo.data.byUpgrade; upgrade > 0 && unitInfo.IsPet())
        levels = std::max(1.0, levels - 2 * upgrade * skill->nSkillUpLvAdjust);
    levels += lags[nSkillIdx];
    return levels >= 1 && levels < unitInfo.data.byLevel;
}

int NeedUnitLvForNextSkillLvUp(const CUnitInfo& unitInfo, int nSkillIdx) {
    Row<CSkillData> skill = SkillAt(unitInfo, nSkillIdx);
    if (!skill) return -1;
    double levels = double(unitInfo.data.aSkillLevel[nSkillIdx]) * skill->nSkillUpLvAdjust;
    // One more than the sum, because CanSkillLvUp wants the unit's level to be greater: 10 + 29 +
    // 1 = 40. It is -1 where there is no skill.
    return ToWhole<int>(levels + lags[nSkillIdx] + 1);
}

int GetSkillLvMax(int nSkillIdx, int byUpgrade) {
    // Each upgrade adds two levels: with 3 of them, slot 1 ends at LV_MAX_LEGEND + 6 - 29.
    return Def::LV_MAX_LEGEND + 2 * byUpgrade - lags[nSkillIdx];
}
int GetSkillLvMax(int nSkillIdx, const CUnitInfo& unitInfo) {
    int upgrade = unitInfo.data.byUpgrade;
    // An upgraded pet must have a skill in this slot, as its row is read here. With
    // nSkillUpLvAdjust 2, 3 upgrades count as 6.
    if (unitInfo.IsPet() && upgrade > 0) upgrade *= SkillAt(unitInfo, nSkillIdx)->nSkillUpLvAdjust;
    return GetSkillLvMax(nSkillIdx, upgrade);
}

bool HaveActEff(Row<CSkillData> tbl, eActEff type) { return tbl && FindEffect(tbl->aActEffect, type); }
bool HaveContEff(Row<CSkillData> tbl, eContEff type) { return tbl && FindEffect(tbl->aContEffect, type); }

// Entries from CNT upwards are no effects and don't count against it. A skill with no effects at
// all therefore passes, too.
bool HaveContEffOnly(Row<CSkillData> tbl, eContEff type) {
    auto fits = [&](const CONT_EFFECT& effect) {
        return effect.eEffect == type || effect.eEffect >= eContEff::CNT;
    };
    return tbl && std::ranges::all_of(tbl->aContEffect, fits);
}

// Whether the skill lays at least one of these effects on its target.
bool HaveMes(Row<CSkillData> tbl) {
    static constexpr eContEff control[] = {
        eContEff::Provoke, eContEff::ChangeAttribute, eContEff::Stun, eContEff::Fear,  eContEff::Slience,
        eContEff::Blind,   eContEff::ChangeShape,     eContEff::Daze, eContEff::Banish};
    return std::ranges::any_of(control, [&](eContEff kind) { return HaveContEff(tbl, kind); });
}

// CNT for whoever is on neither side.
static eUnitType Opponents(eUnitType side) {
    if (side == eUnitType::Ally) return eUnitType::Enemy;
    return side == eUnitType::Enemy ? eUnitType::Ally : eUnitType::CNT;
}

// Who is afraid takes friends for enemies. A skill that nobody casts is the player's.
static eUnitType ReachedSide(const Ref<CUnit>& actor, const CSkillData& tbl) {
    eUnitType opponents = eUnitType::Enemy;
    if (actor && actor->m_UnitInfo) {
        opponents = Opponents(actor->m_eUnitType);
        // Turning the sides twice leads back to the unit's own: an ally in fear strikes allies,
        // and its skills for friends reach enemies.
        if (actor->IsUnder(eContEff::Fear)) opponents = Opponents(opponents);
    }
    // Whatever isn't aimed at enemies, Oneself included, reaches the caster's side.
    return tbl.targeting == eSkillTarget::Enemy ? opponents : Opponents(opponents);
}

// Whether one of its own skills brings it back, which comes first.
static bool WillRevive(const CUnit& unit) {
    for (int i = 0; i < std::ssize(unit.m_aPassive); ++i) {
        // Passives and skill slots share their index. A skill that is still cooling down can't
        // bring the unit back.
        if (!unit.m_aPassive[i].IsValid() || !unit.Skill()[i].IsReady(Clock::Time())) continue;
        for (const CONT_EFFECT& effect : unit.m_aPassive[i].aContEff) {
            if (effect.eEffect != eContEff::ActiveSkillByDie) continue;
            // The first such effect whose skill the tables know decides; one that they don't know
            // is passed over.
            if (Row<CSkillData> skill = SkillTbl::GetData(effect.strFunction))
                return HaveActEff(skill, eActEff::Resurrect);
        }
    }
    return false;
}

bool IsValidSkillTarget(const Ref<CUnit>& actor, const Ref<CUnit>& target, Row<CSkillData> tbl) {
    if (!IsKnown(target) || !tbl || target->IsPet()) return false;
    if (target->m_eUnitType != ReachedSide(actor, *tbl)) return false;
    // Without Resurrect a skill wants the living, and whoever is banished is out of reach.
    if (!HaveActEff(tbl, eActEff::Resurrect))
        return target->CanBattle() && !target->IsUnder(eContEff::Banish);
    if (target->CanBattle()) return false;
    // The dead who will rise by themselves aren't offered to others for resurrection, but a skill
    // on Oneself may still reach them, since it can be the very one that brings them back.
    return tbl->targeting == eSkillTarget::Oneself || !target->IsUnder(eContEff::ActiveSkillByDie) ||
           !WillRevive(*target);
}

}
