/*
 * Holds stages by number and by code, and gathers real-time raids and labyrinth floors in lists in
 * the order they are added.
 */
#include "data/tables/StageTbl.h"

#include "data/RowMap.h"

namespace StageTbl {

static RowMap<std::uint16_t, CStageData> byIndex;
static RowMap<std::string_view, CStageData> byCode;

List<Row<CStageData>> m_aRealTimeRaid, m_aLabyrinth;

void Add(const CStageData& stage) {
    // The number decides here, not StageType; 2000 and 2999 both belong to the range.
    if (stage.wIdx >= 2000 && stage.wIdx <= 2999) m_aRealTimeRaid.push_back(&stage);
    if (stage.nLabyrinthFloor >= 1) m_aLabyrinth.push_back(&stage);
    byIndex.Add(stage.wIdx, stage);
    byCode.Add(stage.Code, stage);
}

Row<CStageData> GetData(std::uint16_t wIdx) { return byIndex.Get(wIdx); }
Row<CStageData> GetData(std::string_view Code) { return byCode.Get(Code); }

}
