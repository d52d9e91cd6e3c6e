/*
 * Lays out the messages about friends as plain structs with no logic: what a client asks derives
 * from PlayerRequest, what comes back from Reply. A friend is addressed by szFriendName, as
 * FRIEND_DATA_S has no serial. The list, find and invite replies bring a whole record, while
 * accept, reject and delete bring just the name, so the receiver has to look up its own entry by
 * it.
 */
#pragma once

#include "net/protocol/Data.h"

// Friends: finding, inviting, answering and deleting them, and the players that may join an exploration.

enum class FRIEND_FLAG { NORMAL, REQUEST_WAIT, ACCEPT_WAIT };

struct FRIEND_DATA_S {
    Text<14> szFriendName;
    U8 byLevel;
    I64 tLastLogin;
    // One byte holding the enum's number: 0 NORMAL, 1 REQUEST_WAIT, 2 ACCEPT_WAIT. The enum is
    // scoped, so comparing needs a cast.
    U8 byFlag; // FRIEND_FLAG
    I64 tHCoin, tExplore;
    UNIT_DATA_S leaderUnitData;
};
using FRIEND_DATA = FRIEND_DATA_S;

struct FRIENDINFO_REQ_C_TO_S : PlayerRequest {};
struct FRIENDINFO_RES_S_TO_C : Reply {
    U8 byEnd;
    U16 wCnt;
    Array<FRIEND_DATA_S, 40> aFriendData;
    // Ties wCnt to the array, which has 40 places; the count must not exceed that.
    COUNTED(wCnt, aFriendData)
};

struct FIND_FRIEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
struct FIND_FRIEND_RES_S_TO_C : Reply {
    FRIEND_DATA_S data;
};

struct INVITE_FRIEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
struct INVITE_FRIEND_RES_S_TO_C : Reply {
    FRIEND_DATA_S data;
};

struct ACCEPT_FRIEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
struct ACCEPT_FRIEND_RES_S_TO_C : Reply {
    Text<14> szFriendName;
};

struct REJECT_FRIEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
struct REJECT_FRIEND_RES_S_TO_C : Reply {
    Text<14> szFriendName;
};

struct DELETE_FRIEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
struct DELETE_FRIEND_RES_S_TO_C : Reply {
    Text<14> szFriendName;
};

struct HCOIN_TO_FRIEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
struct HCOIN_TO_FRIEND_RES_S_TO_C : Reply {
    Text<14> szFriendName;
    I64 date;
};

struct EXPLORE_WITH_FRIEND_RES_S_TO_C : Reply {
    Text<14> szFriendName;
    I64 date;
};

struct EXPLORER_INFO_REQ_C_TO_S : PlayerRequest {
    U16 wStageIdx;
};
struct EXPLORER_INFO_RES_S_TO_C : Reply {
    // Explorers come as arena rank records, so they lack the flag and login time of FRIEND_DATA_S,
    // and no count goes with them.
    Array<ARENA_RANK_DATA_S, 2> aExplorerData;
};

struct FIND_EXPLORER_REQ_C_TO_S : PlayerRequest {};
struct FIND_EXPLORER_RES_S_TO_C : Reply {
    Array<ARENA_RANK_DATA_S, 10> aExplorerData;
};

struct FRIEND_ITEM_SET_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
};
