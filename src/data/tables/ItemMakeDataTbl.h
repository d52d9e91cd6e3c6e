#pragma once

#include "data/Row.h"

// Recipes: what can be made of which items and heroes.

// What the kinds of results and materials mean.
enum class eMakeType { Unit, Item, CNT };

struct CItemMakeInfo {
    static constexpr int ITEM_MAKE_MATERIAL_ITEM_CNT = 4;

    struct CMaterialInfo {
        struct CItemInfo {
            eMakeType nMatType = eMakeType::Unit;
            std::string_view code; // UnitTbl or ItemTbl
            int nCnt = 0;
            FIELDS(nMatType, code, nCnt)
        };

        Array<CItemInfo, ITEM_MAKE_MATERIAL_ITEM_CNT> aItem;
        int nGold = 0;
        FIELDS(aItem, nGold)
    };

    eMakeType nResultType = eMakeType::Unit;
    std::string_view resultItem; // UnitTbl or ItemTbl
    int nMatCount = 0;           // how many of the materials count
    CMaterialInfo material;
    FIELDS(nResultType, resultItem, nMatCount, material)
};

struct CItemMakeData {
    int nIdx = 0; // from 1 without a gap
    std::string_view code;
    CItemMakeInfo aInfo;
    FIELDS(nIdx, code, aInfo)
};

namespace ItemMakeDataTbl {

Row<CItemMakeData> GetData(std::string_view Code);
Row<CItemMakeData> GetData(int nidx);
// The first recipe that makes it.
Row<CItemMakeData> GetDataByResultItem(std::string_view strResultItem);
int CountData();

void Add(const CItemMakeData& recipe);

}
