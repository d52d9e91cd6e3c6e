/*
 * Finds the store's sets of goods by their 16-bit number, not by their code.
 */
#include "data/tables/RefreshStoreTbl.h"

#include "data/RowMap.h"

static RowMap<std::uint16_t, CRefreshStoreData> sets;
void RefreshStoreTbl::Add(const CRefreshStoreData& goods) { sets.Add(goods.wIdx, goods); }
Row<CRefreshStoreData> RefreshStoreTbl::GetData(std::uint16_t wIdx) { return sets.Get(wIdx); }
