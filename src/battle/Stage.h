#pragma once

#include "battle/units/CUnit.h"
#include "net/protocol/BattleAction.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Explore.h"
#include "platform/base/Shared.h"
#include "player/model/CStage.h"

// The stage that the player is in, from entering it to leaving it.

namespace Stage {

void Init();
// Once a frame, which counts in battles only.
void Update();
// The fingers on the battlefield.
bool ProcInput();

// A battlefield is made in eighteen steps, from 0 to 17, so that a gauge can show how far it is; Enter takes
// them all at once.
void Enter();
void Enter_Step(int nStep);
void Leave();
// Forgets the stage that was played.
void Release();

// For developers: how the battlefield looks without its lights.
void ShowLightmaps(bool bShow);

enum class eState { Explore, Prologue, MeetEnemy, Battle, Reward, StageClear, End, MeetArenaUser, CNT };
inline eState m_eState = eState::CNT;
inline Shared<CStage> m_Stage; // none outside
inline int m_nMobIdx = 0;      // which of its groups of enemies comes next
inline std::string m_strStageCode;
inline bool m_bExplore = false;
inline int m_nOpeningType = 0; // the part of a raid's opening that plays, 6 when it is over

void ShowBattle(bool bShow, int nSubState, bool bDestroyImmediately);
void ShowStageClear(bool bShow, bool bDestroyImmediately);
void UpdateUI_Battle();

// For the options: the clock of the endless dungeon starts or stops, and the units get their round shadows.
void EndlessDungeonTimer(bool bShow, bool bSend);
void SetShadowOption(int nType);

// The server's replies
void RecvEnterStageRes(const ENTER_STAGE_RES_S_TO_C& recv);
void RecvExploreEventRes(const EXPLORE_EVENT_RES_S_TO_C& recv);
void RecvBattleRewardRes(const BATTLE_REWARD_RES_S_TO_C& recv);
void RecvDefeatGuideRewardRes(const DEFEATGUIDE_RES_S_TO_C& recv);
void RecvLeaveStageRes(const LEAVE_STAGE_RES_S_TO_C& recv);
void RecvContinueStageRes(const CONTINUE_STAGE_RES_S_TO_C& recv);
void RecvEnterNextFloorRes(const ENTER_NEXT_FLOOR_RES_S_TO_C& recv);
void RecvRetryEndlessDungeonRes(const RETRY_ENDLESS_DUNGEON_RES_S_TO_C& recv);
void RecvRetryRaidRes(const RETRY_RAID_RES_S_TO_C& recv);
void RecvStageLvMaxRewardRes(const STAGE_LV_MAX_REWARD_RES_S_TO_C& recv);
void RecvActBossTakeoffRes(const ACT_BOSS_TAKEOFF_RES_S_TO_C& recv);
void RecvActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C& recv, const Ref<CUnit>& actor,
                       const Ref<CUnit>& target);
void RecvActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C& recv, const Ref<CUnit>& actor,
                          const Ref<CUnit>& target);

}
