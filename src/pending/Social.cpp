#include "pending/NotBuiltYet.h"
#include "player/User.h"
#include "social/CharBoard.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/Friend.h"
#include "social/Gift.h"
#include "social/GiftMsgBox.h"
#include "social/GiftNote.h"
#include "social/Note.h"
#include "ui/commands/Commands.h"

PENDING void CharBoard::RecvCharBoardInfoRes(const CHARBOARD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::RecvCharBoardWriteRes(const CHARBOARD_WRITE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::RecvCharBoardRecommendRes(const CHARBOARD_RECOMMEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::RecvCharBoardDeleteRes(const CHARBOARD_DELETE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void Friend::UpdateFriendAlarm() { m_bAlarm = !User::FriendAcceptList.empty(); }
PENDING void Friend::RecvFindFriendRes(const FIND_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvFindExplorerRes(const FIND_EXPLORER_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvInviteFriendRes(const INVITE_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvAcceptFriendRes(const ACCEPT_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvRejectFriendRes(const REJECT_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvDeleteFriendRes(const DELETE_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvHCoinToFriendRes(const HCOIN_TO_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvExploreWithFriendRes(const EXPLORE_WITH_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Friend::Init() { NotBuiltYet(); }
PENDING void Friend::SendInviteFriendReq(std::string_view) { NotBuiltYet(); }
PENDING void Friend::SendChatUserReq(std::string_view) { NotBuiltYet(); }
PENDING void Friend::ChatNoteShow(std::string_view) { NotBuiltYet(); }

PENDING void Gift::RecvReceiveGiftRes(const RECEIVE_GIFT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Gift::RecvReceiveAllGiftsRes(const RECEIVE_ALL_GIFTS_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Gift::Init() { NotBuiltYet(); }

PENDING void GiftMsgBox::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING void GiftNote::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_GiftNoteBox::UpdateUI() { NotBuiltYet(); }

PENDING void Note::RecvInsertNoteRes(const INSERT_NOTE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Note::RecvDeleteNoteRes(const DELETE_NOTE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Note::Init() { NotBuiltYet(); }

PENDING void Cmd_CT_OpenNote() { NotBuiltYet(); }
PENDING void Cmd_FR_OpenFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_CloseFriend() { NotBuiltYet(); }
PENDING void Cmd_FR_FindFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_InviteFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_AcceptFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_RejectFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_DeleteFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_HCoinToFriend(int) { NotBuiltYet(); }
PENDING void Cmd_FR_OpenNote(int, int) { NotBuiltYet(); }
PENDING void Cmd_FR_VisitFriend(int) { NotBuiltYet(); }
PENDING void Cmd_GN_Open(int) { NotBuiltYet(); }
PENDING void Cmd_GI_ReceiveGift(int) { NotBuiltYet(); }
PENDING void Cmd_GI_ReceiveGifts() { NotBuiltYet(); }
PENDING void Cmd_GI_RefreshGift() { NotBuiltYet(); }
PENDING void Cmd_GI_GiftMsgBoxClose() { NotBuiltYet(); }
PENDING void Cmd_GI_GiftMsgBoxOpen() { NotBuiltYet(); }
PENDING void Cmd_NO_InsertNote() { NotBuiltYet(); }
PENDING void Cmd_NO_DeleteNote(int) { NotBuiltYet(); }
PENDING void Cmd_NO_ReplyNote(int) { NotBuiltYet(); }
PENDING void Cmd_NO_CounterAttack(int) { NotBuiltYet(); }
PENDING void Cmd_CB_Open() { NotBuiltYet(); }
PENDING void Cmd_CB_Sort(int) { NotBuiltYet(); }
PENDING void Cmd_CB_Writing() { NotBuiltYet(); }
PENDING void Cmd_CB_Recommend(int) { NotBuiltYet(); }
PENDING void Cmd_CB_Delete() { NotBuiltYet(); }
PENDING void Cmd_CB_ClickDelete(int) { NotBuiltYet(); }
PENDING void Cmd_CB_Close() { NotBuiltYet(); }
PENDING void Cmd_CB_MoreInfo() { NotBuiltYet(); }

PENDING Shared<CNote> CpUI_GiftNoteBox::NoteAt(int) { return {}; }
