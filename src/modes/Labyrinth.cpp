#include "modes/Labyrinth.h"

#include "player/User.h"

static int PlaceOf(eAttribute attribute) {
    switch (attribute) {
    case eAttribute::Water: return 1;
    case eAttribute::Tree: return 2;
    case eAttribute::Iron: return 3;
    case eAttribute::Earth: return 4;
    default: return 0;
    }
}

// Those below that are missing have no row.
static void AddFloor(Row<CStageData> row) {
    constexpr int HighestFloor = 1000; // beyond it there is only garbage
    if (row->nLabyrinthFloor > HighestFloor) return;
    auto& floors = Labyrinth::m_aArea[PlaceOf(row->attribute)]->aStage;
    while (std::ssize(floors) < row->nLabyrinthFloor) floors.push_back(Shared<CStage>::Make());
    floors[row->nLabyrinthFloor - 1]->tbl = row;
}

bool Labyrinth::IsCleared() {
    const auto& cleared = User::data.labyrinth_clear_data;
    return m_nCurDungeonType >= 0 && m_nCurDungeonType < std::ssize(cleared) &&
           m_nCurFloor < cleared[m_nCurDungeonType];
}

void Labyrinth::Init() {
    constexpr int FirstArea = 27;
    for (Shared<CArea>& area : m_aArea) area = Shared<CArea>::Make();
    for (Row<CAreaData> row : AreaTbl::Data()) {
        std::int64_t place = std::int64_t(row->nIdx) - FirstArea;
        if (row->areaType == eAreaType::Labyrinth && place >= 0 && place < std::ssize(m_aArea))
            m_aArea[place]->tbl = row;
    }
    for (Row<CStageData> row : StageTbl::m_aLabyrinth) AddFloor(row);
}
