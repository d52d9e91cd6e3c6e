#include "social/Chatting.h"

#include "pending/NotBuiltYet.h"

void Chatting::ConnectGuildChannel() { NotBuiltYet(); }
void Chatting::SendChattingMsg(std::string_view, eChatting, std::uint16_t) { NotBuiltYet(); }
