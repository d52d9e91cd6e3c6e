/*
 * Sends no hits: attacks are dropped, and both skill overloads, for one target or a list, answer
 * false. CpBullet::FireBullets ends here and ignores that answer.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::ProcSendActAttackHit(const Ref<CUnit>&, const Ref<CUnit>&, int, int) {}
PENDING bool CUnit::ProcSendActSkillHit(const Ref<CUnit>&, const Ref<CUnit>&, int, Row<CSkillData>, int,
                                        int) {
    return false;
}
PENDING bool CUnit::ProcSendActSkillHit(const Ref<CUnit>&, const List<Ref<CUnit>>&, int, Row<CSkillData>, int,
                                        int) {
    return false;
}
PENDING void CUnit::ProcFireBullet(int) {}
