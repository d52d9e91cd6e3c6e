/*
 * Drops a unit's hits, replies and results. ProcActResult takes its result by value, so nothing
 * done to it there can reach the caller's own object.
 */
#include "battle/units/CActResult.h"
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::ProcHit(int, int) {}
PENDING void CUnit::ProcActEnd() {}
PENDING void CUnit::RecvActAttack(const ACT_ATTACK_HIT_RES_S_TO_C&) {}
PENDING void CUnit::RecvActSkillHit(const ACT_SKILL_HIT_RES_S_TO_C&) {}
PENDING void CUnit::RecvActSkillHitList(const ACT_SKILL_HIT_LIST_RES_S_TO_C&) {}
PENDING void CUnit::ProcActResult(CActResult) {}
PENDING void CUnit::ProcAct_Takedown() {}
PENDING void CUnit::ProcAct_Takeoff() {}
