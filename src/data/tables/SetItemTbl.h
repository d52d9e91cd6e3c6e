#pragma once

#include "data/tables/Effects.h"

// Equipment and soul stones that are stronger when worn together.

struct SetItemData {
    int nIdx = 0;
    std::string_view code;
    std::string_view name;
    int nSetCount = 0;
    Array<std::string_view, 5> SetItemCode; // ItemTbl
    Array<GroupEffect<0>, 4> EffData;       // with two items of the set, and one more with each further item
    FIELDS(nIdx, code, name, nSetCount, SetItemCode, EffData)
};

namespace SetItemTbl {

Row<SetItemData> GetData(std::string_view Code);

void Add(const SetItemData& set);

}
