#include "player/Replies.h"
#include "battle/Stage.h"
#include "battle/stage/ActionReplies.h"
#include "battle/stage/Replies.h"
#include "net/Handler.h"
#include "scenes/SceneMgr.h"
#include "ui/commands/Commands.h"

namespace Net {

// After the last blow only the reply leads out of a battle. On the world map nothing waits for it.
static void LeaveBattle() {
    if (SceneMgr::CurScene() == eScene::Battle) Cmd_ToLobby();
}

static void RecvAddStage(const ADD_STAGE_RES_S_TO_C& recv) { User::RecvAddStage(recv, Stage::m_Stage); }

static const Handlers battle{
    On<ADD_STAGE_RES_S_TO_C>("Net_AddStage", RecvAddStage),
    On<ENTER_STAGE_RES_S_TO_C>("Net_EnterStageRes", Stage::RecvEnterStageRes),
    On<EXPLORE_EVENT_RES_S_TO_C>("Net_ExploreEventRes", Stage::RecvExploreEventRes),
    On<LEAVE_STAGE_RES_S_TO_C>("Net_LeaveStageRes", Stage::RecvLeaveStageRes),
    On<STAGE_LV_MAX_REWARD_RES_S_TO_C>("Net_StageLvMaxRewardRes", Stage::RecvStageLvMaxRewardRes),
    On<RETRY_ENDLESS_DUNGEON_RES_S_TO_C>("Net_RetryEndlessDungeonRes", Stage::RecvRetryEndlessDungeonRes),
    On<RETRY_RAID_RES_S_TO_C>("Net_RetryRaidRes", Stage::RecvRetryRaidRes),
    On<ENTER_NEXT_FLOOR_RES_S_TO_C>("Net_EnterNextFloorRes", Stage::RecvEnterNextFloorRes),
    On<CONTINUE_STAGE_RES_S_TO_C>("Net_ContinueStageRes", Stage::RecvContinueStageRes),
    On<ACT_BOSS_TAKEOFF_RES_S_TO_C>("Net_ActBossTakeoffRes", Stage::RecvActBossTakeoffRes),
    On<BATTLE_REWARD_RES_S_TO_C>("Net_BattleRewardRes", Stage::RecvBattleRewardRes, {.release = LeaveBattle}),
    On<DEFEATGUIDE_RES_S_TO_C>("Net_ReceiveDefeatGuideRes", Stage::RecvDefeatGuideRewardRes),
};

}
