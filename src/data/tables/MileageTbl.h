#pragma once

#include "data/tables/Rewards.h"

// Presents for what a player has bought over time.

struct CMileageGift {
    eRewardType nKind = NoReward;
    std::string_view Code; // ItemTbl
    int nCount = 0;
    FIELDS(nKind, Code, nCount)
};

struct CMileageData {
    std::uint16_t wIdx = 0; // from 1 without a gap, by rising mileage
    std::string_view Code;
    LocalText aName = NoText;
    int nMileage = 0;
    CMileageGift gift;
    FIELDS(wIdx, Code, aName, nMileage, gift)
};

namespace MileageTbl {

Row<CMileageData> GetData(int nIdx);

void Add(const CMileageData& reward);

}
