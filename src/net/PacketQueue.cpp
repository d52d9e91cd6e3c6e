/*
 * Hands packets from thread to thread in the order they were added. One lock guards the list, its
 * summed size and the count of sleeping takers; adders, takers and WaitUntilDone share one
 * condition variable, so each wake-up goes to all of them. AddOrWait holds back by that size,
 * while Add ignores the bound.
 */
#include "net/PacketQueue.h"

#include "platform/net/Threads.h"

void PacketQueue::Add(PACKET packet) {
    std::lock_guard held(m_lock);
    Append(std::move(packet));
}

void PacketQueue::Append(PACKET packet) {
    m_nSize += SizeOf(packet);
    m_packets.push_back(std::move(packet));
    // Only a sleeping taker gains from a new packet; the other sleepers wait for packets to go.
    if (m_nTakersWaiting > 0) m_changed.notify_all();
}

void PacketQueue::AddOrWait(PACKET packet, const std::stop_token& ended) {
    if (!HasRoom())
        Threads::Wait([&] {
            std::unique_lock held(m_lock);
            m_changed.wait(held, ended, [this] { return m_nSize < Most; });
        });
    std::lock_guard held(m_lock);
    // After the end the queue may be the next connection's.
    if (m_nSize < Most && !ended.stop_requested()) Append(std::move(packet));
}

bool PacketQueue::HasRoom() {
    std::lock_guard held(m_lock);
    return m_nSize < Most;
}

std::ptrdiff_t PacketQueue::Count(Message message) {
    std::lock_guard held(m_lock);
    return std::ranges::count(m_packets, message, &PACKET::What);
}

bool PacketQueue::Remove(Message message) {
    std::lock_guard held(m_lock);
    return std::erase_if(m_packets, [&](const PACKET& packet) {
               if (packet.What() != message) return false;
               m_nSize -= SizeOf(packet);
               return true;
           }) > 0;
}

// An empty token never reports a stop, so only an empty queue yields nothing here.
std::optional<PACKET> PacketQueue::Take() { return TakeUnless({}); }

std::optional<PACKET> PacketQueue::TakeOrWait(const std::stop_token& ended) {
    for (;;) {
        std::optional<PACKET> packet = TakeUnless(ended);
        if (packet || ended.stop_requested()) return packet;
        Threads::Wait([&] {
            std::unique_lock held(m_lock);
            ++m_nTakersWaiting;
            // Wakes WaitUntilDone: a taker that is back for more has finished with its previous
            // packet.
            m_changed.notify_all();
            m_changed.wait(held, ended, [this] { return !m_packets.empty(); });
            --m_nTakersWaiting;
        });
    }
}

std::optional<PACKET> PacketQueue::TakeUnless(const std::stop_token& ended) {
    std::lock_guard held(m_lock);
    // What was added after the end belongs to the next connection.
    if (m_packets.empty() || ended.stop_requested()) return {};
    PACKET packet = std::move(m_packets.front());
    m_packets.pop_front();
    // Add may have gone far past Most, so one take needn't make room; whoever wakes tests the size
    // again.
    bool bWasFull = m_nSize >= Most;
    m_nSize -= SizeOf(packet);
    if (bWasFull) m_changed.notify_all();
    return packet;
}

// An empty list alone isn't enough, as the last packet may be taken but still in work. Gives up
// after a second.
void PacketQueue::WaitUntilDone(const std::stop_token& ended) {
    std::unique_lock held(m_lock);
    m_changed.wait_for(held, ended, std::chrono::seconds(1),
                       [this] { return m_packets.empty() && m_nTakersWaiting > 0; });
}
