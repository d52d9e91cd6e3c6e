/*
 * Starts no skill: each check or attempt answers false, and actions and cooldowns are ignored, so
 * callers take their no-skill path.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING bool CUnit::CanUseSkill() const { return false; }
PENDING void CUnit::ProcAction(eAniType, int) {}
PENDING bool CUnit::ProcStartSkillCasting() { return false; }
PENDING bool CUnit::ProcStartSkillCasting(int) { return false; }
PENDING void CUnit::ProcAct_Skill() {}
PENDING void CUnit::SetSkillCooltime(int) {}
PENDING bool CUnit::ProcSkillWithNoMotion(const Ref<CUnit>&, int, Row<CSkillData>, int, int) { return false; }
