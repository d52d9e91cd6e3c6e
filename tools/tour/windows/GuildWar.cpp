#include "guild/GuildWar.h"
#include "guild/CpUI_Guild_War.h"
#include "guild/CpUI_Guild_War_Info.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace {

void OpenWar() {
    Guild::SendGuild_RankData();
    Playing::AdvanceUntil(CpUI_Guild_War::IsShow);
}

// The server needs a moment to find somebody to fight.
void OpenField() {
    if (Guild::m_Guild.byWarState == int(Guild::eGuildWarState::Normal)) Guild::SendGuildWarMatching();
    Playing::AdvanceUntil([] {
        bool isThere = CpUI_Guild_War_Info::IsShow();
        if (!isThere && !CpUI_Connecting::IsShow()) Guild::SendGuild_WarBattleRoomData();
        return isThere;
    });
    MsgBox::Close(false); // it has been asked too early
}

}

static const Windows war{
    {"guild-war", OpenWar},
    {"guild-war-fought",
     [] {
         OpenWar();
         Press(eCmd::GD_Open_War, 1);
         Playing::AdvanceUntil([] { return !CpUI_Connecting::IsShow(); });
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
         Guild::m_Guild.tWarAskTime = User::ServerTime() - 764;
         Press(eCmd::GD_Open_War);
         Playing::AdvanceFor(0.1f);
         Guild::m_Guild.byWarState = state;
     }},
    {"guild-war-field", OpenField},
    {"guild-war-battles",
     [] {
         OpenField();
         Press(eCmd::GD_Log_Request);
         Playing::AdvanceUntil(CpUI_Guild_War_Log::IsShow);
     }},
};
