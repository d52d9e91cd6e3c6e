/*
 * Values each skill and guild skill effect at 0, and ApplyDamage_Server leaves the Damage passed
 * by reference as it was.
 */
#include "battle/ClientBattleSys.h"
#include "battle/server/Judgement.h"
#include "pending/NotBuiltYet.h"

PENDING float ClientBattleSys::CalcSkillEffectValue(const CUnitInfo*, int, int, float, float, float) {
    return 0;
}
PENDING float ClientBattleSys::CalcGuildSkillEffectValue(int, int, float, float, float) { return 0; }
PENDING void ClientBattleSys::ApplyDamage_Server(const Ref<CUnit>&, const Ref<CUnit>&, Damage&) {}
