/*
 * Finds the points where monsters return by the StageCode of their row, not nIdx.
 */
#include "data/tables/MobRegenTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CMobRegenData> byCode;
void MobRegenTbl::Add(const CMobRegenData& points) { byCode.Add(points.StageCode, points); }
Row<CMobRegenData> MobRegenTbl::GetData(std::string_view Code) { return byCode.Get(Code); }
