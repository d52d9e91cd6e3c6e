#pragma once

#include "net/protocol/Arena.h"
#include "net/protocol/Data.h"
#include "player/model/CBAUserInfo.h"

// The arena, where players fight each other's parties.

namespace BattleArena {

// By the place in the ranking.
eBA_Class GetArenaClass(int nRank);
std::string_view GetArenaClassString(eBA_Class eClass);
std::string_view GetArenaClassSpriteName(eBA_Class eClass); // in the bundle UITexture_Icon_Rank

inline CBAUserInfo m_BAUserInfo; // who was looked up last in a ranking or a record

inline std::int64_t m_tCoolTime = 0; // running time at which the player can fight again, 0 for at once

inline int m_nOldMaxRanking = 0, m_nSeasonOldMaxRanking = 0; // the best ones before the last battle
inline int PartyCnt = 5;                                     // so many parties fight in the player's class
void CalcBattleArenaPartyCnt();

// Celebrates a class that the player has risen to since the last time.
void ArenaClassUp();
// For developers: as if it were one up or down.
void ArenaClassUp_Test(bool bUp);

void Show(bool bShow, bool bDestroyImmediately);
// Asks for the player's rank; the answer opens the arena.
void SendBattleArenaUserRankReq(int byRefresh);

// The server's replies
void RecvArenaRankInfoRes(const ARENA_RANK_INFO_RES_S_TO_C& recv);
void RecvIncreaseArenaScoreRes(const INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C& recv);
void RecvReceiveBattleArenaRewardRes(const RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C& recv);
void RecvBattleArenaClassUpRes(const ARENA_CLASS_UP_RES_S_TO_C& recv);
void RecvBattleArenaUserRankRes(const ARENA_USER_RANK_RES_S_TO_C& recv);
void RecvBattleArenaFindMatchUnitRes(const ARENA_FIND_MATCH_UNIT_RES_S_TO_C& recv);
void RecvBattleArenaFindMatchItemRes(const ARENA_FIND_MATCH_ITEM_RES_S_TO_C& recv);
void RecvBattleArenaCountUpdateRes(const ARENA_UPDATE_COUNT_RES_S_TO_C& recv);
void RecvBattleArenaRankListRes(const ARENA_RANK_LIST_RES_S_TO_C& recv);
void RecvBattleArenaUserInfoRes(const ARENA_USER_INFO_RES_S_TO_C& recv);
void RecvBattleArenaUserItemInfoRes(const ARENA_USER_ITEM_INFO_RES_S_TO_C& recv);
void RecvBattleArenaRecordListRes(const ARENA_BATTLE_RECORD_RES_S_TO_C& recv);
void RecvBattleArenaSeasonRankListRes(const ARENA_BATTLE_SEASON_RANK_RES_S_TO_C& recv);
void RecvBattleArenaAlramRes(const ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C& recv);
void RecvBattleArenaSeasonGiftRes(const ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C& recv);

}
