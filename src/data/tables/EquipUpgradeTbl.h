#pragma once

#include "data/Row.h"

// What enhancing equipment costs and brings. Item rows name theirs.

struct CEquipUpgradeData {
    int nIdx = -1;
    std::string_view code;
    int nItemLv = -1;
    Array<int, 15> aPlus = [] {
        Array<int, 15> none;
        none.fill(-1);
        return none;
    }();                 // added to the item's value, from level 1 on
    int nPriceBase = -1; // each item that is fed costs nPriceBase + (level + 1)² * nPriceAdjust
    int nPriceAdjust = -1;
    FIELDS(nIdx, code, nItemLv, aPlus, nPriceBase, nPriceAdjust)
};

namespace EquipUpgradeTbl {

Row<CEquipUpgradeData> GetData(std::string_view Code);

void Add(const CEquipUpgradeData& upgrade);

}

// The experience that each level takes.

struct CEquipUpgradeRateData {
    int nLevel = -1;
    int nNeedAccumExp = 0, nPrevAccumExp = 0; // at which this level and the one before are reached
    float fMin = -1, fAverage = -1, fMax = -1;
    FIELDS(nLevel, nNeedAccumExp, fMin, fAverage, fMax, nPrevAccumExp)
};

namespace EquipUpgradeRateTbl {

Row<CEquipUpgradeRateData> GetData(int wLevel);
int GetCount();

void Add(const CEquipUpgradeRateData& level);

}
