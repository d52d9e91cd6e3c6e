#pragma once

#include "net/Network.h"
#include "net/protocol/Login.h"

// The game's lines to its four servers. Features send requests and forget about them:
//
//     DELETE_NOTE_REQ_C_TO_S req;
//     req.tTime = note->date;
//     Net::Send(req);
//
// The reply comes to whom HandlerTable.cpp names, in the frame after it has arrived.

namespace Net {

void Send(LINE line, PACKET packet);
// The record goes to the server that takes its message, as soon as the line stands. Only a record that
// travels as several messages needs one named.
template <class Record> void Send(const Record& record, Message message = MessageOf<Record>()) {
    Send(message.Line(), PACKET(record, message));
}

// From now on the line stands, or tries to; false while it does already. Host names go before addresses.
bool Connect(LINE line, const std::string& strDomain, const std::string& strAddr, int nPort,
             Network::ConnectCallback callback);
void Disconnect(LINE line);
CONNECT_STATE eConnectState(LINE line);

// What it means for the game that a line stands, or that its server can't be reached: the second for the game
// line, the first for all others.
void ConnectCallback(bool bConnect, LINE nLine, bool bAuto);
void GameLineCallback(bool bConnect, LINE nLine, bool bAuto);

// The line that has last stood of those for logging in and playing; MAX before the first.
LINE GetCurrentLine();

// All login servers listen at this one; a test has its own.
inline int m_nLogInPort = 10000;
// Picked from the login server's list.
inline SERVER_DATA m_GameServer, m_ChatServer, m_BattleServer;

// For the object that drives the game: before all else, first in every frame, and at the end.
void Init();
void Update();
void Release();

}
