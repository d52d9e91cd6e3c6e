#pragma once

#include "net/protocol/Wire.h"

// The player's parties as the server keeps them: five of each set, six places each.

enum class eParty { Normal, EndlessDungeon, BattleArena, GuildWar, Raid, Labyrinth };
enum class ePartyPos { FrontLeft, FrontRight, BackLeft, BackMid, BackRight, Pet, CNT };

struct PARTYINFO_REQ_C_TO_S : PlayerRequest {};
struct PARTYINFO_RES_S_TO_C : Reply {
    struct Set {
        U8 byCurPartyIdx;
        Array<Array<I64, 6>, 5> aParty; // heroes, by ePartyPos
        Array<I64, 5> aLeader;
        Array<U8, 5> aFriendPos;
    };
    Array<Set, 5> aSet; // by eParty
};

struct SELECT_PARTY_REQ_C_TO_S : PlayerRequest {
    U8 byPartyType; // eParty
    U8 byCurPartyIdx;
};
struct UPDATE_PARTYLEADER_REQ_C_TO_S : PlayerRequest {
    U8 byPartyType; // eParty
    U8 byCurPartyIdx;
    Array<I64, 5> aLeader;
};

struct UPDATE_PARTYINFO_REQ_C_TO_S : PlayerRequest {
    U8 byPartyType; // eParty
    U8 byCurPartyIdx, byIdx;
    I64 LeaderSerial;
    U8 byFriend{255};     // place of the friend
    Array<I64, 6> aParty; // by ePartyPos
    I64 UnitSerial;
    U8 byUnitIdx;
};
struct UPDATE_PARTYINFO_ALL_REQ_C_TO_S : PlayerRequest {
    U8 byPartyType; // eParty
    U8 byCurPartyIdx;
    Array<Array<I64, 6>, 5> aParty; // heroes, by ePartyPos
    Array<I64, 5> aLeader;
    Array<U8, 5> aFriendPos;
};
struct UPDATE_PARTYINFO_RES_S_TO_C {
    U8 byPartyType;                 // eParty
    Array<Array<I64, 6>, 5> aParty; // heroes, by ePartyPos
};
