/*
 * Answers that no target can be attacked, and picks skill index 0 each time.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING bool CUnit::CanAttackTarget(const Ref<CUnit>&) const { return false; }
PENDING void CUnit::Update_AI_Battle() {}
PENDING int CUnit::GetUseSkillIdx() { return 0; }
