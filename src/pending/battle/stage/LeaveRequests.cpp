/*
 * Passes leaving, continuing, retrying and going to the next floor to NotBuiltYet(), the requests
 * as well as the replies to them. The bool requests answer false after that call, which tells a
 * caller not to wait for a reply. ProcEnterNextFloor answers a value-initialised eNextFloor
 * instead, and the Recv methods leave their messages unread.
 */
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "pending/NotBuiltYet.h"

PENDING bool Stage::SendLeaveStage(eStageLeaveType) {
    NotBuiltYet();
    return false;
}
PENDING bool Stage::ProcReenterCurStage() {
    NotBuiltYet();
    return false;
}
PENDING void Stage::ProcContinue() { NotBuiltYet(); }
PENDING Stage::eNextFloor Stage::ProcEnterNextFloor() {
    NotBuiltYet();
    return {};
}
PENDING bool Stage::SendRetryEndlessDungeonReq() {
    NotBuiltYet();
    return false;
}
PENDING bool Stage::SendRetryRaidReq() {
    NotBuiltYet();
    return false;
}
PENDING bool Stage::SendStageLvMaxRewardReq() {
    NotBuiltYet();
    return false;
}
PENDING void Stage::RecvLeaveStageRes(const LEAVE_STAGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvContinueStageRes(const CONTINUE_STAGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvEnterNextFloorRes(const ENTER_NEXT_FLOOR_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvRetryEndlessDungeonRes(const RETRY_ENDLESS_DUNGEON_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvRetryRaidRes(const RETRY_RAID_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvStageLvMaxRewardRes(const STAGE_LV_MAX_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
