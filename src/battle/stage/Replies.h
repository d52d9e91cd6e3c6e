#pragma once

#include "net/protocol/BattleResult.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Explore.h"

// What the game server answers about a stage. Who left it meanwhile keeps what he has won.

namespace Stage {

void RecvEnterStageRes(const ENTER_STAGE_RES_S_TO_C& recv);
// What can't be entered isn't repeated either. Only who lacks stamina may go on with a potion.
void TakeRefusedEntry();
void RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C& recv);
void RecvExploreEventRes(const EXPLORE_EVENT_RES_S_TO_C& recv);
void RecvBattleRewardRes(const BATTLE_REWARD_RES_S_TO_C& recv);
void RefuseBattleReward();
void RecvDefeatGuideRewardRes(const DEFEATGUIDE_RES_S_TO_C& recv);
void RecvLeaveStageRes(const LEAVE_STAGE_RES_S_TO_C& recv);
void RecvContinueStageRes(const CONTINUE_STAGE_RES_S_TO_C& recv);
void RecvEnterNextFloorRes(const ENTER_NEXT_FLOOR_RES_S_TO_C& recv);
void RecvRetryEndlessDungeonRes(const RETRY_ENDLESS_DUNGEON_RES_S_TO_C& recv);
void RecvRetryRaidRes(const RETRY_RAID_RES_S_TO_C& recv);
void RecvStageLvMaxRewardRes(const STAGE_LV_MAX_REWARD_RES_S_TO_C& recv);

}
