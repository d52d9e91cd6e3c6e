#pragma once

#include "data/Row.h"

// Offers of several goods at once, made to players of certain levels.

enum class eStorePackage { Start, FristLevelUp, Special, CNT };

struct CPackageData {
    int nIdx = 0;
    std::string_view szCode;
    std::string_view szName;
    eStorePackage Type = eStorePackage::Start;
    int nLvMin = 0, nLvMax = 0;
    int nBuyCount = 0; // how often it can be bought
    int nCoolTime = 0;
    std::string_view szImage; // without words, of the bundle UITexture_Icon_Store
    int nCount = 0;           // of goods in it
    FIELDS(nIdx, szCode, szName, Type, nLvMin, nLvMax, nBuyCount, nCoolTime, szImage, nCount)
};

namespace PackageTbl {

Row<CPackageData> GetData(std::string_view Code);

void Add(const CPackageData& package);

}
