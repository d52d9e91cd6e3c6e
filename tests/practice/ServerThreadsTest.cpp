/*
 * Runs the practice server and the game's network code in one process, joined by a real
 * connection. Say sends a line of chat, the handlers put the texts that arrive into heard, and
 * IsHeard lets time pass until the expected one is there. The server has to be open before the
 * game connects, as its port is known only then.
 */
#include "practice/Server.h"

#include "net/Handler.h"
#include "net/Net.h"
#include "net/protocol/Chat.h"
#include "net/protocol/System.h"
#include "net/protocol/User.h"
#include "platform/app/Folders.h"
#include "player/User.h"
#include "practice/Make.h"
#include "support/BadDisk.h"
#include "support/GameTest.h"

namespace {

// It isn't emptied between tests, so each has to wait for a text that no other test brings in.
std::set<std::string> heard;

void Ignore(bool, LINE, bool) {}

class PracticeServerThreads : public GameTest {
protected:
    PracticeServerThreads() {
        LoadContent(BUILT_CONTENT);
        // With port 0 the system picks a free one, which Server::Port then tells.
        Server::Open(0);
        Net::AddHandler(Net::On<NOTICE_MSG_S_TO_C>(
            "", [](const NOTICE_MSG_S_TO_C& recv) { heard.insert(ToText(recv.szMsg)); }));
        Net::Connect(LINE::CHAT, "", "127.0.0.1", Server::Port(), Ignore);
    }

    static void Say(std::string_view message) {
        MSG_REQ_C_TO_S req;
        req.szMsg = message;
        Net::Send(req);
    }
    bool AdvanceUntilTrue(const std::function<bool()>& condition) {
        return AdvanceUntil([&] {
            Net::Update();
            return condition();
        });
    }
    bool IsHeard(const std::string& message) {
        return AdvanceUntilTrue([&] { return heard.contains(message); });
    }
};

}

TEST_F(PracticeServerThreads, EchoesChatAndIsFoundAgainAfterItsEnd) {
    // Remembered before the end, so that the new server opens where the game looks for the old
    // one.
    int port = Server::Port();
    Say("Anybody there?");
    EXPECT_TRUE(IsHeard("Anybody there?"));
    Server::Close();
    // The game must have noticed the end first, or the next line could still go to the old
    // connection.
    EXPECT_TRUE(AdvanceUntilTrue([] { return Net::eConnectState(LINE::CHAT) != CONNECT_STATE::CONNECT; }));
    Server::Open(port);
    Say("Still there?");
    EXPECT_TRUE(IsHeard("Still there?"));
}

TEST_F(PracticeServerThreads, OthersSpeakWithoutBeingAsked) {
    Say("Anybody there?");
    EXPECT_TRUE(IsHeard("Hello! Good to see you."));
}

TEST_F(PracticeServerThreads, PlayerIsToldWhenHisProgressIsNotSaved) {
    ExpectError("the player's account");
    Net::AddHandler(Net::On<MESSAGE_NOTICE_S_TO_C>(
        "", [](const MESSAGE_NOTICE_S_TO_C& recv) { heard.insert(ToText(recv.szMessage)); }));
    Net::Connect(LINE::GAME, "", "127.0.0.1", Server::Port(), Ignore);
    // The disk is full before the first request on the game's line goes out, so the account can't
    // be saved when it begins.
    auto disk = BadDisk::Pretend(Folders::Own(), BadDisk::Kind::Full);
    User::GameID = "Mira";
    Net::Send(SERVER_TIME_REQ_C_TO_S());
    EXPECT_TRUE(IsHeard("Your progress isn't being saved. Is the disk full?"));
}
