#pragma once

#include "net/protocol/Guild.h"
#include "platform/tasks/Task.h"
#include "social/ChatLine.h"

// The chat: what is said in the player's channel and in his guild, and what others have found. He reads it in
// a window; while that is closed, new lines pass by in a strip.

namespace Chatting {

// For as long as the game runs: tells the chat server that the player is still there.
Task CoUpdate();

void Show(bool bShow);
bool IsShow();

inline ChatLines m_ChatList, m_GuildChatList, m_AlramChatList;
// For the next player.
void Forget();

// To the channel, or to the guild. Also tells everybody of an item or a hero that the player has found.
void SendChattingMsg(std::string_view str, eChatting type, std::uint16_t wIdx);
// The number that the player has typed.
void Send_ChatChanel_Change(std::string_view str);

inline std::int64_t m_nGuildChannel = 0; // 0 for none
void ConnectGuildChannel();
void GuildChannelDisconnet(); // what was said there goes with it

// The server's replies
void RecvChatInfo(const CONNECT_RES_S_TO_C& recv);
void Recv_ChatChanel_Change(const CHANGE_CHANNEL_RES_S_TO_C& recv);
void RecvNoticeMsg(const NOTICE_MSG_S_TO_C& recv);
void RecvBroadCastingMsg(const BROADCASTING_MSG_S_TO_C& recv);
void RecvGuildChattingInfoRes(const GUILD_CHAT_INFO_RES_S_TO_C& recv);

}
