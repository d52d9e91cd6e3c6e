/*
 * Checks that scrambling a packet body is repeatable and reversible in three packet versions, and
 * pins the scrambled bytes of one short body.
 */
#include "net/protocol/NetSecurity.h"

using Bytes = std::vector<std::uint8_t>;

TEST(NetSecurity, ScrambledBodiesCanBeReadOneByOne) {
    const Bytes plain{0, 0, 0, 0, 255, 1, 2, 3, 'a', 'a', 'a', 0x5A};
    for (auto version :
         {PACKET_VERSION::PV_XOR, PACKET_VERSION::PV_LOCAL_KEY, PACKET_VERSION::PV_SESSION_KEY}) {
        Bytes first = plain, second = plain;
        NetSecurity::Encrypt(version, 77, first);
        // The same number and body must give the same bytes again, so nothing may carry over from
        // one body to the next.
        NetSecurity::Encrypt(version, 77, second);
        EXPECT_EQ(first, second);
        EXPECT_NE(first, plain);
        NetSecurity::Decrypt(version, 77, second);
        EXPECT_EQ(second, plain);
    }
}

// Every client and server that is out there reads these.
TEST(NetSecurity, ScramblesAsItAlwaysDid) {
    Bytes body{'g', 'a', 'm', 'e'};
    NetSecurity::Encrypt(PACKET_VERSION::PV_LOCAL_KEY, 0, body);
    EXPECT_EQ(body, Bytes({0xA4, 0x7D, 0x07, 0x82}));
}
