#pragma once

#include "net/PacketQueue.h"

// One line to a server. Its threads only move bytes; all else happens once a frame on the main thread. What
// is sent while the line is down waits for the next connection. A line lasts as long as the program.

class Network {
public:
    // Whether the server was reached, and whether the line had set out for it by itself.
    using ConnectCallback = void (*)(bool bConnect, LINE nLine, bool bAuto);

    explicit Network(LINE nLine) : m_nLine(nLine) {}
    Network(const Network&) = delete;
    Network& operator=(const Network&) = delete;

    // Sets out for the server, which is looked up by its address where it has no host name. From here on the
    // line also comes back by itself. False, and nothing changes, while it isn't at rest, or without a
    // server.
    bool Connect(const std::string& strDomain, const std::string& strAddr, int nPort,
                 ConnectCallback callback);
    // What was sent just before still goes out.
    void Disconnect();
    void Send(PACKET packet) { m_SendQueue.Add(std::move(packet)); }
    // False, and nothing is sent, while this reply is still to come.
    bool SendOnce(PACKET packet, Message reply);
    // Although such a reply may still be to come.
    void SendEach(PACKET packet, Message reply);
    // Of these replies.
    int CountAwaited(Message reply) const;
    // Since the oldest request for this reply; none when nobody awaits it.
    std::optional<float> SecondsSince(Message reply) const;
    // It has come. False when nobody awaits it.
    bool EndWait(Message reply);
    // The request for it doesn't go out any more, unless it has.
    void Withdraw(Message reply);
    // The line has broken before such a reply came, and nobody has taken note of it yet.
    bool HasLost(Message reply) const { return m_aLost.Contains(reply); }
    // All of these. They no longer count as lost.
    List<Message> TakeLost() { return std::exchange(m_aLost, {}); }
    // What the last connection has left for the next one. It no longer waits.
    List<PACKET> TakeWaiting();
    // Forgets what waits to be sent or handled.
    void Clear();

    // Once a frame: tells how connecting went, hands on what has come, comes back when the connection is
    // lost.
    void Update();

    CONNECT_STATE eConnectState() const { return m_eConnectState; }

private:
    class Attempt;
    struct Connection;

    void Begin(bool bAutoReconnect);
    void EndAttempt();
    void SendThread(const Connection& connection);
    void RecvThread(Connection& connection);
    void Dispatch();
    List<Message> EndLostWaits(); // what will never come

    const LINE m_nLine;
    CONNECT_STATE m_eConnectState = CONNECT_STATE::DISCONNECT;
    bool m_bCmdConnect = false; // somebody wants the line to stand
    bool m_bAutoReconnect = false;
    float m_fNextTry = 0; // the real time from which the line may set out by itself
    std::string m_strHost;
    int m_nPort = 0;
    std::size_t m_nHostIndex = 0; // which of the server's addresses comes next
    ConnectCallback m_callback = nullptr;

    std::shared_ptr<Attempt> m_attempt;
    std::shared_ptr<Connection> m_connection;
    PacketQueue m_SendQueue, m_RecvQueue;

    struct Wait {
        Message request, reply;
        float fSince; // in real time
    };
    List<Wait> m_aWait;
    List<Message> m_aLost;
};
