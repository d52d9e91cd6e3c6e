#pragma once

#include "data/Row.h"

// How a hero becomes a higher one: two ways, each with its price. Hero rows name them.

struct CEvolutionMaterialInfo {
    struct CMaterialItemInfo {
        std::string_view code; // ItemTbl
        int nCnt = 0;
        FIELDS(code, nCnt)
    };

    std::string_view unit; // UnitTbl; may be the hero's own
    Array<CMaterialItemInfo, 3> aItem;
    int nGold = 0;
    FIELDS(unit, aItem, nGold)
};

struct CEvolutionInfo {
    int nActive = 0;
    std::string_view resultUnit; // UnitTbl
    CEvolutionMaterialInfo material;
    FIELDS(nActive, resultUnit, material)
};

struct CEvolutionData {
    int nIdx = 0;
    std::string_view code;
    Array<CEvolutionInfo, 2> aInfo;
    FIELDS(nIdx, code, aInfo)
};

namespace EvolutionDataTbl {

Row<CEvolutionData> GetData(std::string_view Code);

void Add(const CEvolutionData& recipe);

}
