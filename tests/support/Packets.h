#pragma once

#include "net/Handler.h"
#include "ui/Connecting.h"

// Messages without a server and a line.

// What the game does when this one comes from its server.
template <class Record> void Come(const Record& recv, LINE line = MessageOf<Record>().Line()) {
    Net::Handle(line, PACKET(recv));
}

// The same while the player waits for it.
template <class Record> void ComeAwaited(const Record& recv) {
    CpUI_Connecting::WaitFor(MessageOf<Record>());
    Come(recv);
}

// A message with any body, and the header that belongs to it.
inline PACKET PacketOf(Message message, std::vector<std::uint8_t> body) {
    PACKET packet(Reply(), message);
    packet.byData = std::move(body);
    packet.head.H.m_wSize = static_cast<std::uint16_t>(sizeof packet.head + packet.byData.size());
    return packet;
}

// Only the first bytes of a record, as a server sends a list that isn't full.
template <class Record> PACKET Shortened(const Record& record, std::size_t size) {
    auto* bytes = reinterpret_cast<const std::uint8_t*>(&record);
    return PacketOf(MessageOf<Record>(), {bytes, bytes + std::min(size, sizeof record)});
}
