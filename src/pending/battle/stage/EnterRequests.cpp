/*
 * Takes each way into a stage, from the plain stage to raids, wars and the endless dungeon, to
 * NotBuiltYet(). The bool methods answer false after that, so a caller can tell that nothing was
 * entered; the void ones give no such sign. Both replies end in the same call with their content
 * unread.
 */
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "pending/NotBuiltYet.h"

PENDING bool Stage::SendEnterStage(int) {
    NotBuiltYet();
    return false;
}
PENDING bool Stage::SendEnterStage() {
    NotBuiltYet();
    return false;
}
PENDING void Stage::EnterEndlessDungeon(int) { NotBuiltYet(); }
PENDING bool Stage::EnterRaid(std::string_view) {
    NotBuiltYet();
    return false;
}
PENDING bool Stage::EnterRealTimeRaid() {
    NotBuiltYet();
    return false;
}
PENDING void Stage::EnterKingdomWar(std::string_view) { NotBuiltYet(); }
PENDING void Stage::EnterKingdomWarRaid(std::string_view) { NotBuiltYet(); }
PENDING void Stage::EnterWanted_CounterAttack(int) { NotBuiltYet(); }
PENDING bool Stage::ProcEnterStage(int, int) {
    NotBuiltYet();
    return false;
}
PENDING void Stage::RecvEnterStageRes(const ENTER_STAGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C&) { NotBuiltYet(); }
