/*
 * Reckons what one hit really does to its target. ApplyDamage_Server changes a Damage in place,
 * step by step: the part of this hit, level and luck, critical and bonuses, then immunities and
 * shields, which may end it, then defence, fixed damage and what comes back to the attacker. The
 * order counts, since a step works on what the one before has left, while bonuses and fixed damage
 * are reckoned from fBase, the value before a critical. The actor may be unknown, and steps that
 * need one are then skipped. AddDamage afterwards puts the outcome into the DMG_INFO for the
 * answer.
 */
#include "battle/Stage.h"
#include "battle/server/Judgement.h"
#include "battle/units/Reckoning.h"

// What becomes of damage between the one who strikes and the one who is struck.

namespace {

using ClientBattleSys::Damage;

// Each instance is a plain function of one unit, so that the table below can point to it.
template <eClassType Type> bool IsClass(const CUnit& unit) { return unit.Tbl()->classType == Type; }
template <eAttribute Type> bool IsOf(const CUnit& unit) { return unit.m_UnitInfo->attribute == Type; }
template <eUnitDataType Type> bool IsKind(const CUnit& unit) { return unit.Tbl()->unitDataType == Type; }
bool IsEvil(const CUnit& unit) { return unit.Tbl()->unitGroup == eUnitGroupType::EvilRegion; }

// What helps against opponents of a kind, and what protects from them.
struct AgainstKind {
    // add is looked up on the one who strikes and reduce on the one who is struck; Fits is asked
    // about the other side each time.
    eContEff add, reduce;
    bool (*Fits)(const CUnit& opponent);
};
// An opponent can fit several rows at once, such as one for his class and one for his attribute,
// and then all of them count.
constexpr AgainstKind kinds[] = {
    {eContEff::AddDmgToDefencer, eContEff::ReduceDmgByDefencer, IsClass<eClassType::Defencer>},
    {eContEff::AddDmgToAttacker, eContEff::ReduceDmgByAttacker, IsClass<eClassType::Attacker>},
    {eContEff::AddDmgToSupporter, eContEff::ReduceDmgBySupporter, IsClass<eClassType::Supporter>},
    {eContEff::AddDmgToMage, eContEff::ReduceDmgByMage, IsClass<eClassType::Mage>},
    {eContEff::AddDmgToTree, eContEff::ReduceDmgByTree, IsOf<eAttribute::Tree>},
    {eContEff::AddDmgToFire, eContEff::ReduceDmgByFire, IsOf<eAttribute::Fire>},
    {eContEff::AddDmgToWater, eContEff::ReduceDmgByWater, IsOf<eAttribute::Water>},
    {eContEff::AddDmgToEarth, eContEff::ReduceDmgByEarth, IsOf<eAttribute::Earth>},
    {eContEff::AddDmgToIron, eContEff::ReduceDmgByIron, IsOf<eAttribute::Iron>},
    {eContEff::AddDmgToHuman, eContEff::ReduceDmgByHuman, IsKind<eUnitDataType::Human>},
    {eContEff::AddDmgToMonster, eContEff::ReduceDmgByMonster, IsKind<eUnitDataType::Monster>},
    {eContEff::AddDmgToGorzan, eContEff::ReduceDmgByGorzan, IsKind<eUnitDataType::Gorzan>},
    {eContEff::AddDmgToFenlow, eContEff::ReduceDmgByFenlow, IsEvil},
};

// The same for where the fight is.
struct InStage {
    eStageType type;
    eContEff add, reduce;
};
// A stage type without a row here changes nothing for either side.
constexpr InStage stages[] = {
    {eStageType::Normal, eContEff::AddDmgInExplore, eContEff::ReduceDmgInExplore},
    {eStageType::Labyrinth, eContEff::AddDmgInLabyrinth, eContEff::ReduceDmgInLabyrinth},
    {eStageType::BattleArena, eContEff::AddDmgInBattleArena, eContEff::ReduceDmgInBattleArena},
    {eStageType::TrialTower, eContEff::AddDmgInTrialtower, eContEff::ReduceDmgInTrialtower},
};

// Shares are added up, not multiplied: two of 0.2 make 0.4.
struct Sum {
    float fAdd = 0, fMulti = 0;
    void Take(const CONT_EFFECT& effect) {
        if (!effect.IsActive()) return;
        fAdd += effect.fAddValue;
        fMulti += effect.fMultiValue;
    }
};

// strFunction names the base code of the one opponent for whom the effect is meant.
bool IsAgainst(const CONT_EFFECT& effect, const CUnit& opponent) {
    return effect.IsActive() && effect.strFunction == opponent.Tbl()->strBaseCode;
}

// Weaker ones do less to stronger ones, and no two blows are the same.
void ApplyLevelAndLuck(const CUnit& actor, const CUnit& target, float& rDmg) {
    int nGap = target.m_UnitInfo->data.byLevel - actor.m_UnitInfo->data.byLevel;
    // Each level that the target is ahead costs 2 percent, up to 40 at a gap of 20, and a wider
    // gap costs no more. At 5 levels 200 becomes 180, which luck then spreads between 162 and 198.
    // An actor of a higher level gains nothing by it.
    if (nGap > 0) rDmg -= rDmg * (nGap > 20 ? 0.39999998f : static_cast<float>(nGap) * 0.02f);
    rDmg = Random::Between(rDmg * 0.9f, rDmg * 1.1f);
    if (rDmg <= 0) rDmg = 1;
}

float ApplyLabyrinthCurse(const Ref<CUnit>& actor, const Ref<CUnit>& target, float fDmg) {
    Sum curse;
    // The target's curse raises the damage and the actor's own lowers it, and only their shares
    // count: 0.3 on the target and 0.1 on the actor turn 100 into 120.
    curse.Take(target->ContEffect(eContEff::LabyrinthCurse));
    if (IsKnown(actor) && actor->IsUnder(eContEff::LabyrinthCurse))
        curse.fMulti -= actor->ContEffect(eContEff::LabyrinthCurse).fMultiValue;
    fDmg += curse.fMulti * fDmg;
    return fDmg > 0 ? fDmg : 1;
}

void ApplyCritical(const CUnit& actor, float fBase, Damage& damage) {
    const CONT_EFFECT& more = actor.ContEffect(eContEff::AddCriDmg);
    // The rate is in thousandths, so 250 is a critical hit one time in four.
    damage.bCri = static_cast<float>(Random::Between(1, 1000)) <= actor.Ability(eAbility::CriticalRate);
    // A critical doubles the base before its bonuses: 100 with a share of 0.5 and 30 more becomes
    // 250 + 30 = 280.
    damage.fDmg = damage.bCri ? more.fAddValue + (2 + more.fMultiValue) * fBase : fBase;
}

void AddDmgByType(const CUnit& actor, const CUnit& target, float fBase, float& rDmg) {
    auto add = [&](const CONT_EFFECT& effect) {
        // The share is taken from fBase, so bonuses neither build on each other nor grow with a
        // critical. With a base of 100 and a critical of 200, two bonuses of 0.2 give 240.
        if (effect.IsActive()) rDmg += effect.fAddValue + effect.fMultiValue * fBase;
    };
    for (const AgainstKind& kind : kinds)
        if (kind.Fits(target)) add(actor.ContEffect(kind.add));
    for (const InStage& stage : stages)
        if (stage.type == Stage::StageType()) add(actor.ContEffect(stage.add));
    if (const CONT_EFFECT& effect = actor.ContEffect(eContEff::AddDmgToUnitBaseCode);
        IsAgainst(effect, target))
        add(effect);
}

// Immunities and shields: true when nothing of the hit goes on. What holds for one hit only is used up by it.

bool IsImmune(const Ref<CUnit>& target, eContEff kind, eDmgType dt, Damage& damage) {
    const CONT_EFFECT& immune = target->ContEffect(kind);
    if (!immune.IsActive()) return false;
    damage.dt = dt;
    damage.fDmg = 0;
    // With an fFunc of 1 the immunity is good for one hit; otherwise it stays.
    if (immune.fFunc == 1) ClientBattleSys::QueueBuffRemoval({}, target, kind);
    return true;
}

bool IsAbsorbed(const Ref<CUnit>& target, eContEff kind, Damage& damage) {
    // fAddValue is what the shield can still take, and the reference writes it back into the unit.
    float& shield = target->m_UnitInfo->aContEffect[kind].fAddValue;
    // A shield of 100 stops a hit of 60 and keeps 40. fDmg stays at 60, so that the answer can
    // tell how much was absorbed.
    if (damage.fDmg > 0 && shield >= damage.fDmg) {
        shield -= damage.fDmg;
        damage.dt = eDmgType::AbsorbDmg;
        return true;
    }
    if (shield > 0) {
        // The shield is too weak here and breaks: 100 against a hit of 150 lets 50 through.
        damage.fDmg -= std::exchange(shield, 0);
        ClientBattleSys::QueueBuffRemoval({}, target, kind);
    }
    return false;
}

bool IsStopped(const Ref<CUnit>& target, Damage& damage) {
    // The order decides what is used up, because the first protection that stops the hit spares
    // those after it. What breaks through one shield goes on to the next: of 150 AD damage a
    // general shield of 100 leaves 50, and an AD shield of 80 takes that and keeps 30.
    return (damage.skillTbl && IsImmune(target, eContEff::ImmuneSkill, eDmgType::ImmuneSkill, damage)) ||
           IsImmune(target, eContEff::ImmuneDmg, eDmgType::ImmuneDmg, damage) ||
           IsAbsorbed(target, eContEff::AbsorbDmg, damage) ||
           (damage.dk == eDmgKind::AD && IsAbsorbed(target, eContEff::AbsorbDmgAD, damage)) ||
           (damage.dk == eDmgKind::AP && IsAbsorbed(target, eContEff::AbsorbDmgAP, damage));
}

// Defence

Sum Reduction(const Ref<CUnit>& actor, const CUnit& target, const Damage& damage) {
    Sum sum;
    auto take = [&](bool bFits, eContEff kind) {
        if (bFits) sum.Take(target.ContEffect(kind));
    };
    // Without a known actor there is no kind to protect from, but the protections further down
    // still count.
    for (const AgainstKind& kind : kinds) take(IsKnown(actor) && kind.Fits(*actor), kind.reduce);
    take(damage.dk == eDmgKind::AD, eContEff::ReduceDmgByAD);
    take(damage.dk == eDmgKind::AP, eContEff::ReduceDmgByAP);
    take(damage.skillTbl && damage.skillTbl->range == eSkillRange::All, eContEff::ReduceDmgByAOE);
    take(true, eContEff::ReduceDmg);
    for (const InStage& stage : stages) take(stage.type == Stage::StageType(), stage.reduce);
    const CONT_EFFECT& special = target.ContEffect(eContEff::ReduceDmgToUnitBaseCode);
    if (IsKnown(actor) && IsAgainst(special, *actor)) sum.Take(special);
    return sum;
}

void ApplyDefence(const Ref<CUnit>& actor, const CUnit& target, Damage& damage) {
    // Levels above 70 count as 70, so the factor 100 - level below doesn't sink under 30.
    auto level = static_cast<float>(std::min<int>(target.m_UnitInfo->data.byLevel, 70));
    float fDefence = damage.dk == eDmgKind::AD   ? target.Ability(eAbility::ADDef)
                     : damage.dk == eDmgKind::AP ? target.Ability(eAbility::APReg)
                                                 : 0;
    float fDivisor = 700 - level + fDefence;
    // At level 50 a defence of 350 gives 50 * 350 / 1000 = 17.5 percent, and 200 becomes 165.
    // Damage that is neither AD nor AP meets a defence of 0 and loses nothing here. The divisor
    // can be 0 only when defence is far below zero.
    float fPercent = fDivisor == 0 ? 0 : (100 - level) * fDefence / fDivisor;
    damage.fDmg += damage.fDmg * (fPercent / -100);

    Sum reduction = Reduction(actor, target, damage);
    // Both parts are reckoned from the same value: 165 with a reduction of 15 and 0.2 loses 15 +
    // 33 and leaves 117. Shares together take 95 percent at most.
    damage.fDmg -= reduction.fAdd + damage.fDmg * std::min(reduction.fMulti, 0.95f);
    if (damage.fDmg <= 0) damage.fDmg = 1;
}

// Neither defence nor luck changes this part.
float FixedDamage(const CUnit& actor, const CUnit& target, float fBase, int nHitCntMax) {
    Sum fixed, reduction;
    fixed.Take(actor.ContEffect(eContEff::FixedDamage));
    if (const CONT_EFFECT& more = actor.ContEffect(eContEff::AddFixedDamageToUnitBaseCode);
        IsAgainst(more, target))
        fixed.Take(more);
    // Negative sums count as none. From a base of 200, an addition of 30 and a share of 0.1 give
    // 50.
    float fDmg = std::max(fixed.fAdd, 0.0f) + fBase * std::max(fixed.fMulti, 0.0f);
    if (fDmg <= 0) return 0;

    reduction.Take(target.ContEffect(eContEff::ReduceFixedDamage));
    if (const CONT_EFFECT& more = target.ContEffect(eContEff::ReduceFixedDamageToUnitBaseCode);
        IsAgainst(more, actor))
        reduction.Take(more);
    // A reduction of 10 and 0.5 turns 50 into 40 and then 20. The clamp keeps a negative share
    // from raising the damage and one above 1 from making it negative.
    fDmg = std::max(fDmg - reduction.fAdd, 0.0f) * (1 - std::clamp(reduction.fMulti, 0.0f, 1.0f));
    return nHitCntMax >= 2 ? fDmg / static_cast<float>(nHitCntMax) : fDmg;
}

// What comes back to the attacker

int LifeSteal(const Ref<CUnit>& actor, const Damage& damage) {
    if (!IsLive(actor) || !actor->IsUnder(eContEff::LifeSteal)) return 0;
    const CONT_EFFECT& steal = actor->ContEffect(eContEff::LifeSteal);
    // Only the fixed part is divided among the hits, because fDmg is already that of one hit: 30
    // over 3 hits and 0.1 of 200 give 10 + 20 = 30.
    return ToWhole<int>(steal.fAddValue / static_cast<float>(std::max(damage.nHitCntMax, 1)) +
                        steal.fMultiValue * damage.fDmg);
}

int ReflectDmg(const CUnit& target, const Damage& damage) {
    // Only AD and AP have an effect that reflects them.
    if (damage.dk != eDmgKind::AD && damage.dk != eDmgKind::AP) return 0;
    const CONT_EFFECT& reflect =
        target.ContEffect(damage.dk == eDmgKind::AD ? eContEff::ReflectADDmg : eContEff::ReflectAPDmg);
    if (!reflect.IsActive()) return 0;
    return ToWhole<int>((reflect.fAddValue + reflect.fMultiValue * damage.fDmg) /
                        static_cast<float>(std::max(damage.nHitCntMax, 1)));
}

}

