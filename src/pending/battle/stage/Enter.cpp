/*
 * Sends entering, stepping, leaving and clearing to NotBuiltYet(). ShowBattle and ShowStageClear
 * do so only when showing, so hiding does nothing, whether or not something was shown before.
 */
#include "battle/Stage.h"
#include "battle/stage/Flow.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::Enter() { NotBuiltYet(); }
PENDING void Stage::Enter_Step(int) { NotBuiltYet(); }
PENDING void Stage::Leave() { NotBuiltYet(); }
PENDING void Stage::ShowBattle(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Stage::ShowStageClear(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Stage::ShowBattleMsg() { NotBuiltYet(); }
PENDING void Stage::BattleRoomClear() { NotBuiltYet(); }
PENDING void Stage::LoadLoseTutorialUnit() { NotBuiltYet(); }
