#pragma once

#include "data/Row.h"

// What players pay with and what they are given. Stores, quests, rankings and many replies speak of it.

enum class eMoneyType { Gold, HeroCoin, Gem, Cash, GP, GuildCoin, CNT };

enum class eRewardType {
    Unit,
    Item,
    Card,
    Gold,
    HeroCoin,
    Gem,
    GP,
    Gacha,
    Gacha_11,
    Period,
    Package,
    ItemReOption,
    Subscrible,
    SP,
    AP,
    GCoin,
    LvUpPack_0,
    LvUpPack_1,
    VipExp,
    CNT
};
inline constexpr eRewardType NoReward = eRewardType(-1);
