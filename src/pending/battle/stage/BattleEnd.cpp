/*
 * Decides no battle: deaths, damage and time-outs are not counted, the hit point totals are 0, and
 * CheckAllEnemyDie answers false.
 */
#include "battle/stage/Director.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ProcDestroyEnemy() {}
// An empty optional is neither true nor false, so a caller must test it before reading a value.
PENDING std::optional<bool> Stage::CheckUnitCondition() { return {}; }
PENDING void Stage::TimeOverJudgment() {}
PENDING void Stage::ProcSendBattleReward(bool, bool) {}
PENDING void Stage::ProcUnitDie(const Ref<CUnit>&) {}
PENDING bool Stage::CheckAllEnemyDie(const Ref<CUnit>&) { return false; }
PENDING int Stage::GetTotalCurHp(eUnitType) { return 0; }
PENDING int Stage::GetTotalMaxHp(eUnitType) { return 0; }
PENDING void Stage::ResetAccuDamage() {}
PENDING void Stage::AccuMulateDamage(const Ref<CUnit>&, const DMG_INFO&) {}
