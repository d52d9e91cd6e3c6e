/*
 * Gives the byte layout of a bounty target and of the messages about the player's hunts, their
 * reset and an arrest.
 */
#pragma once

#include "net/protocol/Data.h"

// Bounties: the players that can be hunted, and how often.

struct WANTED_DATA {
    I64 nSerial;
    Text<14> szUserName;
    U8 byLevel;
    UNIT_DATA_S LeaderUnitData;
    I32 Ranking, Score, Join_Num;
    U8 byClass;
    Array<I64, 6> aPartyMember;
    U8 byArrestCount;
};

struct WANTEDINFO_REQ_C_TO_S : PlayerRequest {};
struct WANTEDINFO_RES_S_TO_C : Reply {
    I64 tTime;
};

struct WANTED_COUNT_RESET_REQ_C_TO_S : PlayerRequest {};
struct WANTED_COUNT_RESET_RES_S_TO_C : Reply {
    // The same two counters as in USER_DATA_S, in the same widths.
    U8 byWantedCnt, byWantedResetCnt;
    I32 nGem;
};

// Has no result in front: the name starts at byte 0.
struct WANTED_ARRESTED_RES_S_TO_C {
    Text<14> szUserName;
};
