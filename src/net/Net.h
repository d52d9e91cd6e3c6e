#pragma once

#include "net/protocol/Login.h"
#include "net/protocol/Messages.h"

// The game's lines to its servers.

namespace Net {

// The game server that the player has logged in to.
inline SERVER_DATA m_GameServer, m_ChatServer;

// Tries again when a connection fails, and goes on when it stands. Called on other threads.
void ConnectCallback(bool bConnect, int nLine, bool bAuto);
void GameLineCallback(bool bConnect, int nLine, bool bAuto);
// False for a line that isn't closed.
bool Connect(LINE l, const std::string& strDomain, const std::string& strAddr, int nPort,
             void (*fn)(bool bConnect, int nLine, bool bAuto));

}
