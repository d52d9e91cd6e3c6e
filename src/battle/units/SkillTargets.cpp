/*
 * Gathers the units that one cast of a skill will touch. SelectSkillTargets branches on the
 * skill's range: ranges that cover several units filter everybody on the field through Add, while
 * the rest pick one main target and add those close to it. Both ways ask Choice, which ties
 * caster, skill and automatic mode together, whether a unit may be touched. The list is appended
 * to and not cleared here, so a caller that wants a fresh choice empties it first. A false answer
 * means that nobody was found or that a heal isn't needed.
 */
#include "battle/units/CUnit.h"
#include "battle/units/ChooseUnit.h"
#include "battle/units/SkillSys.h"

// Whom a skill reaches.

namespace {

using Targets = List<Ref<CUnit>>;

// A skill aimed at enemies doesn't count even if it also heals, so it isn't held back when
// everybody is healthy.
bool IsHeal(Row<CSkillData> skill) {
    return skill->targeting == eSkillTarget::Ally &&
           (SkillSys::HaveActEff(skill, eActEff::Heal) || SkillSys::HaveContEff(skill, eContEff::DotHeal) ||
            SkillSys::HaveContEff(skill, eContEff::FixedDotHeal));
}

// One choice of targets.
struct Choice {
    // Held by reference, so a Choice must not outlive the Ref it was made from.
    const Ref<CUnit>& actor; // none for the skills of the defence dungeon
    Row<CSkillData> skill;
    bool bAuto;

    bool IsValid(CUnit& unit) const {
        return unit.m_bValid && SkillSys::IsValidSkillTarget(actor, &unit, skill);
    }
    // Hidden units can't be picked as an opponent in reach, at random, by distance or by value.
    // Add goes by IsValid alone, so splash and area skills still catch them.
    bool IsSeen(CUnit& unit) const { return IsValid(unit) && !unit.IsUnder(eContEff::Hide); }

