/*
 * Triggers no skill and shortens no cooldown, whatever the hit result or the unit.
 */
#include "battle/units/ActResultSteps.h"
#include "pending/NotBuiltYet.h"

PENDING void ProcActResult_ReduceCooltimeByHit(const CActResult&) {}
PENDING void ProcActResult_TriggeredSkills(const CActResult&) {}
PENDING void ProcActiveSkillPerHPRate(CUnit&) {}
