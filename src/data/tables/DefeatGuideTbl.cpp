/*
 * Keeps the advice by wIdx, the number of an eDefeat, so a reason cast to its number finds its
 * row.
 */
#include "data/tables/DefeatGuideTbl.h"

#include "data/RowMap.h"

static RowMap<std::uint16_t, CDefeatData> byIndex;
void DefeatGuideTbl::Add(const CDefeatData& advice) { byIndex.Add(advice.wIdx, advice); }
Row<CDefeatData> DefeatGuideTbl::GetData(std::uint16_t wIdx) {
    return LogMiss(byIndex.Get(wIdx), "CDefeatData 정보 없음", wIdx);
}
