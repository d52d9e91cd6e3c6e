/*
 * Keeps the days by nIdx, which runs on across the groups of players: 30 is a new player's second
 * day.
 */
#include "data/tables/AttendanceTbl.h"

#include "data/RowMap.h"

static RowMap<int, CAttendanceData> days;
void AttendanceTbl::Add(const CAttendanceData& day) { days.Add(day.nIdx, day); }
Row<CAttendanceData> AttendanceTbl::GetData(int nIdx) {
    return LogMiss(days.Get(nIdx), "Not Found RewardInfo", nIdx);
}