void ClientBattleSys::ApplyDamage_Server(const Ref<CUnit>& actor, const Ref<CUnit>& target, Damage& damage) {
    if (!IsLive(target)) return;
    // The damage that comes in is for the whole blow: 300 over 3 hits is 100 for this one.
    if (damage.nHitCntMax >= 2) damage.fDmg /= static_cast<float>(damage.nHitCntMax);
    if (damage.fDmg <= 0) damage.fDmg = 1;
    if (IsKnown(actor)) ApplyLevelAndLuck(*actor, *target, damage.fDmg);

    float fBase = ApplyLabyrinthCurse(actor, target, damage.fDmg);
    if (IsKnown(actor)) {
        if (damage.bApplyCri) ApplyCritical(*actor, fBase, damage);
        AddDmgByType(*actor, *target, fBase, damage.fDmg);
    }
    // Shields meet the damage before defence has lessened it. A hit that is stopped here steals no
    // life and reflects nothing.
    if (IsStopped(target, damage)) return;

    if (damage.bApplyDefence) ApplyDefence(actor, *target, damage);
    // Added after defence, so that defence doesn't lessen it, and before the next two lines, so
    // that it counts for life steal and reflection.
    if (IsKnown(actor)) damage.fDmg += FixedDamage(*actor, *target, fBase, damage.nHitCntMax);
    damage.nLifeSteal = LifeSteal(actor, damage);
    damage.nReflectDmg = ReflectDmg(*target, damage);
    damage.dt = eDmgType::Dmg;
}

// Numbers add up over the effects of a skill, while kind, type and critical are those of the last
// one. After 60 absorbed, 50 that comes through is told as 50 and not as 110.
void ClientBattleSys::AddDamage(DMG_INFO& dmgInfo, const Damage& damage) {
    // What a shield has taken isn't done together with what comes through after it.
    if (dmgInfo.byDmgType == eDmgType::AbsorbDmg && damage.dt != eDmgType::AbsorbDmg) dmgInfo.nDmg = 0;
    dmgInfo.nDmg = SumOf<int>(dmgInfo.nDmg, ToWhole<int>(damage.fDmg));
    dmgInfo.byDmgKind = damage.dk;
    dmgInfo.byDmgType = damage.dt;
    dmgInfo.bCri = damage.bCri;
}
