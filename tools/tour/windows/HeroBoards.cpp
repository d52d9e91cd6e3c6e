/*
 * Fills a table of entries for the message boards of heroes and pets. OpenBoard names the unit,
 * shows the window and waits for the reply, and the entries then write, delete, scroll or empty
 * the list.
 */
#include "platform/ui/ScrollView.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "social/CharBoard.h"
#include "social/CpUI_CharBoard.h"
#include "tour/Windows.h"
#include "ui/Connecting.h"

namespace {

void WaitForReply() {
    // A request is taken as answered once the sign of a running connection is gone.
    Await([] { return !CpUI_Connecting::IsShow(); });
}
void OpenBoard(const Shared<CUnitInfo>& unit) {
    // Must come before Show, which is not told whose board is wanted.
    CharBoard::SetUnitInfo(unit);
    UIMgr::Show(eUI::CharBoard);
    WaitForReply();
}
void OpenHero() { OpenBoard(User::m_aUnit[0]); }

// Among the newest
void Write() {
    Press(eCmd::CB_Sort, 1);
    WaitForReply();
    CpUI_CharBoard::m_This->m_InputContents->SetText("Who else likes the hat?");
    Press(eCmd::CB_Writing);
    WaitForReply();
}

}

static const Windows heroBoards{
    {"hero-board", OpenHero},
    {"hero-board-pet", [] { OpenBoard(User::m_aPet[0]); }},
    {"hero-board-own",
     [] {
         OpenHero();
         Write();
     }},
    {"hero-board-delete",
     [] {
         OpenHero();
         Write();
         // Written just before, with the newest first, the message is expected in place 0.
         Press(eCmd::CB_ClickDelete, CpUI_CharBoard::m_This->m_CpUIList->GetListIdx(0));
     }},
    {"hero-board-end",
     [] {
         OpenHero();
         CpUI_CharBoard::m_This->m_CpUIList->Owner().GetAbove<ScrollView>()->MoveBy({0, 2500});
     }},
    {"hero-board-empty",
     [] {
         OpenHero();
         // Hands an empty answer to the receiving function, with no request sent.
         CharBoard::RecvCharBoardInfoRes({});
     }},
    {"hero-board-nobody",
     [] {
         CharBoard::Init();
         UIMgr::Show(eUI::CharBoard);
     }},
};
