/*
 * Opens the window of the event dungeons and leads from the chosen floor to the party window. Both
 * ways go through m_Dungeons: Show gives it to the floor browser, and Enter_Party_EventDungeon
 * asks it for the floor, going on only if there is one.
 */
#include "modes/EventDungeonMgr.h"

#include "modes/CpUI_FloorBrowser.h"
#include "modes/ModeEntry.h"
#include "player/User.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

namespace {

class CpUI_EventDungeon : public Window<CpUI_EventDungeon> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "EventDungeon"};
    using Window::Close;
    using Window::Open;

    Ref<CpUI_FloorBrowser> m_Floors;
    FIELDS(m_Floors)
};
REGISTER(CpUI_EventDungeon)

constexpr CDungeons::CLook looks[] = {
    {"STR_EVENTDG_DGNAME00", "EventDungeon_0"},
    {"STR_EVENTDG_DGNAME01", "EventDungeon_1"},
    {"STR_EVENTDG_DGNAME02", "EventDungeon_2"},
};
// The dungeon's number, from 0, is shared by the looks, the player's progress and the stage codes,
// so their orders must agree.
CDungeons m_Dungeons{
    .m_nCurDungeonType = EventDungeonMgr::m_nCurDungeonType,
    .m_nCurFloor = EventDungeonMgr::m_nCurFloor,
    .aLook = looks,
    .strFloor = "STR_EVENTDG_FLOOW00",
    .CountFloors = [](int) { return 3; },
    .CountCleared = [](int nDungeon) -> int { return User::data.byEventDungeon[nDungeon]; },
    .GetFloor =
        [](int nDungeon, int nFloor) {
            // Codes count from 1: dungeon 0 and floor 2 give "EventD103".
            return StageTbl::GetData(fmt::format("EventD{}{:02}", nDungeon + 1, nFloor + 1));
        },
};

}

void EventDungeonMgr::Enter_Party_EventDungeon() {
    if (Row<CStageData> floor = m_Dungeons.Enter())
        ModeEntry::Choose(eStageType::EventDungeon, ModeEntry::NewStage(floor), floor->wIdx);
}

void EventDungeonMgr::Show(bool bShow) {
    if (!bShow) return CpUI_EventDungeon::Close();
    if (CpUI_EventDungeon::Open()) CpUI_EventDungeon::m_This->m_Floors->Show(m_Dungeons);
}

void Cmd_ToEventDungeon() {
    User::bAutoReplay = false;
    UIMgr::Show(eUI::EventDungeon);
}
