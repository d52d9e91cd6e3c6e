/*
 * Scrambles and restores message bodies in place, by a method chosen per packet version. Encrypt
 * and Decrypt share one routine and differ only in the Way they pass, which keeps both directions
 * in step.
 */
#include "net/protocol/NetSecurity.h"

namespace {

// Clients and servers must hold the same.
constexpr std::uint32_t LocalSeed = 0x5A17C3E9;
struct Stream {
    std::uint32_t multiplier, addend;
};
constexpr Stream Local{1664525, 1013904223};
constexpr Stream Session{22695477, 1};

enum class Way { In, Out };

// The state follows the scrambled bytes, which both sides know.
template <Way way> void Run(Stream stream, std::uint32_t state, std::span<std::uint8_t> body) {
    for (std::uint8_t& byte : body) {
        auto other = static_cast<std::uint8_t>(byte ^ (state >> 8));
        // Picks the scrambled byte for either direction before byte is overwritten. With
        // PV_LOCAL_KEY the first state gives 0xC3, so 0x01 goes out as 0xC2 and comes back as
        // 0x01, and both sides feed 0xC2 into the next state.
        std::uint8_t scrambled = way == Way::Out ? other : byte;
        byte = other;
        state = (state + scrambled) * stream.multiplier + stream.addend;
    }
}

template <Way way>
void Run(PACKET_VERSION ePacketVer, std::uint32_t dwSessionKey, std::span<std::uint8_t> body) {
    switch (ePacketVer) {
    case PACKET_VERSION::PV_XOR:
        // Inverting twice restores the byte, so both ways do the same.
        for (std::uint8_t& byte : body) byte = ~byte;
        break;
    case PACKET_VERSION::PV_LOCAL_KEY: Run<way>(Local, LocalSeed, body); break;
    case PACKET_VERSION::PV_SESSION_KEY: Run<way>(Session, dwSessionKey, body); break;
    case PACKET_VERSION::PV_SIZE: break;
    }
}

}

void NetSecurity::Encrypt(PACKET_VERSION ePacketVer, std::uint32_t dwSessionKey,
                          std::span<std::uint8_t> body) {
    Run<Way::Out>(ePacketVer, dwSessionKey, body);
}

void NetSecurity::Decrypt(PACKET_VERSION ePacketVer, std::uint32_t dwSessionKey,
                          std::span<std::uint8_t> body) {
    Run<Way::In>(ePacketVer, dwSessionKey, body);
}
