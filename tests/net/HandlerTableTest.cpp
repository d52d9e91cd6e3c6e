#include "net/protocol/Login.h"
#include "support/Packets.h"
#include "support/PlayerWindowTest.h"

#include <random>

namespace {

using Bytes = std::vector<std::uint8_t>;

// A body of one value throughout, at the edges of what numbers can be, or of anything. Half of them claim
// success first; half are so short that they count entries which they don't bring.
Bytes Nonsense(std::mt19937& random) {
    constexpr std::uint8_t edges[] = {0, 1, 0x7F, 0x80, 0xFF};
    unsigned nMost = random() % 2 == 0 ? 40 : 8000;
    Bytes body(random() % nMost, edges[random() % std::size(edges)]);
    if (random() % 2 == 0)
        for (std::uint8_t& byte : body) byte = static_cast<std::uint8_t>(random());
    if (random() % 2 == 0) std::fill_n(body.begin(), std::min<std::size_t>(body.size(), 4), 0);
    return body;
}

// It would have the game look for hosts of any name.
bool ConnectsTheGame(Message message) {
    Message servers = MessageOf<SERVER_INFO_NOTICE_S_TO_C>();
    return message.type == servers.type && message.id == servers.id;
}

}

TEST_F(PlayerWindowTest, NoReplyCanHarmTheGame) {
    std::mt19937 random;
    for (int nRound = 0; nRound < 3; ++nRound)
        for (LINE line : {LINE::LOGIN, LINE::GAME, LINE::CHAT, LINE::BATTLE})
            for (int type = 0; type < static_cast<int>(MSGT::TYPE_NUM); ++type)
                for (int id = 0; id < 200; ++id) {
                    Message message(static_cast<MSGT>(type), static_cast<std::uint8_t>(id));
                    if (ConnectsTheGame(message)) continue;
                    Net::Handle(line, PacketOf(message, Nonsense(random)));
                }
    AdvanceFrames(5);
}
