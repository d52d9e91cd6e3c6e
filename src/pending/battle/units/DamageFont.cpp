/*
 * Shows no damage or experience numbers, either for a unit or for a result.
 */
#include "battle/units/ActResultSteps.h"
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::ProcDamageFont(eDmgType, int, bool, float) {}
PENDING void CUnit::ProcExpFont(int, bool) {}
PENDING void ProcActResult_DamageFont(const CActResult&) {}
