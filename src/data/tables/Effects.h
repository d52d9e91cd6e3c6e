#pragma once

#include "data/Row.h"

// What skills, items, cards and the rest do to those they reach: at once (ACT_EFFECT), or for as long as they
// last (CONT_EFFECT).

enum class eActEff {
    AddDmg,
    Heal,
    Resurrect,
    RemoveBuff,
    RemoveDebuff,
    IgnoreDefence,
    DmgPerMaxHP,
    Takedown,
    Takeoff,
    AirBorne,
    Die,
    KnockBack,
    DashToTarget,
    DmgToSpecialGage,
    SpecialGageDrain,
    ChangePos,
    CallSkill,
    AddSpecialGage,
    AddCooltime,
    BuffExplosion,
    AbsoluteKill,
    Detect,
    CNT
};

enum class eContEff {
    AD,
    AP,
    ADDef,
    APReg,
    Health_Max,
    AttackSpeed,
    HitRate,
    DodgeRate,
    CriticalRate,
    AbsorbDmg,
    AddBuffTime,
    ReduceCoolTime,
    Provoke,
    GainGold,
    ChangeAttribute,
    AddAttributeDmg,
    Stun,
    DotDmgBleeding,
    RecoveryRate,
    AddDmg,
    Fear,
    Slience,
    Blind,
    DotHeal,
    ImmuneContEff,
    AddHeal,
    ImmuneDmg,
    GainAllUnitExp,
    SizeChange,
    FixedDamage,
    AddDmgToDefencer,
    AddDmgToAttacker,
    AddDmgToSupporter,
    AddDmgToMage,
    DodgePerRate,
    ReduceCooltimeByHit,
    ActiveSkillByKill,
    ActiveSkillByHit,
    ActiveSkillPerHPRate,
    RemoveBuffWithDmgByHit,
    ActiveSkillByDie,
    AbilityByHpRate,
    LifeSteal,
    AddSpecialGage,
    AddCriDmg,
    Tenacity,
    AddSkillLv_Active,
    AddSkillLv_Passive,
    AddSkillLv_All,
    AddDmgToTree,
    AddDmgToFire,
    AddDmgToWater,
    AddDmgToEarth,
    AddDmgToIron,
    GainItem,
    GainUnitExp,
    ReflectADDmg,
    ReflectAPDmg,
    ActiveSkillByWin,
    ChangeShape,
    AbsorbDmgAD,
    AbsorbDmgAP,
    Daze,
    AddDmgByRemoveBuff,
    ActiveSkillByAllyDie,
    ActiveSkillByEnemyDie,
    AddDmgToHuman,
    AddDmgToMonster,
    DotDmgBurn,
    DotDmgPoison,
    Banish,
    Strength,
    Dexterity,
    Intelligence,
    AddAllStatus,
    ImmuneSkill,
    LabyrinthCurse,
    ImmuneDebuff,
    AddDmgToGorzan,
    ReduceDmgByDefencer,
    ReduceDmgByAttacker,
    ReduceDmgBySupporter,
    ReduceDmgByMage,
    ReduceDmgByTree,
    ReduceDmgByFire,
    ReduceDmgByWater,
    ReduceDmgByEarth,
    ReduceDmgByIron,
    ReduceDmgByHuman,
    ReduceDmgByMonster,
    ReduceDmgByGorzan,
    ReduceDmgByAD,
    ReduceDmgByAP,
    ReduceDmg,
    AttackDist,
    Hide,
    DodgeSkill,
    ActiveSkillByStruck,
    DotCallSkill,
    ReduceDmgByAOE,
    SkillChain,
    ImmuneStun,
    ImmuneSlience,
    ImmuneBlind,
    ImmuneChangeShape,
    ImmuneDmgPerMaxHP,
    AddDmgToFenlow,
    ReduceDmgByFenlow,
    MezResist,
    ActiveSkillByAciveSkill,
    CallSkillFromBuffByHit,
    ADDmgOnHitAfterSkill,
    APDmgOnHitAfterSkill,
    TargetRecoveryRateByHit,
    Resurrect,
    FirstTarget,
    FixedDotHeal,
    AddDmgInExplore,
    AddDmgInBattleArena,
    AddDmgInLabyrinth,
    AddDmgInTrialtower,
    ReduceDmgInExplore,
    ReduceDmgInBattleArena,
    ReduceDmgInLabyrinth,
    ReduceDmgInTrialtower,
    ReduceFixedDamage,
    ReduceDmgPerMaxHP,
    ImmuneFear,
    AddDmgToUnitBaseCode,
    ReduceDmgToUnitBaseCode,
    AddFixedDamageToUnitBaseCode,
    ReduceFixedDamageToUnitBaseCode,
    CNT
};

struct ACT_EFFECT {
    eActEff eEffect = eActEff::CNT;
    float fAddValue = 0;
    float fMultiValue = 0;
    float fFunc = 0;
    std::string_view strFunction = NoCode; // as a rule a skill
    int nKind = 2;                         // grows with physical attack (0), magic attack (1) or neither
    float fIncrease = 0;                   // for each level of the skill, on whichever value isn't 0

    FIELDS(eEffect, fAddValue, fMultiValue, fFunc, strFunction, nKind, fIncrease)
};

struct CONT_EFFECT {
    bool bActive = false;
    eContEff eEffect = eContEff::CNT;
    float fAddValue = 0;
    float fMultiValue = 0;
    float fFunc = 0;
    std::string_view strFunction;
    int nKind = 2;
    float fIncrease = 0;

    void Init() { *this = {}; }
    bool IsActive() const { return bActive; }

    FIELDS(eEffect, fAddValue, fMultiValue, fFunc, strFunction, nKind, fIncrease)
};

// The first of a skill's, a buff's or a passive's effects of a kind; null when it has none.
template <class Effects, class Kind>
auto FindEffect(Effects& effects, Kind kind) -> decltype(effects.data()) {
    auto found = std::ranges::find(effects, kind, [](const auto& effect) { return effect.eEffect; });
    return found == effects.end() ? nullptr : &*found;
}

// The same effect as tables with fewer columns hold it. Kind is the nKind that all of theirs have.
template <int Kind> struct ShortEffect : CONT_EFFECT {
    ShortEffect() { nKind = Kind; }
    FIELDS(eEffect, fAddValue, fMultiValue, fFunc)
};
template <int Kind> struct GroupEffect : CONT_EFFECT {
    GroupEffect() { nKind = Kind; }
    FIELDS(eEffect, fAddValue, fMultiValue, StoredAs<int>(fFunc), strFunction)
};

// Adds an effect to those of its kind, which stand at its place; one of no kind adds nothing. What can't be
// added up is that of the last one.
inline void AddEffect(Array<CONT_EFFECT, 132>& sums, const CONT_EFFECT& effect) {
    if (effect.eEffect < eContEff(0) || effect.eEffect >= eContEff::CNT) return;
    CONT_EFFECT& sum = sums[effect.eEffect];
    sum.bActive = true;
    sum.eEffect = effect.eEffect;
    sum.fAddValue += effect.fAddValue;
    sum.fMultiValue += effect.fMultiValue;
    sum.fFunc = effect.fFunc;
    sum.strFunction = effect.strFunction;
}
