#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/CpUI_BattleInfo.h"
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

PENDING void AreaMap::RecvReceiveRaidRewardRes(const RECEIVE_RAID_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void AreaMap::RecvKingdomWarAreaInfoRes(const KINGDOM_WAR_AREA_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void AreaMap::RecvReceiveKingdomWarRewardRes(const RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void AreaMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_BattleInfo::ApplyTimeAndTimeText() { NotBuiltYet(); }

PENDING void BattleInfo::RecvTotalRaidRankInfoRes(const TOTAL_RAID_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleInfo::RecvFriendRaidRankInfoRes(const FRIEND_RAID_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleInfo::RecvKingdomWarRankInfoRes(const KINGDOM_WAR_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleInfo::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING void WorldMap::RecvAreaGift(const AREA_GIFT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WorldMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_OpenArea(int) { NotBuiltYet(); }
PENDING void Cmd_AM_ClickMission(int) { NotBuiltYet(); }
PENDING void Cmd_AM_OpenBattleArenaUI(int) { NotBuiltYet(); }
PENDING void Cmd_AM_CloseStageInfo() { NotBuiltYet(); }
PENDING void Cmd_AM_NextArea() { NotBuiltYet(); }
PENDING void Cmd_AM_PrevArea() { NotBuiltYet(); }
PENDING void Cmd_AM_ToStageInfo(int) { NotBuiltYet(); }
PENDING void Cmd_AM_ToggleDifficultLv() { NotBuiltYet(); }
PENDING void Cmd_AM_SelectDifficultLv(int) { NotBuiltYet(); }
PENDING void Cmd_AM_UseQuickBattle() { NotBuiltYet(); }
PENDING void Cmd_AM_UseQuickBattle_5() { NotBuiltYet(); }
PENDING void Cmd_AM_CloseQuickBattleReward() { NotBuiltYet(); }
PENDING void Cmd_AM_MoveWorld(const std::string&, int) { NotBuiltYet(); }
PENDING void Cmd_AM_ToValcrest() { NotBuiltYet(); }
PENDING void Cmd_AM_Gift_Win(int) { NotBuiltYet(); }
PENDING void Cmd_AM_Get_Gift() { NotBuiltYet(); }
PENDING void Cmd_AM_KW_ReceiveReward() { NotBuiltYet(); }
PENDING void Cmd_CU_OpenCollection() { NotBuiltYet(); }
PENDING void Cmd_GU_OpenGuild() { NotBuiltYet(); }
PENDING void Cmd_AU_OpenAuction() { NotBuiltYet(); }

PENDING void WorldMap::Save_UserAreaIdx() {}
PENDING void WorldMap::Save_LastPlayStage(int) {}
PENDING void CpUI_WorldMap::UpdateUI_ToggleLvMenu() {}
PENDING void CpUI_WorldMap::UpdateUI_StageReward(int, int) {}
PENDING void CpUI_ExploreEvent_AddSpApExpLvUp::Show(bool bShow, eType, bool) {
    if (bShow) NotBuiltYet();
}
