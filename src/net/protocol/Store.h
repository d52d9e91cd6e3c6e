/*
 * Gives the byte layout for purchases, draws, subscriptions, the refreshing tabs and video
 * adverts. Purchases and draws report what was paid as a byCostType with its nCostValue, next to
 * the rewards. Tabs and periods are plain array positions: five places by eRefreshStore and 18 by
 * eStorePeriod, so enum order and array length have to change together, and in step with the
 * servers.
 */
#pragma once

#include "net/protocol/Data.h"

// The store: buying, draws, subscriptions, the tabs that refresh by themselves, video adverts.

enum class eStorePeriod {
    // The position is the index into aPeriodTime: Period is 0, HeroFirst 9, Change 17. Awake2 is
    // 15 and not 14, as Event stands between it and Awake1. An entry put in the middle would shift
    // the meaning of those after it.
    Period,
    First,
    LevelUp,
    PowerUp,
    Happiness,
    Substance,
    Month,
    PremiumPeriod,
    UpdatePack,
    HeroFirst,
    HeroSecond,
    HeroThird,
    NewComer,
    Awake1,
    Event,
    Awake2,
    Awake3,
    Change
};

struct USE_STORE_REQ_C_TO_S : PlayerRequest {
    U16 wStoreIdx;
    I32 nTimeType;
    I32 nRefreshStoreTabIdx; // eRefreshStore
    I32 nRefreshStoreItemIdx;
};
struct USE_STORE_RES_S_TO_C : Reply {
    REWARD_S reward;
    U8 byCostType; // eMoneyType
    I32 nCostValue;
    Array<I64, 18> aPeriodTime; // by eStorePeriod
    I32 nGachaType;
};
struct USE_STORE_GACHA_RES_S_TO_C : Reply {
    U8 byCostType; // eMoneyType
    I32 nCostValue, nMileage;
    REWARD_S Gacha;
    // Measure the time since a free draw against tCurServerTime of the same reply; the device's
    // clock may differ.
    I64 tLastStoreFreeUnit, tLastStoreFreeItem, tLastStoreFreeCard, tCurServerTime;
};
struct USE_STORE_GACHA_11_RES_S_TO_C : Reply {
    U8 byCostType; // eMoneyType
    I32 nCostValue, nMileage;
    // Exactly eleven places and no count. Unlike the single draw, this reply brings no free-draw
    // times.
    Array<REWARD_S, 11> aGacha;
};

struct PERIODGOODSINFO_RES_S_TO_C : Reply {
    Array<I64, 18> aPeriodTime; // by eStorePeriod
};

struct CHECK_SUBSCRIBE_REQ_C_TO_S : PlayerRequest {};
struct CHECK_SUBSCRIBE_RES_S_TO_C : Reply {
    U8 byFirstProduct, bySecendProduct, byThirdProduct, byFourthProduct, byFifthProduct;
};

// Packed to 8 + 4 + 8 = 20 bytes, so five of them take 100 and the tab at index 2 starts 40 bytes
// into the array.
struct REFRESH_STORE_S {
    I64 info;
    I32 nIdx;
    I64 tTime;
};
using REFRESH_STORE = REFRESH_STORE_S;

struct REFRESH_STORE_INFO_S {
    Array<REFRESH_STORE_S, 5> refreshInfo; // by eRefreshStore
    Array<U8, 5> byRefreshCnt;
};
using REFRESH_STORE_INFO = REFRESH_STORE_INFO_S;

struct REFRESH_STORE_INFO_RES_S_TO_C : Reply {
    REFRESH_STORE_INFO_S refreshStore;
};

struct REFRESH_STORE_GACHA_REQ_C_TO_S : PlayerRequest {
    Array<I32, 5> aIdx;
};
struct REFRESH_STORE_GACHA_RES_S_TO_C : Reply {
    Array<REFRESH_STORE_S, 5> refreshStore;
    Array<I32, 5> aRefresh; // 0 or not 0, by eRefreshStore
};

struct REFRESH_STORE_BUY_RES_S_TO_C : Reply {
    // Says which tab refreshStore belongs to. It comes from the network as a full 32-bit number,
    // so check that it is 0 to 4 before using it as an index.
    I32 nStoreIdx; // eRefreshStore
    REFRESH_STORE_S refreshStore;
};

struct REFRESH_STORE_RENEWAL_REQ_C_TO_S : PlayerRequest {
    I32 nStoreIdx; // eRefreshStore
};
struct REFRESH_STORE_RENEWAL_RES_S_TO_C : Reply {
    I32 nStoreIdx; // eRefreshStore
    REFRESH_STORE_S refreshStore;
    I32 nGem;
    U8 byRefreshCnt;
};

struct USE_ADVERTISE_RES_S_TO_C : Reply {
    // Advert 1 stands at index 0, advert 5 at index 4.
    Array<I64, 5> tLastClickAd; // adverts 1 to 5
    I64 tCurServerTime;
};

// The servers know these too; this client neither sends nor reads them.

struct PERIODGOODSINFO_REQ_C_TO_S : PlayerRequest {};
struct REFRESH_STORE_INFO_REQ_C_TO_S : PlayerRequest {};
