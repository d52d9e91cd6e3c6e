#pragma once

#include "data/tables/Rewards.h"
#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"

// A reward as windows show it: a hero at level 1, or an item with its count. Nobody owns it. Money is shown
// as the item that stands for it.

struct ShownReward {
    ShownReward(Row<CUnitData> row);
    ShownReward(Row<CItemData> row, int nCount);
    // Neither a hero nor an item when no window shows such a reward, or when its row is missing.
    ShownReward(const REWARD& reward);

    explicit operator bool() const { return unit || item; }
    std::string_view Name() const; // in the current language
    eGrade Grade() const;

    Shared<CUnitInfo> unit;
    Shared<CItem> item;
};

constexpr bool IsMoney(eRewardType type) {
    using enum eRewardType;
    return type == Gold || type == HeroCoin || type == Gem || type == GP || type == GCoin;
}
