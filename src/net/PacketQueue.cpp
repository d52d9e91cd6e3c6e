#include "net/PacketQueue.h"

#include "platform/net/Threads.h"

bool PacketQueue::Add(PACKET packet) {
    std::lock_guard held(m_lock);
    if (!HasRoom()) return false;
    Append(std::move(packet));
    return true;
}

void PacketQueue::Add(PACKET packet, const std::stop_token& ended) {
    Threads::Wait([&] {
        std::unique_lock held(m_lock);
        if (!HasRoom()) m_changed.wait(held, ended, [this] { return HasRoom(); });
        if (HasRoom()) Append(std::move(packet));
    });
}

std::optional<PACKET> PacketQueue::Take() {
    std::lock_guard held(m_lock);
    if (m_packets.empty()) return {};
    return TakeFirst();
}

std::optional<PACKET> PacketQueue::Take(const std::stop_token& ended) {
    return Threads::Wait([&]() -> std::optional<PACKET> {
        std::unique_lock held(m_lock);
        if (m_packets.empty()) {
            ++m_nTakersWaiting;
            m_changed.notify_all();
            m_changed.wait(held, ended, [this] { return !m_packets.empty(); });
            --m_nTakersWaiting;
        }
        // What was added after the end belongs to the next connection.
        if (ended.stop_requested()) return {};
        return TakeFirst();
    });
}

void PacketQueue::WaitUntilDone() {
    std::unique_lock held(m_lock);
    m_changed.wait_for(held, std::chrono::milliseconds(10),
                       [this] { return m_packets.empty() && m_nTakersWaiting > 0; });
}

void PacketQueue::Append(PACKET packet) {
    m_nSize += SizeOf(packet);
    m_packets.push_back(std::move(packet));
    if (m_nTakersWaiting) m_changed.notify_all();
}

PACKET PacketQueue::TakeFirst() {
    PACKET packet = std::move(m_packets.front());
    m_packets.pop_front();
    bool bWasFull = !HasRoom();
    m_nSize -= SizeOf(packet);
    if (bWasFull) m_changed.notify_all();
    return packet;
}
