/*
 * Opens the world map at different areas, over land and sea, and from there its difficulties,
 * gifts, stages and the way to the next area. The area code is set before the window is shown,
 * because the map opens at the current area; buttons are pressed only once it is open.
 */
#include "world/WorldMap.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"
#include "world/CpUI_WorldMap.h"

// The map at an area, and what its buttons open there.

static void Open(std::string_view strArea) {
    WorldMap::m_strCurAreaCode = strArea;
    UIMgr::Show(eUI::World);
}

static void OpenAsLastPlayed(std::string_view strArea, int nStage) {
    // What is saved is the index from the stage's table row, not its place within the area. It is
    // saved before the map opens.
    WorldMap::Save_LastPlayStage(User::GetArea(strArea)->aStage[nStage]->tbl->wIdx);
    Open(strArea);
}

// As many stars on each stage, and whether the gift was taken.
static void OpenGift(std::string_view strArea, int nStars, bool bTaken) {
    for (const Shared<CStage>& stage : User::GetArea(strArea)->aStage) stage->m_Data.byRank = nStars;
    // -1 has every bit set and 0 has none, so the gift counts as taken or not whichever bit stands
    // for it. With the stars from above, 2 on each stage leaves the gift out of reach and 3 earns
    // it.
    User::data.m_nClearGiftInfo = bTaken ? -1 : 0;
    Open(strArea);
    Press(eCmd::AM_Gift_Win, 1);
}

static const Windows map{
    {"map-area-1", [] { Open("AreaN0000"); }},
    {"map-area-2", [] { Open("AreaN0001"); }},
    {"map-area-3", [] { Open("AreaN0002"); }},
    {"map-area-4", [] { OpenAsLastPlayed("AreaN0003", 4); }},
    {"map-area-5", [] { Open("AreaN0004"); }},
    {"map-area-6", [] { Open("AreaN0005"); }},
    {"map-area-7", [] { Open("AreaL0006"); }},
    {"map-area-hero", [] { Open("AreaH0001"); }},
    {"map-difficulties",
     [] {
         Open("AreaN0000");
         Press(eCmd::AM_ToggleDifficultLv);
     }},
    {"map-gift-incomplete", [] { OpenGift("AreaN0001", 2, false); }},
    {"map-gift-possible", [] { OpenGift("AreaN0001", 3, false); }},
    {"map-gift-taken", [] { OpenGift("AreaN0001", 3, true); }},
    {"map-moving",
     [] {
         Open("AreaN0000");
         Press(eCmd::AM_NextArea);
     },
     0.2f},
    {"map-over-sea-1", [] { Open("AreaL0007"); }},
    {"map-over-sea-2", [] { Open("AreaL0008"); }},
    {"map-over-sea-3", [] { Open("AreaL0009"); }},
    {"map-over-sea-4", [] { Open("AreaL0010"); }},
    {"map-stage",
     [] {
         Open("AreaN0000");
         Press(eCmd::EnterMission, 2);
     }},
};
