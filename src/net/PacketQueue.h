#pragma once

#include "net/protocol/Packet.h"

#include <condition_variable>
#include <stop_token>

// Packets that one thread hands to another, in order. A connection's own threads wait here until there is
// something to do, or until the connection has ended.

class PacketQueue {
public:
    // False, and the packet is dropped, when more has piled up than any game needs.
    bool Add(PACKET packet);
    // Waits for room.
    void Add(PACKET packet, const std::stop_token& ended);

    std::optional<PACKET> Take();
    // Waits for a packet; none when the connection has ended.
    std::optional<PACKET> Take(const std::stop_token& ended);

    // Gives whoever takes them the time to be done with all packets, but not for long.
    void WaitUntilDone();

    // Memory that the packets may take up.
    static constexpr std::size_t Most = 8 << 20;
    static std::size_t SizeOf(const PACKET& packet) { return sizeof packet + packet.byData.size(); }

private:
    bool HasRoom() const { return m_nSize < Most; }
    void Append(PACKET packet);
    PACKET TakeFirst();

    std::mutex m_lock;
    std::condition_variable_any m_changed;
    std::deque<PACKET> m_packets;
    std::size_t m_nSize = 0;
    int m_nTakersWaiting = 0;
};
