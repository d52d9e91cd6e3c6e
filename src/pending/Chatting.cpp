/*
 * Chat placeholders: no channel is joined, and message, type and number are dropped.
 */
#include "social/Chatting.h"

#include "pending/NotBuiltYet.h"

PENDING void Chatting::ConnectGuildChannel() { NotBuiltYet(); }
PENDING void Chatting::SendChattingMsg(std::string_view, eChatting, std::uint16_t) { NotBuiltYet(); }
