#pragma once

#include "net/protocol/Packet.h"

// Tells a test of each request before it goes out to a server.

namespace Net {

inline std::function<void(const PACKET& request)> m_Overhear;

}
