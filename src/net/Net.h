#pragma once

#include "net/protocol/Login.h"

// The game's lines to its servers.

namespace Net {

// The game server that the player has logged in to.
inline SERVER_DATA m_GameServer;

}
