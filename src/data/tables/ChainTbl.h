#pragma once

#include "data/tables/Effects.h"

// Heroes who belong together. A player who owns all of a chain has stronger ones.

struct CChainData {
    int nIdx = 0;
    std::string_view Code;
    LocalText aName;
    int nHeroCount = 0;
    Array<std::string_view, 5> HeroCode; // base codes, of which the first nHeroCount count
    GroupEffect<2> EffData;
    FIELDS(nIdx, Code, aName, nHeroCount, HeroCode, EffData)
};

namespace ChainTbl {

Row<CChainData> GetData(std::string_view Code);

void Add(const CChainData& chain);

}
