/*
 * Names the views of the friends window, one tab or question at a time. Open leads to a tab,
 * OpenWithout does so with one list empty, and LookAround waits until there are explorers to be
 * found.
 */
#include "player/User.h"
#include "social/CpUI_Friend.h"
#include "social/Friend.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using enum CpUI_Friend::eUIState;

static void Open(CpUI_Friend::eUIState tab) { Cmd_FR_OpenFriend(static_cast<int>(tab)); }

// The list comes by reference, so it is the account's own that is empty while the tab opens. It is
// filled again afterwards, which keeps the friends for later views.
static void OpenWithout(List<Shared<CFriend>>& friends, CpUI_Friend::eUIState tab) {
    auto there = std::exchange(friends, {});
    Open(tab);
    friends = there;
}

static void LookAround() {
    Open(FriendFind);
    // The explorers arrive after the tab has opened, and the views that pick one need the list
    // filled.
    Await([] { return !Friend::m_FindExplorer.empty(); });
}

static const Windows friends{
    {"friends", [] { Open(FriendList); }},
    {"friends-none", [] { OpenWithout(User::FriendList, FriendList); }},
    {"friends-none-received", [] { OpenWithout(User::FriendAcceptList, FriendAccept); }},
    {"friends-none-sent", [] { OpenWithout(User::FriendInviteList, FriendRequest); }},
    {"friends-none-found",
     [] {
         Open(FriendFind);
         CpUI_Friend::m_This->m_InputFindFriend->SetText("Nobody");
         Cmd_FR_FindFriend(static_cast<int>(FriendList));
         Await(MsgBox::bShow);
     }},
    {"friends-received", [] { Open(FriendAccept); }},
    {"friends-sent",
     [] {
         LookAround();
         Press(eCmd::FR_InviteFriend, CpUI_Friend::m_This->m_CpUIListFind->GetListIdx(0));
         Press(eCmd::CloseMsgBox);
         // The invitation shows up in the account only after a while. Opening the tab of sent ones
         // before that could show it empty.
         Await([] { return !User::FriendInviteList.empty(); });
         Press(eCmd::FR_OpenFriend, static_cast<int>(FriendRequest));
     }},
    {"friends-find", LookAround},
    {"friends-note",
     [] { Open(FriendList), Cmd_FR_OpenNote(CpUI_Friend::m_This->m_CpUIList->GetListIdx(0)); }},
    {"friends-remove",
     [] { Open(FriendList), Cmd_FR_DeleteFriend(CpUI_Friend::m_This->m_CpUIList->GetListIdx(0), ""); }},
};
