/*
 * Connects the server's messages about friends, notes, gifts, the board, notices and chat to the
 * functions that take them. The tables are static objects, so they are built when the program
 * starts and nothing in here calls them. Most receivers live with their own feature; the guild
 * channel's two are here, because they read the result in another way and touch both Chatting and
 * its window. The last object resets what these features keep in statics.
 */
#include "net/Handler.h"
#include "net/protocol/System.h"
#include "platform/ui/Typed.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "social/CharBoard.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_Friend.h"
#include "social/Friend.h"
#include "social/Gift.h"
#include "social/GiftMsgBox.h"
#include "social/Note.h"
#include "ui/NoticeMgr.h"

namespace Net {

using enum NET_RESULT;

static const Handlers friends{
    On<FIND_FRIEND_RES_S_TO_C>(
        "Net_FindFriendRes", Friend::RecvFindFriendRes,
        {.only = RES_SUCCESS,
         .texts = {{RES_INVALID_KINGDOM, "STR_FRIEND_31_5"}, {RES_FAILED, "HT_FRIEND_7_14"}},
         .release = NothingWaits}),
    On<INVITE_FRIEND_RES_S_TO_C>(
        "Net_InviteFriendRes", Friend::RecvInviteFriendRes,
        {.only = RES_SUCCESS, .texts = {{RES_EXIST_FRIEND, "STR_MESSAGE_2"}}, .release = NothingWaits}),
    On<ACCEPT_FRIEND_RES_S_TO_C>("Net_AcceptFriendRes", Friend::RecvAcceptFriendRes, OrReason),
    On<REJECT_FRIEND_RES_S_TO_C>("Net_RejectFriendRes", Friend::RecvRejectFriendRes, OrReason),
    On<DELETE_FRIEND_RES_S_TO_C>("Net_DeleteFriendRes", Friend::RecvDeleteFriendRes, OrReason),
    On<HCOIN_TO_FRIEND_RES_S_TO_C>("Net_HCoinToFriendRes", Friend::RecvHCoinToFriendRes, OrReason),
    On<EXPLORE_WITH_FRIEND_RES_S_TO_C>("Net_ExploreWithFriendRes", Friend::RecvExploreWithFriendRes,
                                       {.only = RES_SUCCESS, .strLog = "Net_ExploreWithFriendRes"}),
    On<FIND_EXPLORER_RES_S_TO_C>("Net_FindExplorerRes", Friend::RecvFindExplorerRes,
                                 {.hide = eHide::Before, .only = RES_SUCCESS}),
    On<INSERT_NOTE_RES_S_TO_C>("Net_InsertNoteRes", Note::RecvInsertNoteRes, OrReason),
    On<DELETE_NOTE_RES_S_TO_C>("Net_DeleteNoteRes", Note::RecvDeleteNoteRes),
    On<SEND_GIFT_RES_S_TO_C>("Net_SendGiftRes", Gift::RecvSendGiftRes,
                             {.besides = {RES_REFRESH_GIFT}, .release = NothingWaits}),
    On<RECEIVE_GIFT_RES_S_TO_C>(
        "Net_ReceiveGiftRes", Gift::RecvReceiveGiftRes,
        {.only = RES_SUCCESS, .besides = {RES_GIFT_TIME_OVER}, .release = NothingWaits}),
    On<RECEIVE_ALL_GIFTS_RES_S_TO_C>("Net_ReceiveAllGiftsRes", Gift::RecvReceiveAllGiftsRes,
                                     {.hide = eHide::Before,
                                      .only = RES_SUCCESS,
                                      .texts = {{RES_ITEM_INVEN_NEED_EMPTY_SLOT, "STR_MESSAGE_27_11"}},
                                      .release = NothingWaits}),
    On<ADD_GIFT_RES_S_TO_C>("Net_AddGiftRes", Gift::AddGiftRes),
    On<CHARBOARD_INFO_RES_S_TO_C>("Net_CharBoardInfoRes", CharBoard::RecvCharBoardInfoRes,
                                  {.hide = eHide::Before}),
    On<CHARBOARD_WRITE_RES_S_TO_C>("Net_CharBoardWriteRes", CharBoard::RecvCharBoardWriteRes,
                                   {.hide = eHide::Before,
                                    .only = RES_SUCCESS,
                                    .besides = {RES_CHARBOARD_WRITE_END},
                                    .release = NothingWaits}),
    On<CHARBOARD_RECOMMEND_RES_S_TO_C>("Net_CharBoardRecommendRes", CharBoard::RecvCharBoardRecommendRes,
                                       {.hide = eHide::Before,
                                        .only = RES_SUCCESS,
                                        .texts = {{RES_CHARBOARD_SAME_RECOMMEND, "STR_Review09"}},
                                        .release = NothingWaits}),
    On<CHARBOARD_DELETE_RES_S_TO_C>("Net_CharBoardDeleteRes", CharBoard::RecvCharBoardDeleteRes,
                                    {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
};

// Both notices end in NoticeMgr::Show, and the lambdas fit the message to its arguments.
// Maintenance brings a number of minutes and no text of its own, so it passes "" and nMin. A
// written message brings the text and passes 0 for the minutes.
static const Handlers notices{
    On<MAINTENANCE_NOTICE_S_TO_C>(
        "Net_Notice",
        [](const auto& recv) { NoticeMgr::Show(true, "", recv.nMin, CpUI_Notice::eNoticeType::Auto); }),
    On<MESSAGE_NOTICE_S_TO_C>("Net_NoticeMessage",
                              [](const auto& recv) {
                                  NoticeMgr::Show(true, WhatWasTyped(ToText(recv.szMessage)), 0,
                                                  CpUI_Notice::eNoticeType::Manual);
                              }),
};

// The guild's channel in the chat. Unlike elsewhere, only 1 is a refusal.

constexpr int RefusedByChat = 1;

// Runs when the server has answered the wish to join the guild's channel. A byResult of 1 refuses;
// 0, 2 or another number lets him in. The channel's number isn't taken from the reply but from
// User::m_GuildInfo, which must therefore be filled in before this comes.
static void RecvGuildChannel(const CHAT_GUILD_CONNECT_RES_S_TO_C& recv) {
    if (recv.byResult == RefusedByChat) {
        // 0 stands for no guild channel, here and after leaving it.
        Chatting::m_nGuildChannel = 0;
        return;
    }
    Chatting::m_nGuildChannel = User::m_GuildInfo.m_nGuildChannel;
    // The channel is stored whether or not the chat window is there. The button is brought up to
    // date only for a window that is shown.
    if (CpUI_Chatting::IsShow()) CpUI_Chatting::m_This->SetAutoGuildBtn();
}

// A refusal changes nothing, so he stays in the channel he had. Otherwise the channel is dropped
// at once, and the rest deals with the window alone: first its button, then, if he was on the
// guild's tab, the tab and the unfinished text.
static void RecvGuildChannelLeft(const CHAT_GUILD_DISCONNECT_RES_S_TO_C& recv) {
    if (recv.byResult == RefusedByChat) return;
    Chatting::m_nGuildChannel = 0;
    if (!CpUI_Chatting::IsShow()) return;
    CpUI_Chatting& window = *CpUI_Chatting::m_This;
    window.SetAutoGuildBtn();
    // On another tab the text he is writing has nothing to do with the guild, so it is left to
    // him.
    if (window.m_eChatTab != eChatTab::Guild) return;
    // What he was writing is for the guild alone.
    window.m_InputMsg->Deselect();
    // Emptied before PressNormal, so that words meant for the guild aren't in the field when the
    // window goes over to normal chat.
    window.m_InputMsg->SetText("");
    window.PressNormal();
}

// The last two messages carry byResult and are registered without options, so RecvGuildChannel and
// RecvGuildChannelLeft must test for a refusal themselves. The failure to connect has a fixed text
// in place of a key.
static const Handlers chat{
    On<GUILD_CHAT_INFO_RES_S_TO_C>("Net_GuildChatInfoRes", Chatting::RecvGuildChattingInfoRes),
    On<CONNECT_RES_S_TO_C>("Net_Chat_ConnectRes", Chatting::RecvChatInfo,
                           {.only = RES_SUCCESS, .strFailure = "Can't Connect Chatting Server"}),
    On<CHANGE_CHANNEL_RES_S_TO_C>("Net_Chat_ChangeChanel", Chatting::Recv_ChatChanel_Change, OrReason),
    On<NOTICE_MSG_S_TO_C>("Net_Chat_NoticeRes", Chatting::RecvNoticeMsg, {.strLog = "Net_Chat_NoticeRes"}),
    On<BROADCASTING_MSG_S_TO_C>("Net_Chat_BroadCastingRes", Chatting::RecvBroadCastingMsg),
    On<CHAT_GUILD_CONNECT_RES_S_TO_C>("Net_Guild_Chat_ConnetRes", RecvGuildChannel),
    On<CHAT_GUILD_DISCONNECT_RES_S_TO_C>("Net_Chat_DisconnectGuildChannel", RecvGuildChannelLeft),
};

// Gathers in one function the resetting of what lasts beyond a single window: chat, the gift box,
// the explorers found, the friend window's flag and the board. Statics live as long as the
// program, so a new one that holds something of the player's needs its reset in here too.
static const Forgets forgets{[] {
    Chatting::Forget();
    GiftMsgBox::Forget();
    Friend::m_FindExplorer.clear();
    CpUI_Friend::m_bProventRefresh = false;
    CharBoard::Init();
}};

}
