/*
 * Packs a record behind its header for the socket, and reads such packets back. The header travels
 * plain and the record encrypted, so the receiver learns the length before it decrypts anything.
 * Both directions have to use the same Version, or the records come out as noise. Trouble on the
 * way leaves as ConnectionLost; a time-out before the first byte of a header is the one quiet
 * ending.
 */
#include "net/protocol/Packet.h"

#include "net/protocol/NetSecurity.h"
#include "platform/net/Threads.h"

static constexpr PACKET_VERSION Version = PACKET_VERSION::PV_LOCAL_KEY;

PACKET::PACKET(Message message, std::span<const std::byte> record) {
    auto* bytes = reinterpret_cast<const std::uint8_t*>(record.data());
    byData.assign(bytes, bytes + record.size());
    // Counts the header too: a record of 45 bytes gives 16 + 45 = 61. The static_assert in the
    // public constructor keeps the sum within 16 bits.
    head.H.m_wSize = static_cast<std::uint16_t>(sizeof head + record.size());
    head.H.m_byType = message.type;
    head.H.m_byMsg = message.id;
}

void SendPacket(const Socket& socket, PACKET packet) {
    // The packet came by value, so encrypting it in place leaves the caller's record readable.
    NetSecurity::Encrypt(Version, 0, packet.byData);
    auto* header = reinterpret_cast<const std::uint8_t*>(&packet.head);
    std::error_code error = socket.Send({header, sizeof packet.head});
    if (!error) error = socket.Send(packet.byData);
    if (error) throw ConnectionLost(error.message());
}

// False when nothing of it has come in time.
static bool ReceiveAll(const Socket& socket, std::span<std::uint8_t> bytes) {
    for (std::size_t at = 0; at < bytes.size();) {
        Received received = socket.Receive(bytes.subspan(at));
        switch (received.outcome) {
        case Reading::Bytes: at += received.count; break;
        case Reading::TryAgain: Threads::Sleep(std::chrono::milliseconds(10)); break;
        case Reading::Closed: throw ConnectionLost("closed by the other side");
        case Reading::TimedOut:
            // Once some bytes are taken from the stream, a quiet return would let the next read
            // start in the middle of a packet; so a time-out then counts as a failure.
            if (at == 0) return false;
            [[fallthrough]];
        case Reading::Failed: throw ConnectionLost(received.error.message());
        }
    }
    return true;
}

std::optional<PACKET> ReceivePacket(const Socket& socket) {
    PACKET packet;
    if (!ReceiveAll(socket, {reinterpret_cast<std::uint8_t*>(&packet.head), sizeof packet.head})) return {};
    // This also keeps the subtraction below from wrapping: 10 - 16 would ask for a huge unsigned
    // size.
    if (packet.head.H.m_wSize <= sizeof packet.head) throw ConnectionLost("a packet without a body");
    packet.byData.resize(packet.head.H.m_wSize - sizeof packet.head);
    // The header is already used up, so even a time-out without a single byte can't be retried
    // here.
    if (!ReceiveAll(socket, packet.byData)) throw ConnectionLost("the rest of a packet didn't come");
    NetSecurity::Decrypt(Version, 0, packet.byData);
    return packet;
}
