/*
 * Answers that a unit cannot act and that its death motion is not over; updates, pauses, recovery
 * and selection do nothing.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING bool CUnit::CanAct() const { return false; }
PENDING bool CUnit::CheckDieMotionEnd() const { return false; }
PENDING void CUnit::Update() {}
PENDING void CUnit::Pause(bool) {}
PENDING void CUnit::SoftPause(bool) {}
PENDING void CUnit::BattleRecoverHP(eRecoverType) {}
PENDING void CUnit::Active_Select(bool) {}
