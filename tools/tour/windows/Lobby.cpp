#include "lobby/CpUI_TrayUserInfo.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

namespace {

// The bar alone, laid out for a screen, over the lobby; with balances that need all their room.
void ShowBar(eUI screen) {
    User::data.nMoney = 123'456'789;
    User::data.nGem = User::data.nHCoin = User::data.nGuildCoin = 123'456'789;
    User::data.nSp = 220;
    CpUI_TrayUserInfo::Show(true, screen, 0, false);
}

// The server's answer is a box.
void Ask(eCmd command) {
    Press(command);
    Playing::AdvanceUntil(MsgBox::bShow);
}

}

static const Windows lobby{
    {"bar-lobby", [] { ShowBar(eUI::Lobby); }},
    {"bar-standard", [] { ShowBar(eUI::Wanted); }},
    {"bar-profile", [] { ShowBar(eUI::Friend); }},
    {"bar-shop", [] { ShowBar(eUI::Store); }},
    {"bar-guild", [] { ShowBar(eUI::GuildManager); }},
    {"bar-refresh-shop", [] { ShowBar(eUI::RefreshStore); }},
    {"bar-quick-menu",
     [] {
         ShowBar(eUI::Friend);
         Press(eCmd::TUI_ToggleQuickMenu);
     }},
    {"bar-visits", [] { Press(eCmd::TUI_TogglePopupMenu); }},
    {"bar-games",
     [] {
         ShowBar(eUI::Lobby);
         CpUI_TrayUserInfo::ToggleGoogleMenu();
     }},
    {"lobby-harvest", [] { Ask(eCmd::GT_GoldTreeTake); }},
    {"lobby-hourly-gift", [] { Ask(eCmd::CR_ConnectRewardTake); }},
    {"lobby-menu", [] { Press(eCmd::TUI_OpenPopupMenu); }},
};
