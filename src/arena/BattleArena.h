#pragma once

#include "core/Def.h"
#include "net/protocol/Arena.h"
#include "net/protocol/Data.h"
#include "player/model/CBAUserInfo.h"

// The arena, where players fight each other's parties.

namespace BattleArena {

// By the place in the ranking.
eBA_Class GetArenaClass(int nRank);
std::string_view GetArenaClassString(eBA_Class eClass);
std::string_view GetArenaClassSpriteName(eBA_Class eClass); // in the bundle UITexture_Icon_Rank

// The player's way into it: he is told his rank, gets opponents, looks at one and fights him. Nobody is
// chosen on entering.
void Init();
void Show(bool bShow);
// Asks for the player's rank; the answer brings the opponents and opens the arena. With byRefresh 1 they are
// other ones, for gold, and the player is asked before.
void SendBattleArenaUserRankReq(int byRefresh);

inline List<Shared<CBAUserInfo>> m_aEnemy; // the opponents, five at most, as the server lists them
inline int m_nEIdx = 0;                    // who is in the preview
inline Shared<CBAUserInfo> m_Enemy;        // whom the player wants to fight; none for nobody

// The rankings and the player's battles, since their window was opened last.
inline List<BATTLE_ARENA_RANK_LIST_DATA> m_aRankData;
inline List<BATTLE_ARENA_SEASON_RANK_LIST_DATA> m_aSeasonRankData; // winners, the latest season first
inline List<BATTLE_ARENA_RECORD_LIST_DATA> m_aRecordData;
inline CBAUserInfo m_BAUserInfo; // who was looked up last in one of them

// The fights, of which the server counts how many are left. Whether the player has to wait, has no fight left
// today, or (CNT) can't fight for either reason.
enum class eInitType { Cooltime, Remain, ServerTime, CNT };
bool Check_InitBtn(eInitType type);
inline std::int64_t m_tCoolTime = 0; // running time at which the player can fight again, 0 for at once

inline constexpr int Fights = Def::BATTLE_ARENA_REMAIN_CNT;       // that everybody has a day
inline constexpr int InitPrice = Def::BATTLE_ARENA_INIT_COST_GEM; // gems, for either of them
inline constexpr int RefreshPrice = 1000;                         // gold

// Ends the cool-down (0) or brings back the day's fights (1), for gems and after a question. 2 only asks how
// many are left, and fights the opponent if there is one.
void SendBattleArenaCountUpdateReq(int nType, int nEnemyIdx);

inline int m_nOldMaxRanking = 0, m_nSeasonOldMaxRanking = 0; // the best ones before the last battle
inline int PartyCnt = 5;                                     // so many parties fight in the player's class
void CalcBattleArenaPartyCnt();
int CalcBattleArenaPartyCnt(int nRanking); // in that of a rank; changes nothing

// Celebrates a class that the player has risen to since the last time.
void ArenaClassUp();
// For developers: as if it were one up or down.
void ArenaClassUp_Test(bool bUp);

// The server's replies
void RecvArenaRankInfoRes(const ARENA_RANK_INFO_RES_S_TO_C& recv);
void RecvIncreaseArenaScoreRes(const INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C& recv);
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
