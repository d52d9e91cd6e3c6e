/*
 * Files each floor under both its wIdx and its Code, and hands it out as the CStageData it derives
 * from, so callers can treat it like another stage.
 */
#include "data/tables/EndlessDungeonTbl.h"

#include "data/RowMap.h"

namespace EndlessDungeonTbl {

static RowMap<std::uint16_t, CStageData> byIndex;
static RowMap<std::string_view, CStageData> byCode;

void Add(const CEndlessFloorData& floor) {
    byIndex.Add(floor.wIdx, floor);
    byCode.Add(floor.Code, floor);
}

Row<CStageData> GetData(std::uint16_t wIdx) { return byIndex.Get(wIdx); }
Row<CStageData> GetData(std::string_view Code) { return byCode.Get(Code); }

}
