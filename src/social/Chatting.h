#pragma once

// The chat.

enum class eChatting { Defalut, Notice, SystemAlram, EventAlram, Item, Unit, Guild, CNT };

namespace Chatting {

inline std::int64_t m_nGuildChannel = 0; // 0 for none
void ConnectGuildChannel();

void SendChattingMsg(std::string_view str, eChatting type, std::uint16_t wIdx);

void Show(bool bShow);
bool IsShow();

}