    // By itself nobody heals scratches.
    float HealBelow() const { return bAuto ? 0.6f : 1.0f; }
    // True for whatever isn't a heal. A heal needs one valid, living unit below the threshold:
    // with everybody at 70 % an automatic heal waits (0.7 is not below 0.6), while one cast by
    // hand goes ahead (0.7 is below 1).
    bool IsHealNeeded() const {
        return !IsHeal(skill) || std::ranges::any_of(UnitMgr::Units(), [&](const Ref<CUnit>& unit) {
            return unit->CanBattle() && IsValid(*unit) && unit->HealthShare() < HealBelow();
        });
    }
};

// The Contains check keeps each unit in the list once, so a main target put in beforehand isn't
// hit twice by its own splash.
template <class Fits> void Add(Targets& targets, const Choice& choice, const Fits& fits) {
    for (const Ref<CUnit>& unit : UnitMgr::Units())
        if (choice.IsValid(*unit) && fits(*unit) && !targets.Contains(unit)) targets.push_back(unit);
}

// One main target, with whoever stands close to it

Ref<CUnit> OpponentInReach(const Choice& choice) {
    float fReach = choice.actor->Ability(eAbility::AttackDist);
    auto distance = [&](CUnit& unit) { return CUnit::Distance(choice.actor->Position(), &unit); };
    auto inReach = [&](CUnit& unit) { return choice.IsSeen(unit) && distance(unit) < fReach; };
    // The present target is kept while it is seen and in reach, even if another is closer;
    // otherwise the nearest in reach is taken.
    if (choice.actor->m_ActTarget && inReach(*choice.actor->m_ActTarget)) return choice.actor->m_ActTarget;
    return LowestUnit(inReach, distance);
}

// The first kind that fits decides, without falling through to the next. A heal that finds nobody
// hurt enough gives no target instead of going to the caster, and a heal that also removes debuffs
// looks at health alone.
Ref<CUnit> FriendInNeed(const Choice& choice) {
    using enum eContEff;
    auto hasActEff = [&](eActEff kind) { return SkillSys::HaveActEff(choice.skill, kind); };
    auto hurtBelow = [&](float fShare) {
        return LowestUnit(
            [&](CUnit& unit) {
                return unit.CanBattle() && choice.IsValid(unit) && unit.HealthShare() < fShare;
            },
            [](const CUnit& unit) { return unit.HealthShare(); });
    };
    if (IsHeal(choice.skill)) return hurtBelow(choice.HealBelow());
    if (hasActEff(eActEff::Resurrect))
        return RandomUnit([&](CUnit& unit) { return !unit.CanBattle() && choice.IsValid(unit); });
    if (hasActEff(eActEff::RemoveDebuff))
        return RandomUnit([&](CUnit& unit) {
            return unit.CanBattle() && unit.m_BuffCtrl.HaveDebuff() && choice.IsValid(unit);
        });
    // Here any loss of health is enough, also in automatic mode, where heals wait for 0.6.
    if (std::ranges::any_of(std::initializer_list{APReg, ADDef, DotHeal, FixedDotHeal, AbsorbDmg},
                            [&](eContEff kind) { return SkillSys::HaveContEff(choice.skill, kind); }))
        return hurtBelow(1);
    return choice.IsValid(*choice.actor) ? choice.actor : nullptr;
}

// Points and not a share: a unit with 500 of 10000 left counts as higher than one with 400 of 400.
float Health(const CUnit& unit) { return static_cast<float>(unit.m_nCurHealth); }
template <eAbility Kind> float Value(const CUnit& unit) { return unit.Ability(Kind); }

// The opponent, or the friend, with most or least of something.
struct ByValue {
    eSkillRange high, low;
    float (*Value)(const CUnit&);
};
// SelectSkillTarget walks this table, so a further pair of ranges by value needs just a row here.
// A range that is neither here nor in its switch yields no main target.
constexpr ByValue values[] = {
    {eSkillRange::AdHigh, eSkillRange::AdLow, Value<eAbility::AD>},
    {eSkillRange::ApHigh, eSkillRange::ApLow, Value<eAbility::AP>},
    {eSkillRange::HpHigh, eSkillRange::HpLow, Health},
    {eSkillRange::AdDefHigh, eSkillRange::AdDefLow, Value<eAbility::ADDef>},
    {eSkillRange::ApRegHigh, eSkillRange::ApRegLow, Value<eAbility::APReg>},
    {eSkillRange::DodgeHigh, eSkillRange::DodgeLow, Value<eAbility::DodgeRate>},
    {eSkillRange::AtkSpdHigh, eSkillRange::AtkSpdLow, Value<eAbility::AttackSpeed>},
};

Ref<CUnit> SelectSkillTarget(const Choice& choice) {
    // The helpers below read the caster's position and abilities without asking again, so this
    // check has to come first.
    if (!IsKnown(choice.actor)) return {};
    auto isSeen = [&](CUnit& unit) { return choice.IsSeen(unit); };
    switch (choice.skill->range) {
    case eSkillRange::One:
        if (choice.skill->targeting == eSkillTarget::Enemy) return OpponentInReach(choice);
        return choice.skill->targeting == eSkillTarget::Ally ? FriendInNeed(choice) : nullptr;
    case eSkillRange::Random: return RandomUnit(isSeen);
    case eSkillRange::Farthest:
        return HighestUnit(isSeen,
                           [&](CUnit& unit) { return CUnit::Distance(choice.actor->Position(), &unit); });
    default: break;
    }
    for (const ByValue& by : values) {
        if (by.high == choice.skill->range) return HighestUnit(isSeen, by.Value);
        if (by.low == choice.skill->range) return LowestUnit(isSeen, by.Value);
    }
    return {};
}

// The main target goes in ahead of those around it. With a size of 0 it stays alone.
void AddWithSplash(Targets& targets, const Choice& choice) {
    Ref<CUnit> main = SelectSkillTarget(choice);
    if (!main) return;
    if (!targets.Contains(main)) targets.push_back(main);
    float fSize = choice.skill->fSkillSize;
    if (fSize > 0)
        Add(targets, choice, [&](CUnit& unit) { return CUnit::Distance(main->Position(), &unit) < fSize; });
}

// Several at once

// Allies look towards smaller x, enemies back.
void AddInFront(Targets& targets, const Choice& choice) {
    if (!choice.actor) return;
    bool bAlly = choice.actor->m_eUnitType == eUnitType::Ally;
    if (!bAlly && choice.actor->m_eUnitType != eUnitType::Enemy) return;
    Add(targets, choice, [&](const CUnit& unit) {
        // Distance counts along x alone. For an ally at x 10 with fSkillDist 4, a unit at x 7 is 3
        // ahead and is hit, one at x 12 is -2 ahead and is not, and one at x 6 is exactly 4 ahead
        // and just misses. The caster is 0 ahead of itself and stays out.
        float fAhead = (unit.Position().x - choice.actor->Position().x) * (bAlly ? -1.0f : 1.0f);
        return fAhead > 0 && fAhead < choice.skill->fSkillDist;
    });
}

void AddInArea(Targets& targets, const Choice& choice, Vec3& rPos) {
    if (choice.skill->fSkillSize <= 0) return;
    // Cast by hand, the skill lands on the rPos it was given. In automatic mode rPos is
    // overwritten with the place of the closest valid unit, so the caller gets back where the
    // skill goes.
    if (choice.bAuto) {
        if (!choice.actor) return;
        Ref<CUnit> closest =
            LowestUnit([&](CUnit& unit) { return choice.IsValid(unit); },
                       [&](CUnit& unit) { return CUnit::Distance(choice.actor->Position(), &unit); });
        if (!closest) return;
        rPos = closest->HitPosition();
    }
    Add(targets, choice, [&](const CUnit& unit) {
        return CUnit::Distance(rPos, unit.HitPosition()) < choice.skill->fSkillSize;
    });
}

// The default takes in every other range, so callers must pass just the four group ranges.
bool IsInGroup(eSkillRange group, const CUnitData& row) {
    switch (group) {
    case eSkillRange::Female: return row.gender == eUnitGenderType::Female;
    case eSkillRange::Male: return row.gender == eUnitGenderType::Male;
    case eSkillRange::Human: return row.unitDataType == eUnitDataType::Human;
    default: return row.unitDataType == eUnitDataType::Monster;
    }
}

}

