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
    WorldMap::Save_LastPlayStage(User::GetArea(strArea)->aStage[nStage]->tbl->wIdx);
    Open(strArea);
}

static const Windows map{
    {"map-1", [] { Open("AreaN0000"); }}, {"map-2", [] { Open("AreaN0001"); }},
    {"map-3", [] { Open("AreaN0002"); }}, {"map-4", [] { OpenAsLastPlayed("AreaN0003", 4); }},
    {"map-5", [] { Open("AreaN0004"); }}, {"map-6", [] { Open("AreaN0005"); }},
};
