#include "net/Network.h"

#include "core/debug/CpDebug.h"
#include "net/Handler.h"
#include "platform/net/Threads.h"
#include "platform/tasks/Clock.h"
#include "platform/tasks/MainThread.h"

#include <ranges>

// The way to the server: the first of its addresses and, should that fail, up to three more. It is walked on
// other threads, which don't know the line; the line looks for the end, or gives it up.
class Network::Attempt : public std::enable_shared_from_this<Attempt> {
public:
    enum class eEnd { Open, Connected, Refused, NotFound };

    Attempt(std::string strHost, int nPort, std::size_t nHostIndex)
        : m_strHost(std::move(strHost)), m_nPort(nPort), m_nHostIndex(nHostIndex) {}

    void Begin() {
        Threads::Run("connect", [self = shared_from_this()] { self->Try(); });
    }
    void GiveUp() {
        m_bGivenUp = true;
        m_socket.Close();
    }

    eEnd End() const { return m_eEnd; }
    std::size_t HostIndex() const { return m_nHostIndex; }
    // These two once it has ended.
    const Socket& Reached() const { return m_socket; }
    std::string Failure() const { return m_error.message(); }

private:
    void Try() {
        List<HostAddress> addresses;
        if (std::error_code error = LookUp(m_strHost, addresses)) return EndWith(eEnd::NotFound, error);
        std::size_t at = m_nHostIndex < addresses.size() ? m_nHostIndex.load() : 0;
        m_nHostIndex = at + 1;
        std::error_code error =
            m_socket.Connect(addresses[at], m_nPort,
                             [self = shared_from_this()](std::error_code result) { self->Look(result); });
        if (error) return EndWith(eEnd::NotFound, error);
        if (m_bGivenUp) m_socket.Close();
    }

    void Look(std::error_code error) {
        constexpr int Retries = 3;
        if (m_bGivenUp) return m_socket.Close();
        if (!error) return EndWith(eEnd::Connected, error);
        if (m_nRetryConnect == Retries) return EndWith(eEnd::Refused, error);
        ++m_nRetryConnect;
        Try();
    }

    void EndWith(eEnd end, std::error_code error) {
        m_error = error;
        m_eEnd = end;
    }

    const std::string m_strHost;
    const int m_nPort;
    std::atomic<std::size_t> m_nHostIndex;
    int m_nRetryConnect = 0;
    Socket m_socket;
    std::error_code m_error;
    std::atomic<eEnd> m_eEnd = eEnd::Open;
    std::atomic<bool> m_bGivenUp = false;
};

template <class Work> static void UntilLost(const std::stop_source& ended, const Work& work) {
    try {
        work();
    } catch (const std::exception& error) {
        if (!ended.stop_requested())
            MainThread::Post([text = std::string(error.what())] { CpDebug::Log(text); });
    }
}

// Connections whose last words are on their way. The program ends when they are said.
static constinit std::atomic<int> leaving = 0;
static void WaitForLastWords() {
    while (int others = leaving) leaving.wait(others);
}

// One connection, for as long as it lasts. Both threads of it end with it.
struct Network::Connection {
    Socket socket;
    std::stop_source ended; // for the line, which may already have the next one
    std::stop_source closed;
    PacketQueue lastWords;

    void End() {
        ended.request_stop();
        closed.request_stop();
        socket.Close();
    }

    void SendLastWords() {
        UntilLost(ended, [&] {
            while (std::optional<PACKET> packet = lastWords.TakeOrWait(closed.get_token()))
                SendPacket(socket, std::move(*packet));
        });
    }

    // What was sent just before still goes out, unless the server has stopped reading.
    static void Leave(const std::shared_ptr<Connection>& connection, PacketQueue& rSent) {
        if (connection->ended.stop_requested()) return;
        connection->ended.request_stop();
        while (std::optional<PACKET> packet = rSent.Take()) connection->lastWords.Add(std::move(*packet));
        ++leaving;
        Threads::Run("leave", [connection] {
            connection->lastWords.WaitUntilDone(connection->closed.get_token());
            connection->End();
            --leaving;
            leaving.notify_all();
        });
        [[maybe_unused]] static const int registered = std::atexit(WaitForLastWords);
    }
};

bool Network::Connect(const std::string& strDomain, const std::string& strAddr, int nPort,
                      ConnectCallback callback) {
    const std::string& strHost = strDomain.empty() ? strAddr : strDomain;
    if (m_eConnectState != CONNECT_STATE::DISCONNECT || strHost.empty()) return false;
    m_strHost = strHost;
    m_nPort = nPort;
    m_callback = callback;
    // A line that is about to come back only does so sooner. Otherwise what the last session's server said is
    // no longer of interest.
    bool bComesBack = std::exchange(m_bCmdConnect, true);
    if (!bComesBack) {
        m_RecvQueue.Clear();
        m_aLost.clear();
    }
    Begin(bComesBack);
    return true;
}

void Network::Begin(bool bAutoReconnect) {
    m_bAutoReconnect = bAutoReconnect;
    m_eConnectState = CONNECT_STATE::TRYCONNECT;
    m_attempt = std::make_shared<Attempt>(m_strHost, m_nPort, m_nHostIndex);
    m_attempt->Begin();
}

void Network::Disconnect() {
    m_bCmdConnect = false;
    m_eConnectState = CONNECT_STATE::DISCONNECT;
    if (m_attempt) {
        m_nHostIndex = m_attempt->HostIndex();
        m_attempt->GiveUp();
        m_attempt = nullptr;
    }
    if (m_connection) {
        Connection::Leave(m_connection, m_SendQueue);
        m_connection = nullptr;
    }
    EndLostWaits();
}

