/*
 * Answers questions on skills the same way for any unit or row: no skill can level up, the needed
 * and greatest levels are 0, and no effect, mes or valid target is found. Both descriptions are
 * empty strings. Nothing here reads a row or keeps a state, so the order of calls makes no
 * difference.
 */
#include "battle/units/SkillSys.h"
#include "pending/NotBuiltYet.h"

PENDING bool SkillSys::CanSkillLvUp(const CUnitInfo&, int) { return false; }
PENDING int SkillSys::NeedUnitLvForNextSkillLvUp(const CUnitInfo&, int) { return 0; }
PENDING int SkillSys::GetSkillLvMax(int, int) { return 0; }
PENDING int SkillSys::GetSkillLvMax(int, const CUnitInfo&) { return 0; }
PENDING bool SkillSys::HaveActEff(Row<CSkillData>, eActEff) { return false; }
PENDING bool SkillSys::HaveContEff(Row<CSkillData>, eContEff) { return false; }
PENDING bool SkillSys::HaveContEffOnly(Row<CSkillData>, eContEff) { return false; }
PENDING bool SkillSys::HaveMes(Row<CSkillData>) { return false; }
PENDING bool SkillSys::IsValidSkillTarget(const Ref<CUnit>&, const Ref<CUnit>&, Row<CSkillData>) {
    return false;
}
PENDING std::string SkillSys::GetSkillDescription(const Shared<CUnitInfo>&, Row<CSkillData>, int) {
    return {};
}
PENDING std::string SkillSys::GetGuildSkillDescription(Row<CSkillData>, int) { return {}; }
