#pragma once

#include "data/tables/ItemTbl.h"
#include "net/protocol/Chat.h"
#include "net/protocol/Guild.h"
#include "platform/tasks/Task.h"

// The chat.

enum class eChatting { Defalut, Notice, SystemAlram, EventAlram, Item, Unit, Guild, CNT };

namespace Chatting {

void Init();
// For as long as the game runs: tells the chat server that the player is still there.
Task CoUpdate();

inline std::int64_t m_nGuildChannel = 0; // 0 for none
void ConnectGuildChannel();
void GuildChannelDisconnet();

void RecvNoticeMsg(const NOTICE_MSG_S_TO_C& recv);
void SendChattingMsg(std::string_view str, eChatting type, std::uint16_t wIdx);

void Show(bool bShow);
bool IsShow();
// The item or hero that a line of the chat announces; none of both for others.
struct Announced {
    Row<CItemData> item;
    Row<CUnitData> unit;
};
Announced GetAnnounced(int nListIdx);

// The server's replies
void RecvChatInfo(const CONNECT_RES_S_TO_C& recv);
void Recv_ChatChanel_Change(const CHANGE_CHANNEL_RES_S_TO_C& recv);
void RecvBroadCastingMsg(const BROADCASTING_MSG_S_TO_C& recv);
void RecvGuildChattingInfoRes(const GUILD_CHAT_INFO_RES_S_TO_C& recv);

}
