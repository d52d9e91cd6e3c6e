/*
 * Starts the battle that was just fought once more, after a short countdown. A normal stage is
 * entered again directly, while a dungeon goes through its own screen and party choice, which a
 * table supplies by stage type.
 */
#include "rewards/AutoReplay.h"

#include "battle/Stage.h"
#include "battle/stage/Requests.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/Party.h"
#include "ui/Countdown.h"

namespace {

using enum CpUI_Party::eState;

void ChooseFirstEndlessParty() {
    Party::OpenForBattleReady(static_cast<int>(EnterEndlessDungeon));
    Party::SelectParty(0);
}

// Dungeons are entered through the party window.
struct Dungeon {
    eStageType type;
    CpUI_Party::eState state;
    eUI screen;
    void (*choose)();
};
// A stage type without a row here isn't repeated by PlayAgain, apart from Normal, which it handles
// itself.
constexpr Dungeon dungeons[] = {
    {eStageType::Labyrinth, EnterLabyrinth, eUI::Labyrinth, Labyrinth::Enter_Party_Labyrinth},
    {eStageType::EndlessDungeon, EnterEndlessDungeon, eUI::EndlessDungeon, ChooseFirstEndlessParty},
    {eStageType::EventDungeon, EnterEventDungeon, eUI::EventDungeon,
     EventDungeonMgr::Enter_Party_EventDungeon},
};

}

Task AutoReplay::PlayAgain() {
    constexpr float Look = 4;
    co_await Countdown(Look);
    if (Stage::StageType() == eStageType::Normal) Stage::ProcReenterCurStage();
    auto dungeon = std::ranges::find(dungeons, Stage::StageType(), &Dungeon::type);
    // Normal has no row, so a normal stage is finished here too.
    if (dungeon == std::end(dungeons)) co_return;
    CpUI_Party::UIState = dungeon->state;
    UIMgr::Show(dungeon->screen);
    dungeon->choose();
    Party::StartReEnter();
}
