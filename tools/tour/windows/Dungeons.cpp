/*
 * Names the views of the labyrinths, the event dungeons and the endless dungeon. The first two set
 * the progress, the dungeon and the floor in the static state their windows share with the game,
 * while the endless dungeon is only told its page.
 */
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "player/User.h"
#include "tour/Windows.h"

static void ShowLabyrinth(int nDungeon, int nFloor, int nCleared) {
    User::data.labyrinth_clear_data[nDungeon] = nCleared;
    Labyrinth::m_nCurDungeonType = nDungeon;
    UIMgr::Show(eUI::Labyrinth);
    // Set between the two calls of Show, so that the second finds this floor whatever the first
    // has left there.
    Labyrinth::m_nCurFloor = nFloor;
    UIMgr::Show(eUI::Labyrinth);
}

static void ShowEvent(int nDungeon, int nFloor, int nCleared) {
    User::data.byEventDungeon[nDungeon] = nCleared;
    EventDungeonMgr::m_nCurDungeonType = nDungeon;
    UIMgr::Show(eUI::EventDungeon);
    // The same order as in ShowLabyrinth: the dungeon before the first Show, the floor before the
    // second.
    EventDungeonMgr::m_nCurFloor = nFloor;
    UIMgr::Show(eUI::EventDungeon);
}

static void ShowRanking(int nPage) {
    UIMgr::Show(eUI::EndlessDungeon, nPage);
    // The page number is also the place of its ranking, which arrives some time after the window.
    // The page of rewards does not go through here, so it waits for no list.
    Await([=] { return !EndlessDungeon::EndlessDungeonRankList[nPage].empty(); });
}

static const Windows dungeons{
    {"dungeon-labyrinth-ember", [] { ShowLabyrinth(0, 3, 3); }},
    {"dungeon-labyrinth-tide", [] { ShowLabyrinth(1, 0, 0); }},
    {"dungeon-labyrinth-root", [] { ShowLabyrinth(2, 8, 9); }},
    {"dungeon-labyrinth-rivet", [] { ShowLabyrinth(3, 5, 2); }},
    {"dungeon-labyrinth-clay", [] { ShowLabyrinth(4, 1, 4); }},
    {"dungeon-event-fair", [] { ShowEvent(0, 1, 1); }},
    {"dungeon-event-lanterns", [] { ShowEvent(1, 0, 2); }},
    {"dungeon-event-winter", [] { ShowEvent(2, 2, 0); }},
    {"dungeon-endless-friends", [] { ShowRanking(0); }},
    {"dungeon-endless-all", [] { ShowRanking(1); }},
    {"dungeon-endless-rewards", [] { UIMgr::Show(eUI::EndlessDungeon, 2); }},
};
