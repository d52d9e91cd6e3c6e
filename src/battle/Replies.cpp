/*
 * Builds the table that ties the battle's replies to the functions that take them, and a second
 * object that sets a few battle values back. Both are static objects, set up when the program
 * starts, so nothing here is called by name. An entry gives the type of the message, the name it
 * goes by, its receiver and, where needed, options. The receivers are functions of Stage, but for
 * one that hands on to User.
 */
#include "player/Replies.h"
#include "battle/Stage.h"
#include "battle/stage/ActionReplies.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Replies.h"
#include "net/Handler.h"
#include "player/Forgets.h"
#include "world/CpUI_WorldMap.h"

namespace Net {

using enum NET_RESULT;

// User's function wants the stage as well, so this wrapper supplies it. Stage::m_Stage is read
// when the reply arrives, not when the table is built.
static void RecvAddStage(const ADD_STAGE_RES_S_TO_C& recv) { User::RecvAddStage(recv, Stage::m_Stage); }

// Whoever is refused it on the battlefield has nothing more to do there.
static const ReplyOptions LeadsOn{.hide = eHide::Before, .release = Stage::TakeRefusal};

// LeadsOn has to be defined above the table that reads it, because the objects of one source file
// are set up in the order in which they stand. The options are named, and C++ wants them in the
// order of the fields of ReplyOptions.
static const Handlers battle{
    On<ADD_STAGE_RES_S_TO_C>("Net_AddStage", RecvAddStage),
    On<ENTER_STAGE_RES_S_TO_C>("Net_EnterStageRes", Stage::RecvEnterStageRes,
                               {.hide = eHide::Before,
                                .besides = {RES_NEED_MORE_SP, RES_NEED_MORE_AP, RES_DONT_HAVE_LICENSE},
                                .texts = {{RES_WANTED_TIME_OVER, "STR_MESSAGE_88"},
                                          {RES_WRONG_BATTLE_ARENA_COOLTIME, "STR_MSG_BA00"},
                                          {RES_WRONG_BATTLE_ARENA_REMAIN, "STR_MSG_WANTED01"},
                                          {RES_DONT_HAVE_LICENSE_RAID, "STR_MESSAGE_30"},
                                          {RES_DONT_HAVE_LICENSE_BATTLE_ARENA, "STR_MESSAGE_73"},
                                          {RES_DONT_HAVE_LICENSE_WANTED, "STR_MESSAGE_33"},
                                          {RES_WRONG_RAID_COUNT, "STR_MSG_WANTED01"},
                                          {RES_WRONG_TRIAL_COUNT, "STR_MSG_WANTED01"}},
                                .release = Stage::TakeRefusedEntry}),
    On<EXPLORE_EVENT_RES_S_TO_C>("Net_ExploreEventRes", Stage::RecvExploreEventRes),
    On<LEAVE_STAGE_RES_S_TO_C>("Net_LeaveStageRes", Stage::RecvLeaveStageRes, LeadsOn),
    On<STAGE_LV_MAX_REWARD_RES_S_TO_C>(
        "Net_StageLvMaxRewardRes", Stage::RecvStageLvMaxRewardRes,
        {.hide = eHide::Before, .besides = {RES_ITEM_INVEN_NEED_EMPTY_SLOT}, .release = NothingWaits}),
    On<RETRY_ENDLESS_DUNGEON_RES_S_TO_C>("Net_RetryEndlessDungeonRes", Stage::RecvRetryEndlessDungeonRes,
                                         LeadsOn),
    On<RETRY_RAID_RES_S_TO_C>("Net_RetryRaidRes", Stage::RecvRetryRaidRes, LeadsOn),
    On<ENTER_NEXT_FLOOR_RES_S_TO_C>(
        "Net_EnterNextFloorRes", Stage::RecvEnterNextFloorRes,
        {.hide = eHide::Before, .besides = {RES_ENTER_NEXT_FLOOR}, .release = Stage::TakeRefusal}),
    On<CONTINUE_STAGE_RES_S_TO_C>("Net_ContinueStageRes", Stage::RecvContinueStageRes, OrReason),
    On<ACT_BOSS_TAKEOFF_RES_S_TO_C>("Net_ActBossTakeoffRes", Stage::RecvActBossTakeoffRes),
    On<BATTLE_REWARD_RES_S_TO_C>(
        "Net_BattleRewardRes", Stage::RecvBattleRewardRes,
        {.besides = {RES_EXPLORE_CONTINUE, RES_INVALID_BATTLE_ROOM, RES_SELECT_ENDLESS_DUNGEON_PARTY,
                     RES_SELECT_RAID_PARTY, RES_BATTLE_ARENA_NEXT_SET},
         .release = Stage::RefuseBattleReward}),
    On<DEFEATGUIDE_RES_S_TO_C>("Net_ReceiveDefeatGuideRes", Stage::RecvDefeatGuideRewardRes,
                               {.only = RES_SUCCESS,
                                .texts = {{RES_ALREADY_RECEIVED_REWARD, "STR_MSG_NOMOREGIFT00"}},
                                .release = NothingWaits}),
};

// Statics outlive the stage and the screens, so these would otherwise keep their values.
static const Forgets forgets{[] {
    Stage::m_bWaitRecvBattleRewardRes = false;
    // Count and stage are cleared together, so that neither is left over without the other.
    CpUI_WorldMap::m_nQuickBattleWaitCnt = 0;
    CpUI_WorldMap::m_QuickBattleStage = nullptr;
}};

}
