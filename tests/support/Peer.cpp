#include "support/Peer.h"

#include "net/protocol/NetSecurity.h"

Peer::Peer(int nPort) {
    if (std::error_code error = m_server.Listen(nPort)) throw std::system_error(error);
    m_nPort = m_server.Port();
}

void Peer::Accept() {
    m_client = m_server.Accept();
    m_client.SetTimeout(std::chrono::seconds(10));
}

std::optional<PACKET> Peer::Next() { return ReceivePacket(m_client); }

PACKET Peer::Expect(Message message, std::string_view strRecord) {
    std::optional<PACKET> packet = Next();
    if (!packet) throw std::runtime_error(fmt::format("the server waits for {} in vain", strRecord));
    Message came = packet->What();
    if (came != message)
        throw std::runtime_error(fmt::format("the server waits for {} and gets {}", strRecord, NameOf(came)));
    return std::move(*packet);
}

void Peer::Send(PACKET packet) {
    std::this_thread::sleep_for(m_delay);
    if (m_nToDrop > 0) {
        --m_nToDrop;
    } else if (!m_nCutAfter) {
        SendPacket(m_client, std::move(packet));
    } else {
        auto* head = reinterpret_cast<const std::uint8_t*>(&packet.head);
        std::vector<std::uint8_t> bytes(head, head + sizeof packet.head);
        NetSecurity::Encrypt(PACKET_VERSION::PV_LOCAL_KEY, 0, packet.byData);
        bytes.insert(bytes.end(), packet.byData.begin(), packet.byData.end());
        bytes.resize(std::min(bytes.size(), *std::exchange(m_nCutAfter, std::nullopt)));
        SendBytes(bytes);
        Close();
    }
}

void Peer::SendBytes(std::span<const std::uint8_t> bytes) {
    if (std::error_code error = m_client.Send(bytes)) throw ConnectionLost(error.message());
}
