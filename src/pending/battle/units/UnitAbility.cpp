/*
 * Leaves a unit's abilities as they are and applies no item buffs.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::UpdateAbility() {}
PENDING void CUnit::ProcApplyItemBuff() {}
