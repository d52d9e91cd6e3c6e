#pragma once

#include "net/protocol/Friend.h"
#include "net/protocol/User.h"

// Finding, inviting and keeping friends.

namespace Friend {

void Init();

inline bool m_bAlarm = false; // somebody waits for an answer
void UpdateFriendAlarm();

void Show(bool bShow, int nState, bool bDestroyImmediately);

// Whoever is named in the chat or in the friend window
void SendInviteFriendReq(std::string_view strName);
void SendChatUserReq(std::string_view strName); // opens his profile
void ChatNoteShow(std::string_view strName);    // asks for the text of a note to him

// The server's replies
void RecvFindFriendRes(const FIND_FRIEND_RES_S_TO_C& recv);
void RecvFindExplorerRes(const FIND_EXPLORER_RES_S_TO_C& recv);
void RecvInviteFriendRes(const INVITE_FRIEND_RES_S_TO_C& recv);
void RecvAcceptFriendRes(const ACCEPT_FRIEND_RES_S_TO_C& recv);
void RecvRejectFriendRes(const REJECT_FRIEND_RES_S_TO_C& recv);
void RecvDeleteFriendRes(const DELETE_FRIEND_RES_S_TO_C& recv);
void RecvHCoinToFriendRes(const HCOIN_TO_FRIEND_RES_S_TO_C& recv);
void RecvExploreWithFriendRes(const EXPLORE_WITH_FRIEND_RES_S_TO_C& recv);

}
