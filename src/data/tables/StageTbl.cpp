#include "data/tables/StageTbl.h"

#include "data/RowMap.h"
#include "modes/Labyrinth.h"

namespace StageTbl {

static RowMap<std::uint16_t, CStageData> byIndex;
static RowMap<std::string_view, CStageData> byCode;

List<Row<CStageData>> m_aRealTimeRaid;

static int LabyrinthSlotOf(eAttribute attribute) {
    switch (attribute) {
    case eAttribute::Water: return 1;
    case eAttribute::Tree: return 2;
    case eAttribute::Iron: return 3;
    case eAttribute::Earth: return 4;
    default: return 0;
    }
}

// Floors come in any order; those below that are still missing stay without a row until theirs comes.
static void PlaceInLabyrinth(const CStageData& stage) {
    static constexpr int HighestFloor = 1000; // beyond it there is only garbage
    if (stage.nLabyrinthFloor < 1 || stage.nLabyrinthFloor > HighestFloor) return;
    auto& floors = Labyrinth::m_aArea[LabyrinthSlotOf(stage.attribute)]->aStage;
    while (std::ssize(floors) < stage.nLabyrinthFloor) floors.push_back(Shared<CStage>::Make());
    floors[stage.nLabyrinthFloor - 1]->tbl = &stage;
}

void Add(const CStageData& stage) {
    if (stage.wIdx >= 2000 && stage.wIdx <= 2999) m_aRealTimeRaid.push_back(&stage);
    PlaceInLabyrinth(stage);
    byIndex.Add(stage.wIdx, stage);
    byCode.Add(stage.Code, stage);
}

Row<CStageData> GetData(std::uint16_t wIdx) { return byIndex.Get(wIdx); }
Row<CStageData> GetData(std::string_view Code) { return byCode.Get(Code); }

}
