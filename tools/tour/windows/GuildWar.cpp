/*
 * Fills a table of entries for the guild war and gives other tours a way into one of its battles.
 * The steps build on each other: OpenWar opens the war window, OpenField goes on to the field once
 * the war has reached Fight, and FindOpponent picks a row there. FindOpponent reads the field's
 * window, so it must run after OpenField.
 */
#include "guild/GuildWar.h"
#include "guild/CpUI_Guild_War.h"
#include "guild/CpUI_Guild_War_Info.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/windows/GuildHall.h"
#include "ui/Connecting.h"

namespace {

void OpenWar() {
    EnterGuildHall(eCmd::GD_Request_War);
    Await(CpUI_Guild_War::IsShow);
}

bool IsIn(Guild::eGuildWarState state) { return Guild::m_Guild.byWarState == int(state); }

// The server needs a moment to find somebody to fight, and the player hears of it when he comes again.
void OpenField() {
    OpenWar();
    // Asks for a war only from the Normal state; in any other one the request is skipped and only
    // the wait remains.
    if (IsIn(Guild::eGuildWarState::Normal)) Press(eCmd::GD_Enter_War);
    // The condition does work of its own: each time it fails, it goes to the lobby and opens the
    // war window again, then lets the wait go on.
    Await([] {
        if (IsIn(Guild::eGuildWarState::Fight)) return true;
        UIMgr::Show(eUI::Lobby);
        OpenWar();
        return false;
    });
    // The command that asked for a war above leads into the field now that the state is Fight.
    Press(eCmd::GD_Enter_War);
    Await(CpUI_Guild_War_Info::IsShow);
}

// The row of somebody who still has flags, and whom nobody attacks.
int FindOpponent() {
    auto isFree = [](const Shared<GUILD_MEMBER_DATA>& member) {
        std::string strName = ToText(member->szName);
        return Guild::FindWarGuildUserFlag(strName) > 0 && !Guild::IsInWarBattle(strName);
    };
    auto who = std::ranges::find_if(Guild::m_WarMemberList, isFree);
    const CpUIList& rows = *CpUI_Guild_War_Info::m_This->m_Enemy.m_CpUIList;
    // The third member has position 2 in the member list; GetListIdx turns that into the number
    // the row's button is pressed with.
    return rows.GetListIdx(static_cast<int>(who - Guild::m_WarMemberList.begin()));
}

}

// Goes the way of guild-war-opponent and then starts the battle from the preview.
void EnterGuildWar() {
    OpenField();
    Press(eCmd::GD_Enter_War_Battle, FindOpponent());
    Await(CpUI_Guild_War_Preview::IsShow);
    Press(eCmd::GD_Start_Guild_War);
}

static const Windows war{
    {"guild-war", OpenWar},
    {"guild-war-fought",
     [] {
         OpenWar();
         Press(eCmd::GD_Open_War, 1);
         Await([] { return !CpUI_Connecting::IsShow(); });
     }},
    {"guild-war-rewards",
     [] {
         OpenWar();
         Press(eCmd::GD_Open_War, 2);
     }},
    {"guild-war-waiting",
     [] {
         OpenWar();
         auto state = std::exchange(Guild::m_Guild.byWarState, U8(Guild::eGuildWarState::Ask));
         // Server time counts in seconds, so the request seems to have been made 12 minutes and 44
         // seconds ago.
         Guild::m_Guild.tWarAskTime = User::ServerTime() - 764;
         Press(eCmd::GD_Open_War);
         // Lets the window run for a moment while the state is still Ask, before the real one
         // returns.
         Playing::AdvanceFor(0.1f);
         Guild::m_Guild.byWarState = state;
     }},
    {"guild-war-field", OpenField},
    {"guild-war-battles",
     [] {
         OpenField();
         Press(eCmd::GD_Log_Request);
         Await(CpUI_Guild_War_Log::IsShow);
     }},
    {"guild-war-opponent",
     [] {
         OpenField();
         Press(eCmd::GD_Enter_War_Battle, FindOpponent());
         Await(CpUI_Guild_War_Preview::IsShow);
     }},
};
