/*
 * Reports how a battle ended and brings back what it earned. One large reply covers many kinds of
 * battle, so it holds rewards next to the counters of arena, raids, towers and event dungeons. Two
 * small requests take the player's own settings in their constructors.
 */
#pragma once

#include "net/protocol/Data.h"

// The outcome of a battle, what the player gets for it, and the advice after a defeat.

struct BATTLE_REWARD_REQ_C_TO_S : PlayerRequest {
    // 255 is neither won nor lost, so a result that was never set can't pass for a defeat.
    U8 byWin{255}, byAllySurviveCnt, byMobKillCnt, byPerfectClear, byGiveUpEndless;
    I32 nAccuDamageInStage;
    I64 nPlaytime;
};
// Sends the state of the six monsters as well, since a battle room is shared by several players.
struct BATTLE_ROOM_REWARD_REQ_C_TO_S : PlayerRequest {
    U8 byWin{255};
    Array<MOB_GEN_INFO_S, 6> aMobGenInfo;
    I32 nAccumDmg;
};
struct BATTLE_REWARD_RES_S_TO_C {
    U8 byWin;
    // Declared here because this record isn't a Reply; code that handles any Reply can't take it.
    I32 nResult;
    I32 nRewardMoney, nRewardExp;
    Array<I32, 6> aRewardUnitExp;
    I32 nRewardHcoin, nRewardGp, nRewardKWScore;
    U8 byLvUp;
    U8 byStageState;
    U16 wStageExp;
    U8 byStageLevel, byStageRank, byStageClearRank;
    U8 byLobbyEvent;
    I32 nUserSpMax, nUserSp, nUserApMax, nUserAp;
    U8 byUserFriendMax;
    I32 nBattleArenaRank, nBattleArenaMaxRank, nBattleArenaSeasonMaxRank;
    U8 byBattleArenaClass; // eBA_Class
    U8 byWinNeedSetCnt, byCurSet, byAllyWinSetCnt, byEnemyWinSetCnt;
    U8 byAllyPartyIdx, byEnemyPartyIdx;
    U8 byRaidCnt, byRealRaidCnt, byTrialNCnt, byTrialHCnt, byTrialECnt;
    U16 wTrialtower_normal, wTrialtower_hard, wTrialtower_extreme;
    Array<U8, 5> byEventDungeon;
    Array<REWARD_S, 6> aReward;
    ITEM_S_S QuickBattleTicket; // what is left of it
    I32 nDefenseClear;
};

struct QUICKBATTLE_REQ_C_TO_S : PlayerRequest {
    U16 wStageIdx;
    I32 nTicketCost;
};

struct BATTLE_SPEED_INFO_C_TO_S : PlayerRequest {
    BATTLE_SPEED_INFO_C_TO_S();
    U8 byBattleSpeed; // eBattleSpeed, the player's
};

struct DEFEATGUIDE_REQ_C_TO_S : PlayerRequest {
    DEFEATGUIDE_REQ_C_TO_S();
    U8 byFirstDefeat; // the player's
    I32 nDefeatType;  // eDefeat
};
struct DEFEATGUIDE_RES_S_TO_C : Reply {
    Array<REWARD_S, 3> aGacha;
};
