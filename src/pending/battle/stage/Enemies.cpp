/*
 * Creates no enemies for any mode, and ignores the two numbers given for defence.
 */
#include "battle/stage/Director.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ProcCreateEnemy() {}
PENDING void Stage::ProcCreateBattleArenaUnits() {}
PENDING void Stage::ProcCreateGuildWarUnits() {}
PENDING void Stage::ProcCreateDefenseEnemy(int, int) {}
