/*
 * Loads, writes, recommends and deletes short comments on a hero, who is named by szUnitBaseCode.
 * Each of the four requests also sends the kind of list, and each reply brings up to 30 rows, so a
 * change needs no second request to show the board again.
 */
#pragma once

#include "net/protocol/Wire.h"

// The comment board of each hero.

enum class eCharBoardLoadType { eCL_Day, eCL_Recommend, eCL_More_Recommend, eCL_More_Day };

struct CHARBOARD_DATA_S {
    Text<14> szName;
    Text<31> szContents;
    U8 byLv;
    I32 nRecommend;
    I64 tLogTime;
    U8 byLast;
};
using CHARBOARD_DATA = CHARBOARD_DATA_S;

struct CHARBOARD_INFO_REQ_C_TO_S : PlayerRequest {
    Text<10> szUnitBaseCode;
    U8 byLoadType; // eCharBoardLoadType
    I32 nRecommend;
    I64 tLogTime;
};
struct CHARBOARD_INFO_RES_S_TO_C : Reply {
    Array<CHARBOARD_DATA_S, 30> aCharBoardData;
};

struct CHARBOARD_WRITE_REQ_C_TO_S : PlayerRequest {
    Text<31> szContents;
    Text<10> szUnitBaseCode;
    U8 byLoadType; // eCharBoardLoadType
};
struct CHARBOARD_WRITE_RES_S_TO_C : Reply {
    Array<CHARBOARD_DATA_S, 30> aCharBoardData;
};

// A comment has no number of its own: writer, hero and time together point it out.
struct CHARBOARD_RECOMMEND_REQ_C_TO_S : PlayerRequest {
    Text<14> szWriter;
    Text<10> szUnitBaseCode;
    I64 tLogTime;
    U8 byLoadType; // eCharBoardLoadType
};
struct CHARBOARD_RECOMMEND_RES_S_TO_C : Reply {
    Array<CHARBOARD_DATA_S, 30> aCharBoardData;
};

// No writer is sent here, unlike when recommending.
struct CHARBOARD_DELETE_REQ_C_TO_S : PlayerRequest {
    Text<10> szUnitBaseCode;
    I64 tLogTime;
    U8 byLoadType; // eCharBoardLoadType
};
struct CHARBOARD_DELETE_RES_S_TO_C : Reply {
    Array<CHARBOARD_DATA_S, 30> aCharBoardData;
};
