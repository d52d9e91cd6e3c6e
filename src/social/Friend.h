#pragma once

#include "net/protocol/Friend.h"
#include "player/model/CFriend.h"

// Finding, inviting and keeping friends. Who they are stands in User's lists; the chat invites people, too,
// and writes to them.

namespace Friend {

void Show(bool bShow, int nState);

// Whom the player could invite: those that the server recommends, or the one that he has looked for.
inline List<Shared<CFriend>> m_FindExplorer;

// The red dots say whether somebody waits for an answer.
void UpdateFriendAlarm();

// Whoever is named in the chat or in the friend window
void SendInviteFriendReq(const std::string& strName);
void SendChatUserReq(const std::string& strName); // opens his profile
void ChatNoteShow(const std::string& strName);    // asks for the text of a note to him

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
