/*
 * Plays a server for the game within the same process and thread, so each wait for the game has to
 * let frames pass. Connect starts the game's attempt, accepts it and advances until the line
 * stands; after that, packets go both ways through m_client. A mark sent behind everything else
 * shows either side that nothing sent earlier is still to come. What goes wrong is thrown as an
 * exception.
 */
#include "support/Peer.h"

#include "game/Main.h"
#include "net/Handler.h"
#include "net/Net.h"
#include "net/protocol/NetSecurity.h"
#include "tour/Playing.h"

namespace {

// Does for the lines what a started game does by itself.
class LineDriver : public Component {
public:
    // The lines are updated at the same place in the frame as Main would do it.
    static constexpr int Order = Main::Order;

    void OnUpdate() override {
        // An enabled Main sees to the lines itself, so the driver keeps still then.
        if (!Main::Instance() || !Main::Instance()->IsEnabled()) Net::Update();
    }
};

// Sent behind all others, in both directions. No feature uses it.
const Message Mark(MSGT::USER, 255);

}

Peer::Peer(int nPort) {
    if (std::error_code error = m_server.Listen(nPort)) throw std::system_error(error);
    m_nPort = m_server.Port();
    // One driver serves all peers and outlives level loads. A later peer makes another only if
    // this reference has become empty.
    static Ref<LineDriver> driver;
    if (driver) return;
    driver = Object::Make("lines")->Add<LineDriver>();
    driver->Owner().SurviveLevelLoads();
}

void Peer::Connect(LINE line, Network::ConnectCallback callback) {
    m_line = line;
    if (!Net::Connect(line, "", "127.0.0.1", m_nPort, callback))
        throw std::logic_error("the line stands already, or tries to");
    Accept();
    if (!Playing::AdvanceUntil([=] { return Net::eConnectState(line) == CONNECT_STATE::CONNECT; }))
        throw std::runtime_error("the game doesn't connect");
}

void Peer::Accept() {
    m_client = m_server.Accept();
    // A game that sends nothing then makes the test fail after a while, instead of blocking it for
    // good.
    m_client.SetTimeout(std::chrono::seconds(50));
}

PACKET Peer::Receive(std::string_view strAwaited) {
    std::optional<PACKET> packet = ReceivePacket(m_client);
    if (!packet) throw std::runtime_error(fmt::format("the server waits for {} in vain", strAwaited));
    return std::move(*packet);
}

PACKET Peer::Expect(Message message, std::string_view strRecord) {
    PACKET packet = Receive(strRecord);
    if (packet.What() == message) return packet;
    throw std::runtime_error(
        fmt::format("the server waits for {} and gets {}", strRecord, NameOf(packet.What())));
}

void Peer::Send(PACKET packet) {
    // Without a cut the packet takes the usual way. Otherwise its bytes are put together here,
    // header first and then the encrypted body, and shortened: after Cut(10) ten bytes go out, or
    // the whole packet if it is shorter. The exchange clears the cut, so it holds for one packet.
    if (!m_nCutAfter) return SendPacket(m_client, std::move(packet));
    auto* head = reinterpret_cast<const std::uint8_t*>(&packet.head);
    std::vector<std::uint8_t> bytes(head, head + sizeof packet.head);
    NetSecurity::Encrypt(PACKET_VERSION::PV_LOCAL_KEY, 0, packet.byData);
    bytes.insert(bytes.end(), packet.byData.begin(), packet.byData.end());
    bytes.resize(std::min(bytes.size(), *std::exchange(m_nCutAfter, std::nullopt)));
    SendBytes(bytes);
    Close();
}

void Peer::SendBytes(std::span<const std::uint8_t> bytes) {
    if (std::error_code error = m_client.Send(bytes)) throw ConnectionLost(error.message());
}

void Peer::AdvanceUntilHandled() {
    // Static, because the handler can outlive this call. The count is compared with its value
    // before the wait, so marks from earlier calls don't end it.
    static int nHandled = 0;
    Net::AddHandler({"mark", m_line, Mark, [](const PACKET&) { ++nHandled; }});
    Send(Reply(), Mark);
    if (!Playing::AdvanceUntil([nBefore = nHandled] { return nHandled > nBefore; }))
        throw std::runtime_error("the game doesn't listen");
}

List<PACKET> Peer::TakeRest() {
    // The game sends the mark behind its own packets, so reading up to it yields exactly those and
    // needn't wait for a timeout. The mark itself isn't in the list.
    Net::Send(m_line, PACKET(Reply(), Mark));
    List<PACKET> packets;
    for (PACKET packet = Next(); packet.What() != Mark; packet = Next()) packets.push_back(std::move(packet));
    return packets;
}

List<std::string> Peer::Rest() {
    List<std::string> names;
    for (const PACKET& packet : TakeRest()) names.push_back(NameOf(packet.What()));
    return names;
}
