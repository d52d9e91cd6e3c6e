/*
 * Finds bounty targets by index, or as a list for a day of the week.
 */
#include "data/tables/WantedTbl.h"

#include "data/RowMap.h"

namespace WantedTbl {

static RowMap<int, CWantedData> byIndex;
static Array<List<Row<CWantedData>>, 7> days;

static List<Row<CWantedData>>* DayOf(int nDayOfWeek) {
    return nDayOfWeek >= 0 && nDayOfWeek < std::ssize(days) ? &days[nDayOfWeek] : nullptr;
}

void Add(const CWantedData& target) {
    // A row with day 7 gets into no day's list, yet GetData still finds it by index.
    if (auto* day = DayOf(target.nDayOfWeek)) day->push_back(&target);
    byIndex.Add(target.nIdx, target);
}

Row<CWantedData> GetData(int nIndex) {
    return DebugMiss(byIndex.Get(nIndex), "CWantedData 정보 없음", nIndex);
}
const List<Row<CWantedData>>* GetDataList(int nDayOfWeek) { return DayOf(nDayOfWeek); }

}
