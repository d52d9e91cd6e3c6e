/*
 * Covers the path from a hero stone to the reward: summoning a boss, listing and entering rooms,
 * following what others do there, and collecting. A room is known by its RoomSerial, which the
 * requests for entering, details and rewards send back. Lists tie their array to a count through
 * COUNTED, so count and array have to be filled together. The hero stone has its own level,
 * experience and cool-down, with separate requests to reset count, cool-down and level.
 */
#pragma once

#include "net/protocol/Data.h"

// The hall of heroes: bosses summoned with hero stones, and the battle rooms in which several players fight
// them.

enum class eBRState { Battle, Win, Lose, Fail };
enum class eBRMsg { EnterFriend, LeaveFriend, EnterOther, CNT };

struct BATTLE_ROOM_DATA_S {
    I64 RoomSerial, tCreate;
    Text<14> szCreater;
    U16 wStageIdx, wItemIdx, wBaseLv;
    U8 byState; // eBRState
    U8 byServerIdx;
    Text<14> szMvp;
};
using BATTLE_ROOM_DATA = BATTLE_ROOM_DATA_S;

// One player's share in a room: the unit shown for him, his number of battles and the damage he
// has added up.
struct BATTLE_RECORD_INFO_S {
    I64 RoomSerial;
    Text<14> szName;
    U8 byLv;
    U16 wUnitIdx;
    U8 byUnitLv;
    U16 wBattleCnt;
    I32 nAccumDmg;
};
using BATTLE_RECORD_INFO = BATTLE_RECORD_INFO_S;

struct BATTLE_ROOM_REQ_C_TO_S : PlayerRequest {
    U8 byType;
};
struct BATTLE_ROOM_RES_S_TO_C : Reply {
    U16 wCount;
    // byEnd marks the last part of a longer list. With 15 places in each reply, 40 rooms take
    // three: 15, 15 and 10.
    U8 byEnd, byType;
    Array<BATTLE_ROOM_DATA_S, 15> aBattleRecord;
    COUNTED(wCount, aBattleRecord)
};

struct BATTLE_TICKET_DATA {
    I64 RoomSerial;
    Text<14> szName, szCreaterName;
    I64 tCreate;
};

struct BATTLE_ROOM_TICKET_INFO_RES_S_TO_C : Reply {
    U16 wCount;
    // Has no end mark like the room list, so a single reply has room for all it can tell: 200
    // tickets.
    Array<BATTLE_TICKET_DATA, 200> aBattleRecord;
    COUNTED(wCount, aBattleRecord)
};

struct CREATE_BATTLE_ROOM_RES_S_TO_C : Reply {
    U8 byCnt;
    BATTLE_ROOM_DATA_S RoomData;
    Array<BATTLE_RECORD_INFO_S, 41> aBattleRecord;
    COUNTED(byCnt, aBattleRecord)
};

struct ENTER_BATTLE_ROOM_REQ_C_TO_S : PlayerRequest {
    I64 RoomSerial;
};
struct ENTER_BATTLE_ROOM_RES_S_TO_C : Reply {
    I64 Serial;
    U16 wStageIdx;
    U8 byMobIdx;
    U16 wCurrStepCnt;
    U8 byStageLv;
    // The player's units come twice: level and health here, and the complete units with items and
    // abilities in aAllyInfo. Monsters have only the short form.
    Array<MOB_GEN_INFO_S, 6> aAllyGenInfo;
    Array<SERVER_UNIT_INFO_S, 6> aAllyInfo;
    Array<MOB_GEN_INFO_S, 6> aMobGenInfo;
    U8 byOwner;
};

struct BRMSG_DATA {
    Text<14> szName;
    U16 wUnitIdx;
    U8 byType; // eBRMsg
    I32 nDmg;
};

struct BATTLE_ROOM_MSG_RES_S_TO_C : Reply {
    BRMSG_DATA data;
};

struct BATTLE_ROOM_UPDATE_RES_S_TO_C : Reply {
    // Travels as a number in byType: 0 Add, 1 Update, 2 Update_State_Reward_Count. The order must
    // stay.
    enum class eType { Add, Update, Update_State_Reward_Count };
    U8 byOwner;
    U8 byType; // eType
    BATTLE_ROOM_DATA_S RoomData;
    U8 byReward, byAdditionalReward;
};

