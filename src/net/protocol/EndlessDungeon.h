/*
 * Brings the player's own standing in the endless dungeon, the rankings and the reward. Records
 * are kept twice, overall and for today, each as a floor and the time for it. One ranking request
 * serves both rankings, and byRankType chooses.
 */
#pragma once

#include "net/protocol/Data.h"

// The endless dungeon: the player's records, rankings and reward.

struct ENDLESS_DUNGEON_DATA_S {
    I32 nRanking, nScore, nJoinNum;
    Text<14> szUserName;
    U8 byPercent;
    I32 nOldRanking;
    U8 byOldPercent, byRewardState;
    I32 nTotal_Record_Floor;
    I64 nTotal_Record_Time;
    I32 nToday_Record_Floor;
    I64 nToday_Record_Time, nCurPlayTime;
};
using ENDLESS_DUNGEON_DATA = ENDLESS_DUNGEON_DATA_S;

struct ENDLESS_DUNGEON_INFO_RES_S_TO_C : Reply {
    ENDLESS_DUNGEON_DATA_S EndlessDungeonData;
};

struct ENDLESS_DUNGEON_RANK_DATA_S {
    Text<14> szUserName;
    U8 byLevel;
    I32 nRanking;
    I64 nTime; // milliseconds
    I32 nFloor, nJoinNum;
    U8 byKingdom;
    U8 byArenaClass; // eBA_Class
    LEADER_UNIT_DATA_S LeaderUnitData;
};
using ENDLESS_DUNGEON_RANK_DATA = ENDLESS_DUNGEON_RANK_DATA_S;

struct ENDLESS_DUNGEON_RANK_INFO_REQ_C_TO_S : PlayerRequest {
    U8 byRankType; // eRankType
};
struct TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C : Reply {
    Array<ENDLESS_DUNGEON_RANK_DATA_S, 10> aRankData;
};
// Friends can be more than one reply holds: 55 of them come as 40 and then 15, the last with
// byEnd. The overall ranking is always ten rows and needs neither count nor end mark.
struct FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C : Reply {
    U8 byEnd;
    U16 wCnt;
    Array<ENDLESS_DUNGEON_RANK_DATA_S, 40> aRankData;
    COUNTED(wCnt, aRankData)
};

struct RECEIVE_ENDLESS_DUNGEON_REWARD_REQ_C_TO_S : PlayerRequest {};
struct RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C : Reply {
    Array<REWARD_S, 3> aGacha;
};
