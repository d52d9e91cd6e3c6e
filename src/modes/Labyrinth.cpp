/*
 * Builds the five labyrinth dungeons from the tables, shows them in a floor browser and records
 * the player's progress. Init must run first, since m_Dungeons reads its floors and their number
 * from m_aArea, where Init has put them. The window and Enter_Party_Labyrinth work on the same
 * chosen dungeon and floor, and CheckNeedSendClearData moves the progress on after a victory.
 */
#include "modes/Labyrinth.h"

#include "battle/Stage.h"
#include "battle/stage/Speed.h"
#include "modes/CpUI_FloorBrowser.h"
#include "modes/ModeEntry.h"
#include "net/Net.h"
#include "net/protocol/Explore.h"
#include "player/User.h"
#include "ui/Remembers.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

namespace {

class CpUI_Labyrinth : public Window<CpUI_Labyrinth> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Labyrinth"};
    using Window::Close;
    using Window::Open;

    Ref<CpUI_FloorBrowser> m_Floors;
    FIELDS(m_Floors)
};
REGISTER(CpUI_Labyrinth)

constexpr CDungeons::CLook looks[] = {
    {"STR_LABYRINTH02", "Labyrinth_Fire", "STR_LABYRINTH07"},
    {"STR_LABYRINTH05", "Labyrinth_Water", "STR_LABYRINTH10"},
    {"STR_LABYRINTH01", "Labyrinth_Tree", "STR_LABYRINTH06"},
    {"STR_LABYRINTH04", "Labyrinth_Iron", "STR_LABYRINTH09"},
    {"STR_LABYRINTH03", "Labyrinth_Earth", "STR_LABYRINTH08"},
};
// One dungeon number indexes the looks, the areas and the clear data, so all three keep the order
// fire, water, tree, iron, earth.
CDungeons m_Dungeons{
    .m_nCurDungeonType = Labyrinth::m_nCurDungeonType,
    .m_nCurFloor = Labyrinth::m_nCurFloor,
    .aLook = looks,
    .strFloor = "STR_LABYRINTH11",
    .CountFloors = [](int nDungeon) { return static_cast<int>(Labyrinth::m_aArea[nDungeon]->aStage.size()); },
    .CountCleared = [](int nDungeon) -> int { return User::data.labyrinth_clear_data[nDungeon]; },
    .GetFloor = [](int nDungeon, int nFloor) { return Labyrinth::m_aArea[nDungeon]->aStage[nFloor]->tbl; },
};
const Remembers remembers{Labyrinth::m_nCurDungeonType, Labyrinth::m_nCurFloor};

}

// Gives the dungeon's place in m_aArea; fire, like any attribute not named here, gets 0.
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
    // The table counts floors from 1, the list from 0. Rows may come in any order: if floor 3
    // comes first, three stages are made and the third gets the row, while the other two wait for
    // theirs.
    auto& floors = Labyrinth::m_aArea[PlaceOf(row->attribute)]->aStage;
    while (std::ssize(floors) < row->nLabyrinthFloor) floors.push_back(Shared<CStage>::Make());
    floors[row->nLabyrinthFloor - 1]->tbl = row;
}

bool Labyrinth::IsCleared() { return m_Dungeons.IsCleared(m_nCurFloor); }

void Labyrinth::CheckNeedSendClearData() {
    // The stored value is the number of cleared floors and so also the index of the first
    // uncleared one. With 4 cleared, a victory on index 4 makes it 5 and tells the server; a
    // repeated lower floor changes nothing.
    U16& rCleared = User::data.labyrinth_clear_data[m_nCurDungeonType];
    if (m_nCurFloor != rCleared) return;
    rCleared = m_nCurFloor + 1;
    Net::Send(LABYRINTH_DUNGEON_DATA_C_TO_S());
}

void Labyrinth::Enter_Party_Labyrinth() {
    if (!m_Dungeons.Enter()) return;
    // The stage is taken from the area itself and not made anew, so the area has to be set first.
    User::CurArea = m_aArea[m_nCurDungeonType];
    ModeEntry::Choose(eStageType::Labyrinth, User::CurArea->aStage[m_nCurFloor], m_nCurFloor);
}

void Labyrinth::Show(bool bShow) {
    if (!bShow) return CpUI_Labyrinth::Close();
    Stage::ReadDoubleSpeed(eStageType::Labyrinth);
    if (CpUI_Labyrinth::Open()) CpUI_Labyrinth::m_This->m_Floors->Show(m_Dungeons);
}

void Labyrinth::Init() {
    constexpr int FirstArea = 27;
    // Fresh areas come before both loops, which write into them; whatever the old ones held is
    // dropped.
    for (Shared<CArea>& area : m_aArea) area = Shared<CArea>::Make();
    for (Row<CAreaData> row : AreaTbl::Data()) {
        // Area numbers 27 to 31 become places 0 to 4. The subtraction is done in signed 64 bits,
        // so that a smaller number turns negative and is rejected.
        std::int64_t place = std::int64_t(row->nIdx) - FirstArea;
        if (row->areaType == eAreaType::Labyrinth && place >= 0 && place < std::ssize(m_aArea))
            m_aArea[place]->tbl = row;
    }
    for (Row<CStageData> row : StageTbl::m_aLabyrinth) AddFloor(row);
}

void Cmd_ToLabyrinth() {
    if (Stage::TellIfClosed(eStageType::Labyrinth)) return;
    User::bAutoReplay = false;
    UIMgr::Show(eUI::Labyrinth);
}
