/*
 * Reserves no skill: both ways to start, by two numbers or by unit, skill and place, store
 * nothing, so a release has nothing to undo.
 */
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Director.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ReserveSkillStart(int, int) {}
PENDING void Stage::ReserveSkillStart(const Ref<CUnit>&, Row<CSkillData>, const Vec3&) {}
PENDING void Stage::ReleaseSkillReserve() {}
PENDING void Stage::UpdateHeadInfo_SkillReserveStart() {}
PENDING void Stage::UpdateHeadInfo_SkillReserveComplete(bool) {}
PENDING void Stage::Use_SkillCombo() {}
PENDING void Stage::ProcResetMyTeamCoolTime() {}