bool Network::SendOnce(PACKET packet, Message reply) {
    if (SecondsSince(reply)) return false;
    SendEach(std::move(packet), reply);
    return true;
}

void Network::SendEach(PACKET packet, Message reply) {
    m_aWait.push_back({packet.What(), reply, Clock::RealTime()});
    Send(std::move(packet));
}

int Network::CountAwaited(Message reply) const {
    return static_cast<int>(std::ranges::count(m_aWait, reply, &Wait::reply));
}

std::optional<float> Network::SecondsSince(Message reply) const {
    auto wait = std::ranges::find(m_aWait, reply, &Wait::reply);
    if (wait == m_aWait.end()) return {};
    return Clock::RealTime() - wait->fSince;
}
bool Network::EndWait(Message reply) {
    auto wait = std::ranges::find(m_aWait, reply, &Wait::reply);
    if (wait == m_aWait.end()) return false;
    m_aWait.erase(wait);
    return true;
}

void Network::Withdraw(Message reply) {
    auto wait = std::ranges::find(m_aWait, reply, &Wait::reply);
    if (wait != m_aWait.end() && m_SendQueue.Remove(wait->request)) m_aWait.erase(wait);
}

// What hasn't gone out yet does so on the next connection: the newest of each kind.
List<Message> Network::EndLostWaits() {
    List<Wait> kept;
    List<Message> lost;
    for (const Wait& wait : m_aWait | std::views::reverse) {
        if (std::ranges::count(kept, wait.request, &Wait::request) < m_SendQueue.Count(wait.request))
            kept.insert(kept.begin(), wait);
        else
            lost.push_back(wait.reply);
    }
    m_aWait = kept;
    return lost;
}

List<PACKET> Network::TakeWaiting() {
    List<PACKET> aWaiting;
    while (std::optional<PACKET> packet = m_SendQueue.Take()) aWaiting.push_back(std::move(*packet));
    return aWaiting;
}

void Network::Clear() {
    m_aWait.clear();
    m_aLost.clear();
    m_SendQueue.Clear();
    m_RecvQueue.Clear();
}

void Network::Update() {
    if (m_attempt && m_attempt->End() != Attempt::eEnd::Open) EndAttempt();
    if (std::shared_ptr<Connection> connection = m_connection) {
        // Asked first: what came before the end is still handled.
        bool bLost = connection->ended.stop_requested();
        Dispatch();
        if (bLost && connection == m_connection) {
            m_connection = nullptr;
            m_eConnectState = CONNECT_STATE::DISCONNECT;
            std::ranges::copy(EndLostWaits(), std::back_inserter(m_aLost));
        }
    }
    if (m_eConnectState == CONNECT_STATE::DISCONNECT && m_bCmdConnect && Clock::RealTime() >= m_fNextTry)
        Begin(true);
}

void Network::EndAttempt() {
    constexpr float Pause = 1;
    std::shared_ptr<Attempt> attempt = std::exchange(m_attempt, nullptr);
    m_nHostIndex = attempt->HostIndex();
    m_fNextTry = Clock::RealTime() + Pause;
    std::shared_ptr<Connection> connection;
    if (attempt->End() == Attempt::eEnd::Connected)
        connection = std::make_shared<Connection>(attempt->Reached());
    m_connection = connection;
    m_eConnectState = connection ? CONNECT_STATE::CONNECT : CONNECT_STATE::DISCONNECT;
    if (attempt->End() == Attempt::eEnd::NotFound)
        CpDebug::Log("Connect" + attempt->Failure());
    else if (!connection)
        Log::Write("Handler" + attempt->Failure());
    Guard("connected", [&] { m_callback(connection != nullptr, m_nLine, m_bAutoReconnect); });
    if (!connection || connection != m_connection) return;
    Threads::Run("send", [this, connection] {
        SendThread(*connection);
        connection->SendLastWords();
    });
    Threads::Run("receive", [this, connection] { RecvThread(*connection); });
}

// Whoever can't send any more may still have something to hear, so this ends no connection.
void Network::SendThread(const Connection& connection) {
    UntilLost(connection.ended, [&] {
        while (std::optional<PACKET> packet = m_SendQueue.TakeOrWait(connection.ended.get_token()))
            SendPacket(connection.socket, std::move(*packet));
    });
}

void Network::RecvThread(Connection& connection) {
    UntilLost(connection.ended, [&] {
        for (;;)
            if (std::optional<PACKET> packet = ReceivePacket(connection.socket))
                m_RecvQueue.AddOrWait(std::move(*packet), connection.ended.get_token());
    });
    connection.End();
}

void Network::Dispatch() {
    const std::shared_ptr<Connection> connection = m_connection;
    // A server that never stops must not stop the game, and one that only talks must not fill its memory with
    // answers. What comes behind a message that has closed the line is of no interest.
    for (std::size_t nSize = 0;
         nSize < PacketQueue::Most && m_SendQueue.HasRoom() && m_connection == connection;) {
        std::optional<PACKET> packet = m_RecvQueue.Take();
        // A type that nobody knows ends this frame's work, too.
        if (!packet || packet->head.H.m_byType >= static_cast<int>(MSGT::TYPE_NUM)) return;
        nSize += PacketQueue::SizeOf(*packet);
        Net::Handle(m_nLine, *packet);
    }
}
