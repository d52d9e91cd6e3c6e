/*
 * Carries the state of the kingdom war in three views: the player's own standing, a ranking of
 * ten, and the seven areas. The ranking and area lists are asked for by a request each, and the
 * structs only hold data.
 */
#pragma once

#include "net/protocol/Data.h"

// The war of the two kingdoms: its areas, the player's part in it, ranking and reward.

enum class eKingdomWarAreaType { Type1, Type2 };
// Sent as a number in byState: 0 Deactive, 1 Active, 2 Occupation. Reordering these changes what a
// received byte means.
enum class eKingdomWarAreaStateType { Deactive, Active, Occupation };

struct KINGDOM_WAR_DATA_S {
    I64 nSerial;
    I32 nRanking, nScore, nJoinNum;
    Text<14> szUserName;
};
using KINGDOM_WAR_DATA = KINGDOM_WAR_DATA_S;

struct KINGDOM_WAR_INFO_RES_S_TO_C : Reply {
    KINGDOM_WAR_DATA_S KingdomWarData;
};

struct KINGDOM_WAR_RANK_DATA_S {
    Text<14> szUserName;
    U8 byLevel;
    I32 nRanking, nScore, nJoinNum;
    U8 byArenaClass; // eBA_Class
    LEADER_UNIT_DATA_S LeaderUnitData;
};
using KINGDOM_WAR_RANK_DATA = KINGDOM_WAR_RANK_DATA_S;

struct KINGDOM_WAR_RANK_INFO_REQ_C_TO_S : PlayerRequest {
    U8 byRankType; // eRankType
};
struct KINGDOM_WAR_RANK_INFO_RES_S_TO_C : Reply {
    Array<KINGDOM_WAR_RANK_DATA_S, 10> aRankData;
    // Names the ranking again, so the reply can be sorted in without remembering the request.
    U8 byRankType; // eRankType
};

struct KINGDOM_WAR_AREA_DATA_S {
    U8 byAreaIndex;
    U8 byType;  // eKingdomWarAreaType
    U8 byState; // eKingdomWarAreaStateType
    I32 nVelmoraScore, nOstmarScore, nGuardianHP;
    U8 byGuardianActive;
};
using KINGDOM_WAR_AREA_DATA = KINGDOM_WAR_AREA_DATA_S;

struct KINGDOM_WAR_AREA_INFO_REQ_C_TO_S : PlayerRequest {};
struct KINGDOM_WAR_AREA_INFO_RES_S_TO_C : Reply {
    Array<KINGDOM_WAR_AREA_DATA_S, 7> aAreaData;
};

struct RECEIVE_KINGDOM_WAR_REWARD_REQ_C_TO_S : PlayerRequest {};
// Adds no field to Reply, so only the base tells how the request went.
struct RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C : Reply {};
