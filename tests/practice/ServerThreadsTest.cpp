#include "practice/Server.h"

#include "net/Handler.h"
#include "net/Net.h"
#include "net/protocol/Chat.h"
#include "support/GameTest.h"

namespace {

std::string heard;

void Ignore(bool, LINE, bool) {}

}

using PracticeServerThreads = GameTest;

TEST_F(PracticeServerThreads, EchoesChatAndIsFoundAgainAfterItsEnd) {
    Server::Open(0);
    int port = Server::Port();
    Net::AddHandler(
        Net::On<NOTICE_MSG_S_TO_C>("", [](const NOTICE_MSG_S_TO_C& recv) { heard = recv.szMsg; }));
    Net::Connect(LINE::CHAT, "", "127.0.0.1", port, Ignore);
    auto advanceUntil = [&](auto condition) {
        return AdvanceUntil([&] {
            Net::Update();
            return condition();
        });
    };
    auto isHeard = [&](std::string_view message) {
        MSG_REQ_C_TO_S req;
        req.szMsg = message;
        Net::Send(req);
        return advanceUntil([&] { return heard == message; });
    };

    EXPECT_TRUE(isHeard("Anybody there?"));
    Server::Close();
    EXPECT_TRUE(advanceUntil([] { return Net::eConnectState(LINE::CHAT) != CONNECT_STATE::CONNECT; }));
    Server::Open(port);
    EXPECT_TRUE(isHeard("Still there?"));
}
