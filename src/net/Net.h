#pragma once

#include "net/Network.h"
#include "net/protocol/Login.h"

// The game's lines to its four servers. Features send requests and forget about them:
//
//     DELETE_NOTE_REQ_C_TO_S req;
//     req.tTime = note->date;
//     Net::Send(req);
//
// The reply comes to whom the row of its message names, in the frame after it has arrived; see Handler.h.

namespace Net {

void Send(LINE line, PACKET packet);
// The record goes to the server that takes its message, as soon as the line stands. Only a record that
// travels as several messages needs one named.
template <class Record> void Send(const Record& record, Message message = MessageOf<Record>()) {
    Send(message.Line(), PACKET(record, message));
}

// Most requests have their replies behind them in the lists of messages.
constexpr Message ReplyTo(Message request) { return {request.type, std::uint8_t(request.id + 1)}; }

// For what uses something up, so that a second press can't do it twice: until the reply has come, or the line
// is lost, nothing more is sent that would get the same one. False then.
bool SendOnce(PACKET packet, Message reply);
template <class Record> bool SendOnce(const Record& record, Message reply = ReplyTo(MessageOf<Record>())) {
    return SendOnce(PACKET(record), reply);
}
// The reply has come.
void EndWait(LINE line, Message reply);

// From now on the line stands, or tries to; false while it does already. Host names go before addresses.
bool Connect(LINE line, const std::string& strDomain, const std::string& strAddr, int nPort,
             Network::ConnectCallback callback);
void Disconnect(LINE line);
// Forgets what waits to be sent or handled.
void Clear(LINE line);
CONNECT_STATE eConnectState(LINE line);

// The line that has last stood of those for logging in and playing; MAX before the first.
inline LINE m_eLastLine = LINE::MAX;

// All login servers listen at this one; a test has its own.
inline int m_nLogInPort = 10000;
// Picked from the login server's list.
inline SERVER_DATA m_GameServer, m_ChatServer, m_BattleServer;

// For the object that drives the game: first in every frame, and at the end.
void Update();
void Release();

}
