/*
 * Carries out the button commands of the lobby's top bar, the gold tree and the connect reward.
 * Nearly all pass straight on to the part concerned; only the Google menu decides something here,
 * as it needs a signed-in player.
 */
#include "ui/commands/Commands.h"

#include "data/KW.h"
#include "lobby/ConnectReward.h"
#include "lobby/CpUI_LobbyPopupMenu.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/GoldTree.h"
#include "platform/services/GamesService.h"
#include "ui/MsgBox.h"

void Cmd_TUI_ToggleQuickMenu() { CpUI_TrayUserInfo::ToggleQuickMenu(); }
void Cmd_TUI_TogglePopupMenu() { CpUI_TrayUserInfo::TogglePopupMenu(); }
void Cmd_TUI_OpenPopupMenu() { CpUI_LobbyPopupMenu::Show(true); }
void Cmd_TUI_ClosePopupMenu() { CpUI_LobbyPopupMenu::Show(false); }

// The first press signs the player in, the next one opens the menu.
void Cmd_TUI_ToggleGoogleMenu() {
    Log::Write("Google Toggle Click");
    if (GamesService::IsSignedIn()) return CpUI_TrayUserInfo::ToggleGoogleMenu();
    // The answer comes later through the callback. Success is only logged, while failure is told
    // to the player.
    GamesService::BeginSignIn([](bool success) {
        Log::Write(success ? "Toggle - Google login success" : "Toggle - Google login fail");
        if (!success) MsgBox::Notice(KW::Get("STR_SCORES_CLOSED"));
    });
}

void Cmd_GoldTreeTake() { GoldTree::SendGoldTreeTakeReq(); }
void Cmd_CR_ConnectRewardTake() { ConnectReward::SendConnectRewardTakeReq(); }
