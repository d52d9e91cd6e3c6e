#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/KingdomWar.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void BattleArena::RecvArenaRankInfoRes(const ARENA_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvIncreaseArenaScoreRes(const INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvReceiveBattleArenaRewardRes(const RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaClassUpRes(const ARENA_CLASS_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvBattleArenaRankListRes(const ARENA_RANK_LIST_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvBattleArenaUserInfoRes(const ARENA_USER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvBattleArenaUserItemInfoRes(const ARENA_USER_ITEM_INFO_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaRecordListRes(const ARENA_BATTLE_RECORD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaSeasonRankListRes(const ARENA_BATTLE_SEASON_RANK_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaAlramRes(const ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaSeasonGiftRes(const ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::ArenaClassUp() {}
PENDING void BattleArena::ArenaClassUp_Test(bool) { NotBuiltYet(); }

PENDING void CpUI_BattleArena_Rank::Show(bool bShow, eUIState) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_BattleArena_Record::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void KingdomWar::Init() { NotBuiltYet(); }

PENDING void Cmd_BA_OpenScore(int) { NotBuiltYet(); }
PENDING void Cmd_BA_Receive() { NotBuiltYet(); }
PENDING void Cmd_BA_IncreaseBattleArenaScore() { NotBuiltYet(); }
PENDING void Cmd_BA_IncreaseBattleArenaScoreMacro(int) { NotBuiltYet(); }
PENDING void Cmd_BattleArenaVisitUser(int) { NotBuiltYet(); }
PENDING void Cmd_BattleArenaVisitUser2() { NotBuiltYet(); }
PENDING void Cmd_BattleArenaGradeUpReward(const std::string&) { NotBuiltYet(); }
PENDING void Cmd_BattleArena_Show_Ranking() { NotBuiltYet(); }
PENDING void Cmd_BattleArena_Show_Record() { NotBuiltYet(); }
PENDING void Cmd_BattleArena_Show_Season_Rank() { NotBuiltYet(); }
PENDING void Cmd_BattleArena_Show_UserInfo(int) { NotBuiltYet(); }
PENDING void Cmd_BattleArena_Close_Ranking() { NotBuiltYet(); }
PENDING void Cmd_BA_Close_Record() { NotBuiltYet(); }
PENDING void Cmd_BA_Req_SeasonGift() { NotBuiltYet(); }
