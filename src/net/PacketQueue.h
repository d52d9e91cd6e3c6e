#pragma once

#include "net/protocol/Packet.h"

#include <condition_variable>
#include <stop_token>

// Packets that one thread hands to another, in order. A connection's own threads wait here until there is
// something to do, or until the connection has ended.

class PacketQueue {
public:
    void Add(PACKET packet);
    // Waits while more has piled up than any game needs.
    void AddOrWait(PACKET packet, const std::stop_token& ended);
    bool HasRoom();
    std::ptrdiff_t Count(Message message);
    // All of this kind; false when there are none.
    bool Remove(Message message);

    // The oldest one.
    std::optional<PACKET> Take();
    // Waits for one; none when the connection has ended.
    std::optional<PACKET> TakeOrWait(const std::stop_token& ended);

    void Clear() {
        while (Take()) {}
    }

    // Gives whoever takes the packets the time to be done with all of them, but not for long.
    void WaitUntilDone(const std::stop_token& ended);

    // Memory that the packets should take up at most.
    static constexpr std::size_t Most = 8 << 20;
    static std::size_t SizeOf(const PACKET& packet) { return sizeof packet + packet.byData.size(); }

private:
    void Append(PACKET packet);
    std::optional<PACKET> TakeUnless(const std::stop_token& ended);

    std::mutex m_lock;
    std::condition_variable_any m_changed;
    std::deque<PACKET> m_packets;
    std::size_t m_nSize = 0;
    int m_nTakersWaiting = 0;
};
