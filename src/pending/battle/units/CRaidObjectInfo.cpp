/*
 * Ignores setup and actions; the greatest energy is 0 for any raid unit type.
 */
#include "battle/units/CRaidObjectInfo.h"
#include "pending/NotBuiltYet.h"

PENDING void CRaidObjectInfo::Init(eRaidUnitType, int, int) {}
PENDING void CRaidObjectInfo::Action() {}
PENDING int CRaidObjectInfo::GetMaxEnergy(int, eRaidUnitType) { return 0; }
