/*
 * Takes the player through a stage: entering it, exploring, meeting events, moving to the next
 * floor or trying again, and leaving. Replies that start a fight bring the player's units as the
 * server sees them, in a short form with health and a complete one with items and abilities.
 * Progress in stages, labyrinth and trial tower is kept in small records that are sent on their
 * own.
 */
#pragma once

#include "net/protocol/Data.h"

// Stages: the player's progress, entering, exploring and leaving them, and the dungeons that are kept as
// progress.

enum class eStageLeaveType {
    Default,
    EnterNextStage,
    ReEntry,
    MeetRandBoss,
    ToLobby,
    ToWorld,
    BattleList,
    Option_ToWorld,
    BattleArena,
    RaidInfo,
    GuildWar,
    GuildRaid,
    DefenseDungeon
};
enum class eBattleSpeed { Normal, Fast, Fastest };

struct STAGE_DATA_S {
    U16 wIdx;
    // A stage starts at level 1, not 0.
    U8 byState, byLevel{1};
    U16 wCurProcCnt;
    U8 byBossClear;
    U16 wExp;
    U8 byLvMaxReward, byRank;
};
using STAGE_DATA = STAGE_DATA_S;

struct STAGEINFO_RES_S_TO_C : Reply {
    // Needs 16 bits: up to 300 stages fit into one reply, more than a byte can count.
    U16 wCount;
    U8 byPingpong;
    Array<STAGE_DATA_S, 300> aStage;
    COUNTED(wCount, aStage)
};
struct ADD_STAGE_RES_S_TO_C : Reply {
    U8 byType;
    STAGE_DATA_S Stage;
};

// One request for all kinds of stages. byStageType tells which kind it is, and fields such as the
// wanted index or the labyrinth floor concern only some of them.
struct ENTER_STAGE_REQ_C_TO_S : PlayerRequest {
    U16 wStageIdx;
    U8 byStageType;        // eStageType
    Text<14> szFriendName; // whose hero comes along
    U8 byFriendReward;
    Text<14> szTargetUserName;
    U16 wWantedIdx;
    I64 UnitSerial;
    U8 byLabyrinthArea, byLabyrinthFloor;
};
struct ENTER_STAGE_RES_S_TO_C : Reply {
    U16 wStageIdx;
    U8 byStageType; // eStageType
    // Counters for the limited kinds of stages, sent with the entry so that the client needn't ask
    // for them.
    U8 byWantedCnt, byRaidCnt, byTrialNCnt, byTrialHCnt, byTrialECnt, byGuildRaidCnt;
    Array<MOB_GEN_INFO_S, 6> aAllyGenInfo;
    Array<SERVER_UNIT_INFO_S, 6> aAllyInfo;
    I64 UnitSerial;
};

struct START_EXPLORE_REQ_C_TO_S : PlayerRequest {
    // Fills in the battle speed from the player's own setting.
    START_EXPLORE_REQ_C_TO_S();
    U8 byBattleSpeed; // eBattleSpeed, the player's
};
// nResult is the eExploreEvent that happened.
struct EXPLORE_EVENT_RES_S_TO_C : Reply {
    I32 nCostSp; // what is left
    U8 byProcCnt;
    // A gain of 50 that leads to 1250, with 20 experience that lead to 340, is 50, 1250, 20, 340.
    // Being 16 bits wide, no value can go beyond 65535.
    Array<U16, 4> aValue; // gain and new total, experience gained and new total
    U8 byLvUp;
    I64 RoomSerial; // hall of heroes
    Array<SERVER_UNIT_INFO_S, 6> aAllyInfo;
    Array<MOB_GEN_INFO_S, 6> aMobGenInfo;
    ARENA_RANK_DATA_S ArenaData;
};

struct LEAVE_STAGE_REQ_C_TO_S : PlayerRequest {
    U16 wStageIdx;
    U16 wLeaveType; // eStageLeaveType
    I64 RoomSerial;
};
struct LEAVE_STAGE_RES_S_TO_C : Reply {
    U16 wStageIdx;
    // Comes back from the request, so that the client knows where to go once the server has let it
    // leave.
    U16 wLeaveType; // eStageLeaveType
    I64 RoomSerial;
};

struct STAGE_LV_MAX_REWARD_REQ_C_TO_S : PlayerRequest {
    U16 wStageIdx;
};
struct STAGE_LV_MAX_REWARD_RES_S_TO_C : Reply {
    U16 wStageIdx;
    REWARD_S Reward;
};

// Names no stage or party; the reply says which party fights and gives its units afresh.
struct RETRY_ENDLESS_DUNGEON_REQ_C_TO_S : PlayerRequest {};
struct RETRY_ENDLESS_DUNGEON_RES_S_TO_C : Reply {
    U8 byPartyIdx;
    Array<MOB_GEN_INFO_S, 6> aAllyGenInfo;
    Array<SERVER_UNIT_INFO_S, 6> aAllyInfo;
};

struct RETRY_RAID_REQ_C_TO_S : PlayerRequest {};
struct RETRY_RAID_RES_S_TO_C : Reply {
    U8 byPartyIdx;
    Array<MOB_GEN_INFO_S, 6> aAllyGenInfo;
    Array<SERVER_UNIT_INFO_S, 6> aAllyInfo;
};

struct ENTER_NEXT_FLOOR_REQ_C_TO_S : PlayerRequest {
    I32 nTime;
};
struct ENTER_NEXT_FLOOR_RES_S_TO_C : Reply {
    U8 byPartyIdx;
    // Unlike the replies to a retry, this one also names the stage, because the next floor is a
    // different one.
    U16 wStageIdx;
    Array<MOB_GEN_INFO_S, 6> aAllyGenInfo;
    Array<SERVER_UNIT_INFO_S, 6> aAllyInfo;
};

struct CONTINUE_STAGE_REQ_C_TO_S : PlayerRequest {};
struct CONTINUE_STAGE_RES_S_TO_C : Reply {
    I32 nGem;
};

// Here the client reports its own progress, five numbers taken from the player; the server's
// record of the same name has the same five.
struct LABYRINTH_DUNGEON_DATA_C_TO_S : ClientRequest {
    LABYRINTH_DUNGEON_DATA_C_TO_S();
    Array<U16, 5> nDungeonClearData; // the player's
};
struct LABYRINTH_DUNGEON_DATA_S_TO_C : Reply {
    Array<U16, 5> nDungeonClearData;
};

struct TRIAL_TOWER_DATA_S {
    // How often each of the three difficulties was used, while the next three fields hold the
    // progress in them. BATTLE_REWARD_RES_S_TO_C carries the same six values after a battle.
    U8 byTrialtower_NCnt, byTrialtower_HCnt, byTrialtower_ECnt;
    U16 wTrialtower_normal, wTrialtower_hard, wTrialtower_extreme;
    I64 tTrialtower_day;
};
using TRIAL_TOWER_DATA = TRIAL_TOWER_DATA_S;

struct TRIAL_TOWER_INFO_RES_S_TO_C : Reply {
    TRIAL_TOWER_DATA_S tower;
};

// The servers know these too; this client neither sends nor reads them.

struct STAGEINFO_REQ_C_TO_S : PlayerRequest {};
struct ENTER_WANTED_REQ_C_TO_S : PlayerRequest {};
struct ENTER_WANTED_RES_S_TO_C : Reply {
    U8 byWantedIndex;
};
struct EVENTDUNGEONINFO_REQ_C_TO_S : ClientRequest {
    Array<U8, 5> aIdx;
    Array<I32, 5> stageIdx;
};
struct EVENTDUNGEONINFO_RES_S_TO_C : Reply {};
