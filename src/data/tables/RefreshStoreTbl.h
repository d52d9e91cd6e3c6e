#pragma once

#include "data/Row.h"

// Sets of goods that the changing store can offer. The server says which are on sale.

enum class eRefreshStore { Tab0, Tab1, Tab2, Tab3, Tab4, CNT };

struct CRefreshStoreData {
    std::uint16_t wIdx = 0;
    std::string_view code;
    eRefreshStore eType = eRefreshStore::CNT;
    Array<std::string_view, 20> strCode; // StoreTbl
    FIELDS(wIdx, code, eType, strCode)
};

namespace RefreshStoreTbl {

Row<CRefreshStoreData> GetData(std::uint16_t wIdx);

void Add(const CRefreshStoreData& goods);

}
