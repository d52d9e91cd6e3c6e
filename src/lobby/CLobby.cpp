/*
 * Shows or hides the lobby, and lets go of the stage first unless the story tutorial is running.
 */
#include "lobby/CLobby.h"

#include "arena/BattleArena.h"
#include "battle/Stage.h"
#include "guild/Guild.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_LobbyPopupMenu.h"
#include "lobby/GoldTree.h"
#include "quests/Tutorial.h"

void CLobby::Show(bool bShow) {
    if (bShow) {
        if (!Tutorial::m_bStoryTutorial) Stage::Release();
        // With CNT, CpUI_GoldTree::UpdateUI leaves the tree as it is.
        GoldTree::m_GoldTreeState = GoldTree::eGoldTreeState::CNT;
    }
    CpUI_Lobby::Show(bShow);
    CpUI_LobbyPopupMenu::Show(false);
    if (bShow) BattleArena::ArenaClassUp();
    Guild::m_bGuildLoading = false;
}
