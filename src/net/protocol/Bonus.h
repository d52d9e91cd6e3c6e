#pragma once

#include "net/protocol/Wire.h"

// What the player gets for coming back: attendance, gold tree, connect reward, VIP, mileage, area gifts,
// coupons.

struct ATTENDANCE_DATA_S {
    U8 byAttendanceState, byAttendanceWeekState, byAttendanceMonthState, byAttendanceCnt;
    U8 byNewAttendanceCnt, byComeBackAttendanceCnt, byEventAttendanceCnt;
    I64 tLastAttendance;
};
using ATTENDANCE_DATA = ATTENDANCE_DATA_S;

struct ATTENDANCE_INFO_RES_S_TO_C : Reply {
    ATTENDANCE_DATA_S attendance;
};

struct GOLDTREE_TAKE_REQ_C_TO_S : PlayerRequest {};
struct GOLDTREE_TAKE_RES_S_TO_C : Reply {
    I32 nMoney; // taken
    I32 nTotalMoney;
    I64 tCurServerTime, tLastGoldTree;
};

struct CONNECTREWARD_TAKE_REQ_C_TO_S : PlayerRequest {};
struct CONNECTREWARD_TAKE_RES_S_TO_C : Reply {
    I32 nCoinnectRewardCnt;
    I64 tCurServerTime, tLastConnectRewardTime;
    U8 byRewardType;
    I32 nRewardCnt;
    Text<10> szRewardCode;
};

struct VIP_UPDATE_RES_S_TO_C : Reply {
    I32 nVipGrade;
    F32 fVipExp;
    I64 dVipGift; // a bit for each gift taken
    U8 byHeroSummonCnt, byBattleArenaCnt, byRaidCnt, byGuildRaidCnt, byWantedCnt, byTrialNCnt;
    U8 byTrialHCnt, byTrialECnt;
    I64 lLastBattleArena, tHeroStoneCoolTime;
    Array<I64, 5> tRefreshStoreTime; // by eRefreshStore
};

struct VIP_REWARD_REQ_C_TO_S : PlayerRequest {
    I32 nIdx;
};
struct VIP_REWARD_RES_S_TO_C : Reply {};

struct USER_QUADRUPLE_RES_S_TO_C : Reply {
    U8 byCostType;  // eMoneyType
    I32 nCostValue; // what is left of it
    I64 time;       // end of the fourfold speed
};

struct AREA_GIFT_REQ_C_TO_S : PlayerRequest {
    AREA_GIFT_REQ_C_TO_S();
    I32 areaIdnx; // the player's area
};
struct AREA_GIFT_RES_S_TO_C : Reply {};

struct MILEAGE_GIFT_REQ_C_TO_S : PlayerRequest {};
struct MILEAGE_GIFT_RES_S_TO_C : Reply {};

struct COUPON_REQ_C_TO_S : ClientRequest {
    Text<14> szSerial;
};
struct COUPON_RES_S_TO_C : Reply {};

// The servers know these too; this client neither sends nor reads them.

struct USER_QUADRUPLE_REQ_C_TO_S : PlayerRequest {};
struct VIP_UPDATE_REQ_C_TO_S : PlayerRequest {};
