/*
 * Gives the byte layout of what client and server exchange about raids. The first records cover
 * standing, ranking lists and rewards, and the INDUN records cover entering a room, leaving it,
 * getting ready and starting. Requests build on PlayerRequest and replies on Reply, so even a
 * message without fields of its own has a body, 37 or 4 bytes long; ReceivePacket refuses one that
 * has none. Lists come either at a fixed length or with a count that is cut to the bytes that
 * arrived.
 */
#pragma once

#include "net/protocol/Data.h"

// Raids: the player's place and rewards, and the room in which players gather for the real-time raid.

enum class eRankType { All, Friend };

struct RAID_DATA_S {
    I64 nSerial;
    // Fields on one line follow each other from left to right on the wire: nRanking at byte 8,
    // nScore at 12, nJoinNum at 16. Reordering them mixes up the values though the size stays the
    // same.
    I32 nRanking, nScore, nJoinNum;
    Text<14> szUserName;
    U8 byPercent;
    I32 nStageHp;
    U8 byStageLevel;
    I32 nOldRanking;
    U8 byOldPercent, byRewardState;
    I32 nBalista_Level, nBalista_Energy, nBlocker_Level, nBlocker_Energy;
};
using RAID_DATA = RAID_DATA_S;

struct RAID_INFO_RES_S_TO_C : Reply {
    U8 byType; // 0 raid, 1 real-time raid
    RAID_DATA_S RaidData;
    U8 byActive, Start_Daily, Start_Hour, Start_Min, End_Daily, End_Hour, End_Min;
};

struct RAID_RANK_DATA_S {
    Text<14> szUserName;
    U8 byLevel;
    I32 nRanking, nScore, nJoinNum;
    // The 255 holds for a record made here. A received one starts from zero bytes, so it reads 0
    // if the message ended earlier.
    U8 byKingdom{255};
    U8 byArenaClass; // eBA_Class
    LEADER_UNIT_DATA_S LeaderUnitData;
};
using RAID_RANK_DATA = RAID_RANK_DATA_S;

struct RAID_RANK_INFO_REQ_C_TO_S : PlayerRequest {
    U8 byRankType; // eRankType
};
struct TOTAL_RAID_RANK_INFO_RES_S_TO_C : Reply {
    U8 byRankType; // eRankType
    // No count comes with these ten, so a place the message didn't reach is all zero, with an
    // empty szUserName.
    Array<RAID_RANK_DATA_S, 10> aRankData;
};
struct FRIEND_RAID_RANK_INFO_RES_S_TO_C : Reply {
    U8 byRankType; // eRankType
    U8 byEnd;
    U16 wCnt;
    Array<RAID_RANK_DATA_S, 40> aRankData;
    // Eight bytes precede the list. wCnt is lowered to the whole entries in the rest, so a loop up
    // to it stays within the message and the 40 places.
    COUNTED(wCnt, aRankData)
};

struct RECEIVE_RAID_REWARD_REQ_C_TO_S : PlayerRequest {
    U8 byType; // 0 raid, 1 real-time raid
};
struct RECEIVE_RAID_REWARD_RES_S_TO_C : Reply {
    Array<REWARD_S, 3> aGacha;
};

struct RAID_MEMBER_DATA_S {
    U8 byMaster, byMvp;
    U8 byAI; // played by the computer
    Text<14> szName;
    U8 byLevel;
    I32 nRank;
    UNIT_DATA_S unit;
    UNIT_ITEM_DATA_S equip;
};
using RAID_MEMBER_DATA = RAID_MEMBER_DATA_S;

struct INDUN_ENTER_WAIT_REQ_C_TO_S : PlayerRequest {
    // With a constructor of its own the request can't be filled from a brace list; create it
    // first, then assign the fields.
    INDUN_ENTER_WAIT_REQ_C_TO_S();
    I32 nID_Umbrick;
    U8 byOsType; // 11 Android, 8 iPhone
    U8 byMarket;
    I32 nStageIdx;
};
struct INDUN_ENTER_WAIT_RES_S_TO_C : Reply {
    I32 nInDunIdx;
    // Five places without a count beside them, so look at a member's content before using it.
    Array<RAID_MEMBER_DATA_S, 5> aMember;
};

struct INDUN_LEAVE_DUNGEON_REQ_C_TO_S : PlayerRequest {};
struct INDUN_LEAVE_DUNGEON_RES_S_TO_C : Reply {};

struct INDUN_MASTER_INFO_RES_S_TO_C : Reply {
    Text<14> szMasterName;
};
struct INDUN_ENTER_RES_S_TO_C : Reply {};

struct INDUN_READY_COMPLETE_REQ_C_TO_S : PlayerRequest {
    I32 nInDunIdx;
};
struct INDUN_READY_COMPLETE_RES_S_TO_C : Reply {};
struct INDUN_START_BATTLE_RES_S_TO_C : Reply {};

struct INDUN_UPDATE_COUNT_REQ_C_TO_S : PlayerRequest {};
struct INDUN_UPDATE_COUNT_RES_S_TO_C : Reply {
    U8 byRealRaidCnt;
    I32 nGem;
};

// The servers know these too; this client neither sends nor reads them.

struct MASTER {
    Text<14> szName;
    U8 byLv;
    U16 wUnitIdx;
    U8 byUnitLv;
};

struct INDUN_MASTER_INFO_REQ_C_TO_S : PlayerRequest {};
struct INDUN_ENTER_REQ_C_TO_S : PlayerRequest {};
struct INDUN_START_BATTLE_REQ_C_TO_S : PlayerRequest {};
struct INDUN_END_REQ_C_TO_S : PlayerRequest {};
struct INDUN_END_RES_S_TO_C : Reply {};
