#include "net/protocol/Login.h"
#include "scenes/SceneMgr.h"
#include "support/Packets.h"
#include "support/PlayerWindowTest.h"
#include "support/SampleTest.h"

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

// Its result, and then the same value throughout, so that what is the last of a list says so.
Bytes Plausible(int nResult, std::uint8_t value) {
    Bytes body(8000, value);
    std::memcpy(body.data(), &nResult, sizeof nResult);
    return body;
}

void ForEachMessage(std::initializer_list<LINE> lines, const std::function<void(LINE, Message)>& handle) {
    for (LINE line : lines)
        for (int type = 0; type < static_cast<int>(MSGT::TYPE_NUM); ++type)
            for (int id = 0; id < 200; ++id) {
                Message message(static_cast<MSGT>(type), static_cast<std::uint8_t>(id));
                // It would have the game look for hosts of any name.
                if (message != MessageOf<SERVER_INFO_NOTICE_S_TO_C>()) handle(line, message);
            }
}

}

TEST_F(PlayerWindowTest, NoReplyCanHarmTheGame) {
    std::mt19937 random;
    for (int nRound = 0; nRound < 3; ++nRound)
        ForEachMessage({LINE::LOGIN, LINE::GAME, LINE::CHAT, LINE::BATTLE}, [&](LINE line, Message message) {
            Net::Handle(line, PacketOf(message, Nonsense(random)));
        });
    AdvanceFrames(5);
}

// The line for logging in is down while he plays.
TEST_F(SampleTest, WhoHasAskedForNothingStaysWhereHeIs) {
    auto isAtHisBag = [] {
        return SceneMgr::CurScene() == eScene::Lobby && UIMgr::CurUIState() == eUI::Inven_Item;
    };
    auto goToBag = [&] {
        SceneMgr::ChangeScene(eScene::Lobby, eUI::Inven_Item, false, 0);
        return AdvanceUntil(isAtHisBag);
    };
    ASSERT_TRUE(goToBag());
    constexpr int Refused = 1000;
    for (const Bytes& body : {Plausible(Refused, 0), Plausible(0, 0), Plausible(0, 1)})
        ForEachMessage({LINE::GAME, LINE::CHAT, LINE::BATTLE}, [&](LINE line, Message message) {
            if (message == MessageOf<CLOSE_SOCKET_NOTICE_S_TO_C>()) return; // ends the game
            Net::Handle(line, PacketOf(message, body));
            if (isAtHisBag()) return;
            ADD_FAILURE() << NameOf(message) << " leads him to " << NameOf(UIMgr::CurUIState());
            ASSERT_TRUE(goToBag());
        });
}
