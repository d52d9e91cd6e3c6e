/*
 * Works out what a skill effect is worth from its flat part and its factor, both grown by level
 * first. For AD and AP damage the caster's matching ability joins in; for guild skills it doesn't.
 */
#include "battle/ClientBattleSys.h"
#include "battle/units/Reckoning.h"
#include "net/protocol/BattleAction.h"
#include "player/model/CUnitInfo.h"

namespace ClientBattleSys {

static bool IsDamage(int nAttackKind) {
    return nAttackKind == int(eDmgKind::AD) || nAttackKind == int(eDmgKind::AP);
}

float CalcSkillEffectValue(const CUnitInfo* actor, int bySkillLv, int nAttackKind, float fAddValue,
                           float fMultiValue, float fIncrease) {
    float add = Grown(fAddValue, fIncrease, bySkillLv, Growth::UnlessZero);
    float multi = Grown(fMultiValue, fIncrease, bySkillLv, Growth::UnlessZero);
    if (!actor || !IsDamage(nAttackKind)) return add + multi;
    float attack = actor->aAbility[nAttackKind == int(eDmgKind::AP) ? eAbility::AP : eAbility::AD];
    // With an attack of 200 and a factor of 0.5, a flat part of 10 gives 10 + 200 + 100 = 310,
    // while a flat part of 0 gives 100.
    return add == 0 ? multi * attack : add + attack + multi * attack;
}

float CalcGuildSkillEffectValue(int bySkillLv, int nAttackKind, float fAddValue, float fMultiValue,
                                float fIncrease) {
    float add = Grown(fAddValue, fIncrease, bySkillLv, Growth::UnlessZero);
    float multi = Grown(fMultiValue, fIncrease, bySkillLv, Growth::UnlessZero);
    // Damage with a flat part leaves the factor out.
    return add != 0 && IsDamage(nAttackKind) ? add : add + multi;
}

}
