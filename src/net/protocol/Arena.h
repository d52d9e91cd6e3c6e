/*
 * Holds the records with which the client asks for arena matters and the servers answer. Opponents
 * come with the units of their parties, while a party's full equipment is asked for separately, by
 * opponent or by name, and by party. Rankings come in several shapes: ten rows with a whole leader
 * unit, or fifty short rows for the current list and for past seasons. Both ends use these
 * records, so a field's type, order or array size can't change on this side alone.
 */
#pragma once

#include "net/protocol/Data.h"

// The arena: the player's place, opponents with their parties, rankings, records and rewards.

struct BATTLE_ARENA_DATA {
    I64 nSerial;
    I32 nRanking;
    U8 byArenaClass; // eBA_Class
    Text<14> szUserName;
    I32 nOldRanking;
    U8 byRewardState;
    I32 nTodayBattlecnt, nMaxRanking, nSeasonMaxRanking, nSeasonOldRanking;
    U8 bySeasonRewardState;
};

struct BATTLE_ARENA_INFO_RES_S_TO_C : Reply {
    BATTLE_ARENA_DATA ArenaData;
    I64 tLastBattle;
};

struct INCREASE_BATTLE_ARENA_SCORE_REQ_C_TO_S : PlayerRequest {
    I32 nArenaScore;
};
struct INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C : Reply {
    I32 nArenaScore;
};

struct RECEIVE_BATTLE_ARENA_REWARD_REQ_C_TO_S : PlayerRequest {};
struct RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C : Reply {
    // Room for three rewards; no field here says how many of them are in use.
    Array<REWARD_S, 3> aGacha;
};

struct ARENA_CLASS_UP_REQ_C_TO_S : PlayerRequest {};
struct ARENA_CLASS_UP_RES_S_TO_C : Reply {};

struct LEAVE_BATTLE_ARENA_QUEUE_REQ_C_TO_S : PlayerRequest {};

struct ARENA_USER_RANK_REQ_C_TO_S : PlayerRequest {
    U8 byRefresh; // 1: a paid refresh
};
struct ARENA_USER_RANK_RES_S_TO_C : Reply {
    I32 nRank, nMaxRank;
    U8 byClass; // eBA_Class
};

struct ARENA_FIND_MATCH_UNIT_REQ_C_TO_S : PlayerRequest {};
// One reply carries one opponent, so a list arrives as a series of replies, and byState tells
// where it begins and ends.
struct ARENA_FIND_MATCH_UNIT_RES_S_TO_C : Reply {
    U8 byState; // 0 first of a list, 4 last
    I32 nRank;
    Text<14> szName;
    // Real classes run from 1 to 22, so CNT, which is 23, marks a class that nobody has filled in;
    // 0 is no class either.
    U8 byClass{eBA_Class::CNT}; // eBA_Class
    U16 wUserLv;
    Array<U8, 5> byLeaderIdx;
    // Party first, then place: aParty_Unit[2][5] is the last unit of the third party. byLeaderIdx
    // has one entry for each of the same five parties.
    Array<Array<UNIT_DATA_S, 6>, 5> aParty_Unit;
};

// The units of an opponent name their items only by serial and table row. Options and cards come
// through this request, one party at a time.
struct ARENA_FIND_MATCH_ITEM_REQ_C_TO_S : PlayerRequest {
    U8 byEnemyIdx, byPartyIdx;
};
struct ARENA_FIND_MATCH_ITEM_RES_S_TO_C : Reply {
    Text<14> szName;
    U8 byEnemyIdx, byPartyIdx;
    // Each of the six entries holds 4 items and 8 cards, so one party makes 24 items and 48 cards.
    Array<UNIT_ITEM_DATA_S, 6> aEquip;
    Array<ITEM_DATA_S, 5> aSoulStone;
};

struct ARENA_UPDATE_COUNT_REQ_C_TO_S : PlayerRequest {
    U8 byType; // 0 cool-down, 1 count, 2 refresh or fight
};
struct ARENA_UPDATE_COUNT_RES_S_TO_C : Reply {
    U8 byType; // 0 cool-down, 1 count, 2 refresh or fight
    I32 nRemainCnt;
    I64 lLastBattleArena;
    I32 nInitRemainCnt, nInitCooltimeCnt, nGem, nArenaTodayCnt;
    // Sent along with the time of the last battle, so that a cool-down can be reckoned on the
    // server's clock instead of the device's.
    I64 lCurrServerTime;
};