struct BATTLE_ROOM_INFO_REQ_C_TO_S : PlayerRequest {
    I64 RoomSerial;
    Text<14> szOwnerName;
};
struct BATTLE_ROOM_INFO_RES_S_TO_C : Reply {
    U8 byCnt;
    // These five arrays belong together: the same index in each is the same monster. They hold
    // what MOB_GEN_INFO_S holds, split by field.
    Array<U8, 6> aLv; // the room's six monsters
    Array<U8, 6> aLeader;
    Array<I32, 6> aHp, aHp_Max;
    Array<U16, 6> aIdx;
    BATTLE_ROOM_DATA_S BRData;
    Array<BATTLE_RECORD_INFO_S, 41> aBRInfo;
    COUNTED(byCnt, aBRInfo)
};

struct BATTLE_RECORD_REWARD_REQ_C_TO_S : PlayerRequest {
    U8 byAdditionalReward;
    I64 RoomSerial;
};
struct BATTLE_RECORD_REWARD_RES_S_TO_C : Reply {
    I64 RoomSerial;
    U8 byReward, byAdditionalReward;
    Array<REWARD_S, 6> aReward;
};

struct BATTLE_RECORD_ALL_REWARD_RES_S_TO_C : Reply {
    I64 RoomSerial;
    Array<REWARD_S, 6> aReward;
};

struct HERO_STONE_DATA_S {
    U16 wHeroStoneLevel, wHeroStoneExp, wHeroStoneRemainingvalue;
    U8 byHeroStoneRewardCount;
    I64 tHeroStoneCoolTime;
};
using HERO_STONE_DATA = HERO_STONE_DATA_S;

struct HERO_STONE_INFO_RES_S_TO_C : Reply {
    HERO_STONE_DATA_S heroStone;
};
// Not a Reply, and without the reward count of HERO_STONE_DATA_S. The server's time comes along so
// that the cool-down can be measured against it.
struct USER_HERO_SUMMON_UPDATE_RES_S_TO_C {
    U16 wHeroStoneLevel, wHeroStoneExp, wHeroStoneRemainingvalue;
    I64 tHeroStoneCoolTime, tCurServerTime;
};

struct SUMMON_HERO_REQ_C_TO_S : PlayerRequest {
    I64 HeroStoneSerial;
};
struct SUMMON_HERO_RES_S_TO_C : Reply {
    ITEM_S_S HeroStone; // what is left of it
};

struct RESET_SUMMON_COUNT_REQ_C_TO_S : PlayerRequest {};
struct RESET_SUMMON_COUNT_RES_S_TO_C : Reply {};

struct RESET_SUMMON_COOL_DOWN_REQ_C_TO_S : PlayerRequest {
    I64 HeroStoneSerial;
};
struct RESET_SUMMON_COOL_DOWN_RES_S_TO_C : Reply {};

struct RESET_SUMMON_LEVEL_REQ_C_TO_S : PlayerRequest {};
struct RESET_SUMMON_LEVEL_RES_S_TO_C : Reply {};

struct SHOW_SUMMON_REWARD_REQ_C_TO_S : PlayerRequest {
    U8 byRefresh;
};
struct SHOW_SUMMON_REWARD_RES_S_TO_C : Reply {
    // The three heroes to choose from, as table rows.
    Array<I32, 3> nRewardUnitIndex; // hero table
    U8 byHeroStoneRewardCount, byRefresh;
};

struct RECEIVE_SUMMON_REWARD_REQ_C_TO_S : PlayerRequest {
    // The place among the three heroes shown, not the table row, so it makes sense only after
    // SHOW_SUMMON_REWARD_RES_S_TO_C.
    U8 bySelectHeroIndex; // one of the three
};
struct RECEIVE_SUMMON_REWARD_RES_S_TO_C : Reply {
    REWARD_S Gacha;
};

// The servers know these too; this client neither sends nor reads them.

struct BATTLE_ROOM_TICKET_INFO_REQ_C_TO_S : PlayerRequest {};
struct BATTLE_RECORD_ALL_REWARD_REQ_C_TO_S : PlayerRequest {};
