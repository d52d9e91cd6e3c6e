#pragma once

#include "net/protocol/User.h"
#include "practice/Account.h"

// The player's own record: level, currencies, counters, choices. Most answers read it, and many change it.

struct PlayerRecord {
    USER_DATA_S data;
    OPTION_INFO_S option{U8(1), U8(1), U8(1), U8(1), U8(1), U8(1), U8(1)};
    List<Text<14>> usedCoupons;

    void Begin();
    void Lend();
    FIELDS(data, option, usedCoupons)
};
inline Kept<PlayerRecord> player;