struct ARENA_RANK_INFO_RES_S_TO_C : Reply {
    Array<ARENA_RANK_DATA_S, 10> aRankData;
    U8 byKingdom; // eKingdom
};

// The short form of a ranking row: table row and level of a single unit, without the serials and
// equipment that ARENA_RANK_DATA_S has.
struct BATTLE_ARENA_RANK_LIST_DATA {
    Text<14> szUserName;
    I32 nLv, nRank, nUnitIdx, nUnitLv;
};

struct ARENA_RANK_LIST_REQ_C_TO_S : PlayerRequest {};
struct ARENA_RANK_LIST_RES_S_TO_C : Reply {
    Array<BATTLE_ARENA_RANK_LIST_DATA, 50> aRankData;
};

struct ARENA_USER_INFO_REQ_C_TO_S : PlayerRequest {
    Text<14> szUserName;
};
struct ARENA_USER_INFO_RES_S_TO_C : Reply {
    Text<14> szUserName;
    Text<31> szComment;
    I32 nRank;
    U8 byLevel;
    I32 nExp;
    Array<U8, 5> byLeaderSlot;
    Array<Array<UNIT_DATA_S, 6>, 5> aParty_Unit;
    UNIT_DATA_S LeaderUnitData;
    // Equipment of the leader only; for the other units there is ARENA_USER_ITEM_INFO_REQ_C_TO_S.
    UNIT_ITEM_DATA_S LeaderUnitItemData;
    Text<16> szGuildName;
};

struct ARENA_USER_ITEM_INFO_REQ_C_TO_S : PlayerRequest {
    Text<14> szUserName;
    // One of the five parties in aParty_Unit, so 0 to 4.
    U8 byPartyIdx;
};
struct ARENA_USER_ITEM_INFO_RES_S_TO_C : Reply {
    Text<14> szUserName;
    U8 byPartyIdx;
    Array<UNIT_ITEM_DATA_S, 6> aUnitItemData;
    Array<ITEM_DATA_S, 5> aSoulStone;
};

struct BATTLE_ARENA_RECORD_LIST_DATA {
    Text<14> szUserName, szTargetName;
    U16 wLv; // of the opponent, like the rest
    I32 nRank;
    U16 wUnitIdx, wUnitLv;
    I64 tBattleTime;
    U8 byResut;
};

struct ARENA_BATTLE_RECORD_REQ_C_TO_S : PlayerRequest {};
struct ARENA_BATTLE_RECORD_RES_S_TO_C : Reply {
    Array<BATTLE_ARENA_RECORD_LIST_DATA, 20> aRecordData;
};
struct ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C : Reply {
    I64 tLastTime;
};

struct BATTLE_ARENA_SEASON_RANK_LIST_DATA_S {
    // Each row names its own season, so one list can span several.
    I32 nSeason, nLv, nUnitIdx, nUnitLv;
    Text<14> szUserName;
};
using BATTLE_ARENA_SEASON_RANK_LIST_DATA = BATTLE_ARENA_SEASON_RANK_LIST_DATA_S;

struct ARENA_BATTLE_SEASON_RANK_REQ_C_TO_S : PlayerRequest {};
struct ARENA_BATTLE_SEASON_RANK_RES_S_TO_C : Reply {
    Array<BATTLE_ARENA_SEASON_RANK_LIST_DATA_S, 50> aSeasonRankData;
};

struct ARENA_BATTLE_SEASON_GIFT_REQ_C_TO_S : PlayerRequest {};
struct ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C : Reply {};

// The servers know these too; this client neither sends nor reads them.

struct ARENA_RANK_INFO_REQ_C_TO_S : PlayerRequest {
    U8 byKingdom; // eKingdom
};
struct ENTER_BATTLE_ARENA_QUEUE_RES_S_TO_C : Reply {};
struct BATTLE_ARENA_MATCH_DATA {
    Text<14> szName;
    U16 wLv;
    I32 nRank;
    Array<I64, 6> unit_serial;
    U8 byPartyIdx;
    Array<UNIT_DATA_S, 6> aUnitData;
    Array<UNIT_ITEM_DATA_S, 6> aUnitEquip;
    U8 byLeaderSlotIdx;
};
