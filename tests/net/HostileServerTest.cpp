#include "net/Net.h"
#include "net/protocol/User.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerTest.h"

#include <random>

namespace {

using Bytes = std::vector<std::uint8_t>;

// Tells nonsense of many kinds to whoever connects. The same seed gives the same nonsense.
class HostileServer {
public:
    explicit HostileServer(unsigned nSeed) : m_random(nSeed), m_thread([this] { Serve(); }) {}
    ~HostileServer() {
        m_bStop = true;
        m_peer.Refuse();
        m_thread.join();
    }
    int Port() const { return m_peer.Port(); }
    int Connections() const { return m_nConnections; }

private:
    void Serve() {
        for (; !m_bStop; ++m_nConnections) {
            m_peer.Accept();
            try {
                for (int i = Below(20); i >= 0; --i) TellSomething();
            } catch (const ConnectionLost&) {
                // the game had enough
            }
            m_peer.Close();
        }
    }

    void TellSomething() {
        switch (Below(8)) {
        case 0: return m_peer.SendBytes(Noise(Below(100'000)));
        case 1: return m_peer.SendBytes(Bytes(1 + Below(40), static_cast<std::uint8_t>(Below(18))));
        case 2: // one byte after the other
            for (std::uint8_t byte : Noise(Below(50))) m_peer.SendBytes(std::span(&byte, 1));
            return;
        case 3: m_peer.Cut(Below(200)); return m_peer.Send(SomeMessage(300));
        case 4: // faster than anybody can listen
            for (int i = 0; i < 2000; ++i) m_peer.Send(SomeMessage(5));
            return;
        case 5: return m_peer.Send(SomeMessage(0xFFFF - 16));
        default:
            for (int i = Below(100); i >= 0; --i) m_peer.Send(SomeMessage(10'000));
        }
    }

    PACKET SomeMessage(int nMost) {
        // Most messages that mean something are of this type.
        MSGT type = Below(2) == 0 ? MSGT::USER : static_cast<MSGT>(Below(23));
        return PacketOf({type, static_cast<std::uint8_t>(Below(200))}, Noise(1 + Below(nMost)));
    }

    // Of all numbers, those at the edges hurt most.
    Bytes Noise(int nSize) {
        Bytes bytes(static_cast<std::size_t>(nSize), std::array<std::uint8_t, 3>{0, 1, 0xFF}[Below(3)]);
        if (Below(2) == 0)
            for (std::uint8_t& byte : bytes) byte = static_cast<std::uint8_t>(m_random());
        return bytes;
    }

    int Below(int nCount) { return static_cast<int>(m_random() % static_cast<unsigned>(nCount)); }

    Peer m_peer;
    std::mt19937 m_random;
    std::atomic<bool> m_bStop = false;
    std::atomic<int> m_nConnections = 0;
    std::thread m_thread;
};

int Setting(const char* name, int nUsual) {
    const char* text = std::getenv(name);
    return text ? std::atoi(text) : nUsual;
}

// Seconds that the processor has worked for this thread, however busy it is with others.
double WorkSoFar() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

class HostileServerTest : public PlayerTest {
protected:
    static void Tell(bool, LINE, bool) {}
};

}

// For a long run, HOSTILE_CONNECTIONS and HOSTILE_SEED can be set outside.
TEST_F(HostileServerTest, GameGoesOn) {
    {
        HostileServer server(Setting("HOSTILE_SEED", 1));
        double fBefore = WorkSoFar();
        for (int i = 0; i < Setting("HOSTILE_CONNECTIONS", 20); ++i)
            ASSERT_TRUE(AdvanceUntil([&] {
                EXPECT_LT(WorkSoFar(), fBefore + 5) << "a frame took too long";
                Net::Connect(LINE::GAME, "", "127.0.0.1", server.Port(), Tell);
                Net::Send(SERVER_TIME_REQ_C_TO_S());
                fBefore = WorkSoFar();
                return server.Connections() > i;
            }));
        Net::Disconnect(LINE::GAME);
    }
    // What it has said last belongs to its own session.
    Peer server;
    server.Connect(LINE::GAME);
    AP_UPDATE_RES_S_TO_C res;
    res.nAp = 123;
    server.Send(res);
    server.AdvanceUntilHandled();
    EXPECT_EQ(User::data.nAp, 123);
}
