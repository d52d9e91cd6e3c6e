#pragma once

#include "net/Network.h"

// The other end of a line: plays one of the game's servers on this machine, step by step. What doesn't go as
// it expects raises an error, which fails the test. While there is one, a game that wasn't started hears its
// servers in every frame, too.
//
//     Peer server;
//     server.Connect(LINE::LOGIN);
//     auto req = server.Expect<LOGIN_REQ_C_TO_S>();
//     server.Send(LOGIN_RES_S_TO_C{…});

class Peer {
public:
    // Waits at the port for who wants to connect; 0 takes any free one.
    explicit Peer(int nPort = 0);
    int Port() const { return m_nPort; }
    // Frames pass until the game's line to it stands.
    void Connect(
        LINE line, Network::ConnectCallback callback = [](bool, LINE, bool) {});
    // The next one who has connected, in place of the one before.
    void Accept();

    // The next packet, which must carry this record.
    template <class Record> Record Expect(Message message = MessageOf<Record>()) {
        return Expect(message, TypeName<Record>()).template As<Record>();
    }
    PACKET Next() { return Receive("anything"); }

    template <class Record> void Send(const Record& record, Message message = MessageOf<Record>()) {
        Send(PACKET(record, message));
    }
    void Send(PACKET packet);
    // Whatever it is.
    void SendBytes(std::span<const std::uint8_t> bytes);

    // Frames pass until the game has handled all that was sent to it.
    void AdvanceUntilHandled();
    // All that the game has sent besides, and the names of these messages; empty when it has sent no more.
    List<PACKET> TakeRest();
    List<std::string> Rest();

    // The next packet breaks off after some bytes, and the connection with it.
    void Cut(std::size_t nAfter) { m_nCutAfter = nAfter; }
    void Close() { m_client.Close(); }
    // From now on nobody can connect.
    void Refuse() { m_server.Close(); }

private:
    PACKET Expect(Message message, std::string_view strRecord);
    PACKET Receive(std::string_view strAwaited);

    Socket m_server, m_client;
    int m_nPort = 0;
    LINE m_line = LINE::GAME;
    std::optional<std::size_t> m_nCutAfter;
};