bool CUnit::SelectSkillTargets(const Ref<CUnit>& actor, Row<CSkillData> tbl, List<Ref<CUnit>>& aTarget,
                               Vec3& rPos, bool bAuto, bool bAITageting) {
    if (!tbl) return false;
    Choice choice{actor, tbl, bAuto};
    // True even when the caster itself isn't a valid target and nothing was added. Without a
    // caster such a skill goes by its range instead.
    if (tbl->targeting == eSkillTarget::Oneself && actor) {
        if (choice.IsValid(*actor) && !aTarget.Contains(actor)) aTarget.push_back(actor);
        return true;
    }
    switch (tbl->range) {
    case eSkillRange::Front: AddInFront(aTarget, choice); break;
    case eSkillRange::All:
        // When a needless heal is refused depends on the range: this one asks under bAITageting,
        // Circle and Area at each cast, Others and the groups in automatic mode.
        if (bAITageting && !choice.IsHealNeeded()) return false;
        Add(aTarget, choice, [](const CUnit&) { return true; });
        break;
    case eSkillRange::Circle:
        if (!choice.IsHealNeeded()) return false;
        if (actor)
            Add(aTarget, choice,
                [&](CUnit& unit) { return Distance(actor->Position(), &unit) < tbl->fSkillSize; });
        break;
    case eSkillRange::Area:
        if (!choice.IsHealNeeded()) return false;
        AddInArea(aTarget, choice, rPos);
        break;
    case eSkillRange::Others:
        if (bAuto && !choice.IsHealNeeded()) return false;
        // Without a caster the pointer is null and nobody is left out.
        Add(aTarget, choice, [&](const CUnit& unit) { return &unit != actor.Get(); });
        break;
    case eSkillRange::Female:
    case eSkillRange::Male:
    case eSkillRange::Human:
    case eSkillRange::Monster:
        if (bAuto && !choice.IsHealNeeded()) return false;
        Add(aTarget, choice, [&](const CUnit& unit) { return IsInGroup(tbl->range, *unit.Tbl()); });
        break;
    default: AddWithSplash(aTarget, choice); break;
    }
    return !aTarget.empty();
}
