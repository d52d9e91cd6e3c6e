#pragma once

#include "net/protocol/Messages.h"

// Bodies are scrambled on their way, so that nobody reads them in passing. This hides, it doesn't protect:
// who has the client has the numbers, too.

namespace NetSecurity {

// In place. Every body begins anew, so each can be read by itself. The session key counts for PV_SESSION_KEY
// alone.
void Encrypt(PACKET_VERSION ePacketVer, std::uint32_t dwSessionKey, std::span<std::uint8_t> body);
void Decrypt(PACKET_VERSION ePacketVer, std::uint32_t dwSessionKey, std::span<std::uint8_t> body);

}
