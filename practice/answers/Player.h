#pragma once

#include "data/tables/Rewards.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "practice/Account.h"

// The player's own record: level, currencies, counters, choices. Most answers read it, and many change it.

struct PlayerRecord {
    USER_DATA_S data;
    OPTION_INFO_S option{U8(1), U8(1), U8(1), U8(1), U8(1), U8(1), U8(1)};
    List<Text<14>> usedCoupons;

    // Since when the next point of each kind grows, and when entries came last.
    I64 tSp, tAp, tGp, tEntries;

    void Begin();
    void Lend();
    // Takes in what has grown meanwhile, and the entries of a new day; call it before these are read.
    void Recover();
    // True when the player has reached another level, which refills his points.
    bool Learn(int exp);
    void Earn(int gold);
    // False, and nothing changes, when the player hasn't got that much.
    bool Pay(I32 USER_DATA_S::*purse, int price);
    // The same for what stores sell. What he lacks is the reply's result then.
    NET_RESULT Pay(eMoneyType type, int price);
    I32 Balance(eMoneyType type);
    // What he has to pay with, for replies that don't bring it.
    void TellMoney();
    FIELDS(data, option, usedCoupons, tSp, tAp, tGp, tEntries)
};
inline Kept<PlayerRecord> player;
