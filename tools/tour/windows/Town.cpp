/*
 * Shows the lobby's town to a beginner and to an advanced player, scrolled to a side, with events,
 * or while a building opens. Every entry starts with ComeHome, which undoes what earlier entries
 * here changed on the player and the events before it goes to the lobby anew.
 */
#include "lobby/CpUI_Lobby.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

// The lobby's town, as the player finds it at different times.

using enum CpUI_Lobby::eOpenIcon;

static void ComeHome(bool bBeginner = false) {
    // Being static, these copies are made at the first call only, before anything is changed
    // below. So areas, level and experience can be put back even after town-beginner has lowered
    // them.
    static const auto areas = User::aArea;
    static const USER_DATA data = User::data;
    User::aArea = bBeginner ? decltype(User::aArea)() : areas;
    User::data.byLevel = bBeginner ? 3 : data.byLevel;
    User::data.nExp = bBeginner ? 420 : data.nExp;
    CpUI_Lobby::m_byEvent = {};
    CpUI_Lobby::Show(false);
    Command(eCmd::ToLobby);
}

static void GoTo(CpUI_Lobby::eOpenIcon place) {
    ComeHome();
    CpUI_Lobby::UpdatePanel_Pos(place);
}

static void Open(CpUI_Lobby::eOpenIcon building) {
    ComeHome();
    Playing::AdvanceFor(0.3f);
    CpUI_Lobby::Open_EnableIcon(building);
}

static const Windows town{
    {"town-beginner", [] { ComeHome(true); }},
    {"town-events",
     [] {
         ComeHome();
         CpUI_Lobby::m_byEvent = {1, 1};
         CpUI_Lobby::UpdateHottimeUI();
     }},
    {"town-left", [] { GoTo(BattleArena); }},
    {"town-opening-1", [] { Open(BattleArena); }},
    {"town-opening-2", [] { Open(BattleArena); }, 1.8f},
    {"town-opening-3", [] { Open(BattleArena); }, 3.5f},
    {"town-opening-raid", [] { Open(Raid); }, 1.75f},
    {"town-right", [] { GoTo(Store); }},
};
