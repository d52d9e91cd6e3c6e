#pragma once

#include "net/protocol/Packet.h"

// The other end of a line: plays one of the game's servers on this machine, step by step. What doesn't go as
// it expects raises an error, which fails the test.
//
//     Peer server;
//     Net::Connect(LINE::LOGIN, "", "127.0.0.1", server.Port(), Net::ConnectCallback);
//     server.Accept();
//     auto req = server.Expect<LOGIN_REQ_C_TO_S>();
//     server.Send(LOGIN_RES_S_TO_C{…});

class Peer {
public:
    // Waits at the port for who wants to connect; 0 takes any free one.
    explicit Peer(int nPort = 0);
    int Port() const { return m_nPort; }
    // The next one who has connected, in place of the one before.
    void Accept();

    // The next packet, which must carry this record.
    template <class Record> Record Expect(Message message = MessageOf<Record>()) {
        return Expect(message, TypeName<Record>()).template As<Record>();
    }
    // None when nothing has come for a while.
    std::optional<PACKET> Next();

    template <class Record> void Send(const Record& record, Message message = MessageOf<Record>()) {
        Send(PACKET(record, message));
    }
    void Send(PACKET packet);
    // Whatever it is.
    void SendBytes(std::span<const std::uint8_t> bytes);

    // Troubles on command. From now on every packet is late; the next ones get lost; the next one breaks off
    // after some bytes, and the connection with it.
    void Delay(std::chrono::milliseconds time) { m_delay = time; }
    void Drop(int nPackets = 1) { m_nToDrop = nPackets; }
    void Cut(std::size_t nAfter) { m_nCutAfter = nAfter; }
    void Close() { m_client.Close(); }
    // From now on nobody can connect.
    void Refuse() { m_server.Close(); }

private:
    PACKET Expect(Message message, std::string_view strRecord);

    Socket m_server, m_client;
    int m_nPort = 0;
    std::chrono::milliseconds m_delay{0};
    int m_nToDrop = 0;
    std::optional<std::size_t> m_nCutAfter;
};
