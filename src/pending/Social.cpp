/*
 * Answers for chat without connecting, sending or keeping anything. Requests, received messages
 * and commands go to NotBuiltYet, which logs the name of the function; the commands also open its
 * box, as their names contain "Cmd_". The questions about state give fixed answers, so callers see
 * a chat that is never open.
 */
#include "pending/NotBuiltYet.h"
#include "player/User.h"
#include "social/CharBoard.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/Friend.h"
#include "social/Gift.h"
#include "social/GiftMsgBox.h"
#include "social/GiftNote.h"
#include "social/Note.h"
#include "ui/commands/Commands.h"

PENDING void Chatting::ConnectGuildChannel() { NotBuiltYet(); }
PENDING void Chatting::GuildChannelDisconnet() { NotBuiltYet(); }
PENDING void Chatting::SendChattingMsg(std::string_view, eChatting, std::uint16_t) { NotBuiltYet(); }
PENDING void Chatting::RecvChatInfo(const CONNECT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Chatting::Recv_ChatChanel_Change(const CHANGE_CHANNEL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Chatting::RecvBroadCastingMsg(const BROADCASTING_MSG_S_TO_C&) { NotBuiltYet(); }
PENDING void Chatting::RecvGuildChattingInfoRes(const GUILD_CHAT_INFO_RES_S_TO_C&) { NotBuiltYet(); }
// Hiding is silent, so code that closes chat as a matter of course leaves nothing in the log.
PENDING void Chatting::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
// Stays false even after Show(true), as Show records nothing.
PENDING bool Chatting::IsShow() { return false; }
// Gives a default Announced whatever number is passed.
PENDING Chatting::Announced Chatting::GetAnnounced(int) { return {}; }
// Start.cpp holds Init, CoUpdate and RecvNoticeMsg with the same bodies, so a change to one of
// them concerns both files.
PENDING void Chatting::Init() { NotBuiltYet(); }
PENDING Task Chatting::CoUpdate() {
    NotBuiltYet();
    // This line makes the function a coroutine; without it the function would reach its end
    // without returning a Task. There is no loop, so each run reports once and finishes, not once
    // a frame.
    co_return;
}
PENDING void Chatting::RecvNoticeMsg(const NOTICE_MSG_S_TO_C&) { NotBuiltYet(); }

PENDING void CpUI_Chatting::SetAutoGuildBtn() { NotBuiltYet(); }
PENDING void CpUI_Chatting::PressNormal() { NotBuiltYet(); }

PENDING void Cmd_ShowChatting(int) { NotBuiltYet(); }
PENDING void Cmd_ShowChangeChanel() { NotBuiltYet(); }
PENDING void Cmd_SendChangeChanel() { NotBuiltYet(); }
PENDING void Cmd_CT_Click_Normal(int) { NotBuiltYet(); }
PENDING void Cmd_CT_Click_Alarm(int) { NotBuiltYet(); }
PENDING void Cmd_CT_Click_PopUp(int) { NotBuiltYet(); }
PENDING void Cmd_CT_ChangeChatMode(int, int) { NotBuiltYet(); }
PENDING void Cmd_CT_Remove() { NotBuiltYet(); }
PENDING void Cmd_CT_Click_Total(int) { NotBuiltYet(); }
