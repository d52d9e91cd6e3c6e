/*
 * Finds no targets: it answers false and leaves the list and the position untouched.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING bool CUnit::SelectSkillTargets(const Ref<CUnit>&, Row<CSkillData>, List<Ref<CUnit>>&, Vec3&, bool,
                                       bool) {
    return false;
}
