#pragma once

#include "battle/ClientBattleSys.h"
#include "battle/units/CUnit.h"
#include "net/protocol/BattleAction.h"

// What the game's own battle server is made of. Only its source files and their tests include this.

namespace ClientBattleSys {

// Results for the next frame.
void Queue(const ACT_ATTACK_HIT_RES_S_TO_C& result);
void Queue(const ACT_SKILL_HIT_RES_S_TO_C& result);
void Queue(const ACT_SKILL_HIT_LIST_RES_S_TO_C& result);
void Queue(const ACT_BUFF_REMOVE_RES_S_TO_C& result);

// Ends a buff. The second takes the first valid one with such an effect, if there is any. Nobody need have
// done it. With bExplosion, its follow-up skill is cast.
void QueueBuffRemoval(const Ref<CUnit>& actor, const Ref<CUnit>& target, Row<CSkillData> tbl,
                      bool bExplosion = false);
void QueueBuffRemoval(const Ref<CUnit>& actor, const Ref<CUnit>& target, eContEff eff);

// Damage on its way to its target: it goes in as it starts and comes out as it arrives.
struct Damage {
    eDmgKind dk = eDmgKind::CNT;
    int nHitCntMax = 1;
    float fDmg = 0;
    bool bApplyDefence = true;
    bool bApplyCri = true;
    Row<CSkillData> skillTbl; // none of a blow

    eDmgType dt = eDmgType::Dmg; // or what has stopped it
    int nLifeSteal = 0, nReflectDmg = 0;
    bool bCri = false;
};
// Nobody need have done it. A released target changes nothing.
void ApplyDamage_Server(const Ref<CUnit>& actor, const Ref<CUnit>& target, Damage& damage);

// Adds what has arrived to a result; what the attacker gains and suffers by it is left to the caller.
void AddDamage(DMG_INFO& dmgInfo, const Damage& damage);

// What an effect comes to, grown with its level and with the abilities of who has caused it.
template <class Effect> float EffectValue(const Ref<CUnit>& actor, int bySkillLv, const Effect& effect) {
    if (!IsKnown(actor)) return effect.fAddValue;
    return CalcSkillEffectValue(actor->m_UnitInfo.Get(), bySkillLv, effect.nKind, effect.fAddValue,
                                effect.fMultiValue, effect.fIncrease);
}
// Of an action with several hits, each brings its part.
inline float PartOfHit(float fValue, const DMG_INFO& dmgInfo) {
    return dmgInfo.byHitCntMax >= 2 ? fValue / dmgInfo.byHitCntMax : fValue;
}

// Some heal better, and some are healed better; unless bFixed.
void Heal(const Ref<CUnit>& actor, const Ref<CUnit>& target, float fValue, bool bFixed, DMG_INFO& dmgInfo);

// One of a skill's three immediate effects on one target, added to what the others have done.
void ProcActEff(const Ref<CUnit>& actor, const Ref<CUnit>& target, int bySkillLv, Row<CSkillData> tbl,
                const ACT_EFFECT& actEff, DMG_INFO& dmgInfo);

}
