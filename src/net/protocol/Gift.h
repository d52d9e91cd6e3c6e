/*
 * Describes gifts as records and the messages that list, add, send and take them. A GIFT_DATA_S is
 * known by its nSerial; a request to take one gives a Serial, and the reply repeats a Serial so
 * that it can be matched to the entry. Taking all needs no argument beyond the PlayerRequest.
 */
#pragma once

#include "net/protocol/Wire.h"

// The gift box: what waits in it, taking one or all, and sending goods to a friend.

enum class eGiftType {
    // Numbered from 0 by position, and byGiftType carries that number: Friend is 5, Mileage 28,
    // CNT 29. A new kind belongs just before CNT, or the later numbers shift for the other side.
    StoreGift,
    Attendance,
    GMTool,
    HCoin,
    Event,
    Friend,
    RaidReward,
    KingdomWarReward,
    BattleArenaFirstReward,
    BattleArenaClassUpReward,
    BattleArenaSeasonmReward,
    BattleArenaDaily,
    Dummy_ArenaDaily,
    Period,
    Package,
    Ne_Vask,
    NewAttendance,
    ComeBackAttendance,
    Subscrible,
    ConnectReward,
    Quest,
    GuildRaid,
    BattleRoom,
    PremiumPeriod,
    Vip,
    Mission,
    EventAttendance,
    PerfectClear,
    Mileage,
    CNT
};

struct GIFT_DATA_S {
    I64 nSerial;
    Text<14> szName, szSender;
    U16 wIndex; // table row of what it holds
    I32 nCount;
    I64 tDate;
    U8 byGiftType;      // eGiftType
    I32 nRewardType{2}; // eRewardType
    // Starts at -1, so an unfilled record differs from one with a time of 0.
    I64 tTimeLift{-1};
    Text<50> szTitle;
};
using GIFT_DATA = GIFT_DATA_S;

struct GIFTINFO_REQ_C_TO_S : PlayerRequest {};
struct GIFTINFO_RES_S_TO_C : Reply {
    U8 byEnd;
    U16 wCount;
    I64 tCurServerTime;
    Array<GIFT_DATA_S, 100> aGift;
    COUNTED(wCount, aGift)
};
struct ADD_GIFT_RES_S_TO_C : Reply {
    GIFT_DATA_S GiftData;
};

struct SEND_GIFT_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
    U16 wStoreIdx;
    I32 nCount;
};
struct SEND_GIFT_RES_S_TO_C : Reply {
    I64 tCurServerTime;
    // Counts the entries of data, at most 20; the request's nCount belongs to no array.
    I32 nCount;
    Array<GIFT_DATA_S, 20> data;
    COUNTED(nCount, data)
};

struct RECEIVE_GIFT_REQ_C_TO_S : PlayerRequest {
    U8 byDummy;
    I32 nNum; // the entry chosen, when there is a choice
    I64 Serial;
};
struct RECEIVE_GIFT_RES_S_TO_C : Reply {
    I64 Serial;
    U8 byDummy;
};

struct RECEIVE_ALL_GIFTS_REQ_C_TO_S : PlayerRequest {};
struct RECEIVE_ALL_GIFTS_RES_S_TO_C : Reply {
    U8 byEnd;
    U8 byWarning; // eGiftWarningMsgType
    I64 tCurServerTime;
    Array<I64, 10> aGift;
};

struct REFRESH_GIFT_REQ_C_TO_S : PlayerRequest {};
