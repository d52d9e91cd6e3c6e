/*
 * Runs the game's lines over real sockets against a Peer on the same machine, and checks
 * connecting, sending, losing the line and coming back. Connection callbacks and the handler for
 * AP updates write what they hear into one list, and the tests compare that list with what should
 * have been told, in order. Network work goes on beside the test, but its results reach the game
 * only as frames are advanced. So a test first lets things arrive and then advances. The later
 * tests use the game's own callback and a second Peer for chat.
 */
#include "net/Net.h"

#include "net/Handler.h"
#include "net/protocol/Chat.h"
#include "net/protocol/NetSecurity.h"
#include "net/protocol/Note.h"
#include "net/protocol/Party.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "session/Lines.h"
#include "support/GameTest.h"
#include "support/Peer.h"

namespace {

// What the game has been told, in order.
List<std::string> told;

void Tell(bool bConnect, LINE, bool bAuto) {
    told.push_back(std::string(bConnect ? "connected" : "failed") + (bAuto ? " by itself" : ""));
}

class LineThreads : public GameTest {
protected:
    LineThreads() {
        Net::AddHandler(Net::On<AP_UPDATE_RES_S_TO_C>(
            "Net_ApUpdate", [](const AP_UPDATE_RES_S_TO_C& recv) { told.push_back(ToText(recv.nAp)); }));
    }

    // Waits for the number of entries only and then compares them all, so a wrong entry shows up
    // in the failure instead of running into the time limit. The result says that enough was told,
    // not that it was right.
    bool AdvanceUntilTold(const List<std::string>& all) {
        bool bTold = AdvanceUntil([&] { return told.size() >= all.size(); });
        EXPECT_EQ(told, all);
        return bTold;
    }

    // Waits until a state is left, whichever comes next. Callers who need a certain state have to
    // go through the steps one by one, as AcceptTheLine does.
    bool AdvanceUntilLineIsNot(CONNECT_STATE state) {
        return AdvanceUntil([=] { return Net::eConnectState(LINE::GAME) != state; });
    }

    // With an empty host name the address is used. True means that the attempt has begun, not that
    // the line stands: the server still has to accept, and frames have to pass.
    void Connect(LINE line, Network::ConnectCallback callback = Tell) {
        EXPECT_TRUE(Net::Connect(line, "", "127.0.0.1", server.Port(), callback));
    }
    // It has set out by itself.
    void AcceptTheLine() {
        EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::DISCONNECT));
        server.Accept();
        EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::TRYCONNECT));
    }
    void LoseTheLine() {
        // Closing alone isn't enough: until a frame has noticed it, the game would still take the
        // line for connected.
        server.Close();
        EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::CONNECT));
    }

    static AP_UPDATE_RES_S_TO_C Ap(int nAp) {
        AP_UPDATE_RES_S_TO_C res;
        res.nAp = nAp;
        return res;
    }
    // The time serves as a number by which the server's side tells the notes apart.
    static DELETE_NOTE_REQ_C_TO_S Note(int tTime) {
        DELETE_NOTE_REQ_C_TO_S req;
        req.tTime = tTime;
        return req;
    }

    Peer server;
};

}

TEST_F(LineThreads, RecordTravelsScrambledBehindItsHeader) {
    Socket listening;
    ASSERT_FALSE(listening.Listen());
    USERINFO_REQ_C_TO_S req;
    // There is no line yet, so the request has to be kept and go out once there is one.
    Net::Send(req);
    Net::Connect(LINE::GAME, "", "127.0.0.1", listening.Port(), Tell);
    Socket peer = listening.Accept();
    AdvanceUntilTold({"connected"});

    using Bytes = std::vector<std::uint8_t>;
    // The header of 16 bytes and the record of 44. The header travels in the clear and begins with
    // the whole length, 60, low byte first.
    Bytes bytes(60);
    // A stream may hand over fewer bytes than were asked for, so it reads on until all 60 are
    // there.
    for (std::size_t at = 0; at < bytes.size();) at += peer.Receive(std::span(bytes).subspan(at)).count;
    EXPECT_EQ(Bytes(bytes.begin(), bytes.begin() + 16),
              Bytes({60, 0, 2, 9, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}));
    auto* record = reinterpret_cast<const std::uint8_t*>(&req);
    Bytes plain(record, record + sizeof req), body(bytes.begin() + 16, bytes.end());
    // Without this, the check after decrypting would also pass if neither side scrambled anything.
    EXPECT_NE(body, plain);
    NetSecurity::Decrypt(PACKET_VERSION::PV_LOCAL_KEY, 0, body);
    EXPECT_EQ(body, plain);
}

TEST_F(LineThreads, RepliesReachTheirHandlersInOrder) {
    server.Connect(LINE::GAME, Tell);
    for (int nAp : {1, 2, 3}) server.Send(Ap(nAp));
    AdvanceUntilTold({"connected", "1", "2", "3"});
}

TEST_F(LineThreads, RequestsWaitUntilTheirLineStands) {
    Net::Send(Note(1));
    Net::Send(Note(2));
    // A host name goes before the address, which may then be anything. The second call is turned
    // down because the first is still under way.
    EXPECT_TRUE(Net::Connect(LINE::GAME, "localhost", "goes unused", server.Port(), Tell));
    EXPECT_FALSE(Net::Connect(LINE::GAME, "", "127.0.0.1", server.Port(), Tell));
    server.Accept();
    AdvanceUntilTold({"connected"});
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 1);
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 2);
}

// Three notes are sent at each point, and one of them at most goes out.
TEST_F(LineThreads, WhatIsSentOnceWaitsForItsReply) {
    // The number runs on over all presses: 1 to 3, 4 to 6, 7 to 9 and so on. That way the number
    // which arrives tells which press it came from.
    auto press = [nNote = 0]() mutable {
        for (int i = 0; i < 3; ++i) Net::SendOnce(Note(++nNote), MessageOf<AP_UPDATE_RES_S_TO_C>());
    };
    press(); // before the line stands
    server.Connect(LINE::GAME, Tell);
    press();
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 1);
    server.Send(Ap(1));
    AdvanceUntilTold({"connected", "1"});
    press();
    // Notes 4 to 6 were dropped while the reply to 1 was awaited, and the reply has made way for
    // 7.
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 7);
    LoseTheLine(); // nobody knows what has become of it
    press();
    AcceptTheLine();
    press();
    // The reply to 7 never came, so it is still awaited on the new line: neither 7 again nor any
    // of 10 to 15 goes out.
    EXPECT_TRUE(server.Rest().empty());
}

TEST_F(LineThreads, LineComesBackAfterEveryKindOfEnd) {
    server.Connect(LINE::GAME, Tell);
    List<std::string> all{"connected"};
    const std::function<void()> ends[] = {
        [&] { server.Close(); },
        [&] {
            server.Cut(18);
            server.Send(Ap(4));
        },
        [&] { server.SendBytes(std::vector<std::uint8_t>(16, 0)); }, // a packet of no length
        [&] {
            server.SendBytes(std::vector<std::uint8_t>{16, 0, 2, 64});
        }, // too short to be one
    };
    for (const auto& end : ends) {
        end();
        // Completes the last case: 4 bytes and these 12 make one header, sent in two parts, whose
        // length of 16 leaves nothing for a body.
        if (&end == &ends[3]) server.SendBytes(std::vector<std::uint8_t>(12, 0));
        EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::CONNECT));
        AcceptTheLine();
        all.push_back("connected by itself");
        AdvanceUntilTold(all);
    }
    // Shows that no remains of the broken packets stand before what comes on the new line.
    server.Send(Ap(5));
    all.push_back("5");
    AdvanceUntilTold(all);
}

TEST_F(LineThreads, LastWordsOfTheServerAreHeard) {
    server.Connect(LINE::GAME, Tell);
    // The line tries again by itself, and this makes that attempt fail. The reply must be told
    // before the failure.
    server.Refuse();
    server.Send(Ap(1));
    server.Close();
    AdvanceUntilTold({"connected", "1", "failed by itself"});
}

TEST_F(LineThreads, LastWordsAreHeardWhileTheGameIsTalking) {
    server.Connect(LINE::GAME, Tell);
    for (int i = 0; i < 50; ++i) Net::Send(Note(i));
    server.Send(Ap(1));
    // The server closes with notes still unread, for which TCP usually resets the connection. The
    // reply that came before must not be lost with it.
    server.Close();
    EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::CONNECT));
    EXPECT_EQ(told, List<std::string>({"connected", "1"}));
}

TEST_F(LineThreads, LastWordsToTheServerGoOut) {
    server.Connect(LINE::GAME, Tell);
    Net::Send(Note(1));
    Net::Disconnect(LINE::GAME);
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 1);
    EXPECT_THROW(server.Next(), ConnectionLost);
}

// Neither the game nor its next connection waits for him.
TEST_F(LineThreads, ServerThatHasStoppedReadingIsLeftAtOnce) {
    server.Connect(LINE::GAME, Tell);
    // Far more than the buffers between the two can hold, as the server reads none of it. So the
    // game's sending is stuck when it disconnects.
    for (int i = 0; i < 20'000; ++i) Net::Send(LINE::GAME, PACKET(LOGIN_REQ_C_TO_S{}));
    WaitForOthers();
    auto begin = std::chrono::steady_clock::now();
    Net::Disconnect(LINE::GAME);
    EXPECT_LT(std::chrono::steady_clock::now() - begin, std::chrono::milliseconds(500));
    server.Connect(LINE::GAME, Tell);
    Net::Send(Note(1));
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 1);
}

// The phone has slept or changed networks: nobody tells the game that its line is dead.
TEST_F(LineThreads, WhoseWordsNobodyConfirmsFindsAnotherLine) {
    server.Connect(LINE::GAME, Tell);
    for (int i = 0; i < 20'000; ++i) Net::Send(LINE::GAME, PACKET(LOGIN_REQ_C_TO_S{}));
    // Waits for 600 times 100 ms at most, about a minute of real time, and stops as soon as the
    // line is given up.
    for (int i = 0; i < 600 && Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
        Advance();
    }
    EXPECT_NE(Net::eConnectState(LINE::GAME), CONNECT_STATE::CONNECT);
}

TEST_F(LineThreads, NewSessionHearsNothingOfTheLast) {
    server.Connect(LINE::GAME, Tell);
    server.Send(Ap(1));
    WaitForOthers(); // it has come, but no frame has passed
    Net::Disconnect(LINE::GAME);
    server.Connect(LINE::GAME, Tell);
    server.Send(Ap(2));
    AdvanceUntilTold({"connected", "connected", "2"});
}

TEST_F(LineThreads, NothingIsHeardBehindAMessageThatClosesTheLine) {
    Net::AddHandler(Net::On<SP_UPDATE_RES_S_TO_C>(
        "Net_SpUpdate", [](const SP_UPDATE_RES_S_TO_C&) { Net::Disconnect(LINE::GAME); }));
    server.Connect(LINE::GAME, Tell);
    server.Send(SP_UPDATE_RES_S_TO_C());
    for (int i = 0; i < 100; ++i) server.Send(Ap(i));
    // All replies have to be there before the frame that closes the line, or else they would be
    // missing for the wrong reason.
    WaitForOthers();
    EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::CONNECT));
    for (int i = 0; i < 10; ++i) Advance();
    EXPECT_EQ(told, List<std::string>({"connected"}));
}

TEST_F(LineThreads, DisconnectingWinsOverAConnectUnderWay) {
    Connect(LINE::GAME);
    server.Accept();
    // The server has accepted, but no frame has told the game so. The callback must not be called
    // for this attempt any more.
    Net::Disconnect(LINE::GAME);
    EXPECT_THROW(server.Next(), ConnectionLost);
    for (int i = 0; i < 100; ++i) Advance();
    EXPECT_TRUE(told.empty());
    server.Connect(LINE::GAME, Tell);
    AdvanceUntilTold({"connected"});
}

TEST_F(LineThreads, ServerThatRefusesIsTriedOnceASecond) {
    server.Refuse();
    Connect(LINE::GAME);
    AdvanceUntilTold({"failed"});
    for (int i = 0; i < 60; ++i) Advance();
    EXPECT_EQ(Net::eConnectState(LINE::GAME), CONNECT_STATE::DISCONNECT);
    AdvanceUntilTold({"failed", "failed by itself"});
}

TEST_F(LineThreads, UnknownHostIsLookedUpAgain) {
    // The address would lead to a server that listens, but it must not stand in for a name that
    // can't be found.
    Net::Connect(LINE::GAME, "no such host", "127.0.0.1", server.Port(), Tell);
    for (int i = 0; i < 2; ++i) {
        // Each round sees one attempt end and the next begin. The first was asked for, the second
        // is the line's own, and the third has told nothing yet.
        EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::TRYCONNECT));
        EXPECT_TRUE(AdvanceUntilLineIsNot(CONNECT_STATE::DISCONNECT));
    }
    EXPECT_EQ(told, List<std::string>({"failed", "failed by itself"}));
}

TEST_F(LineThreads, UnknownTypeEndsTheWorkOfAFrame) {
    server.Connect(LINE::GAME, Tell);
    server.Send(Ap(1));
    server.Send(PACKET(Ap(2), Message(MSGT::TYPE_NUM, 64)));
    server.Send(Ap(3));
    // All three must have arrived, or the frames would divide them by chance. The unknown one is
    // dropped and the third waits for the next frame.
    WaitForOthers();
    Advance();
    EXPECT_EQ(told, List<std::string>({"connected", "1"}));
    Advance();
    EXPECT_EQ(told, List<std::string>({"connected", "1", "3"}));
}

TEST_F(LineThreads, LoginAndChatGiveUp) {
    server.Refuse();
    Connect(LINE::LOGIN, Net::ConnectCallback);
    Connect(LINE::CHAT, Net::ConnectCallback);
    EXPECT_TRUE(AdvanceUntil(
        [&] { return Logged("LoginServer Connect fail") && Logged("ChattingServer Connect fail"); }));
    // The game line would try again by itself within this time or soon after, but these two stay
    // down.
    for (int i = 0; i < 100; ++i) {
        Advance();
        EXPECT_EQ(Net::eConnectState(LINE::LOGIN), CONNECT_STATE::DISCONNECT);
        EXPECT_EQ(Net::eConnectState(LINE::CHAT), CONNECT_STATE::DISCONNECT);
    }
}

TEST_F(LineThreads, EndlessTalkIsNotKept) {
    server.Connect(LINE::GAME);
    // Meanwhile the game stands still, as while it loads a level.
    std::atomic<int> nKilobytes = 0;
    // Sending can block once the game takes no more, so it needs its own thread. The limit ends
    // the loop if the game takes everything.
    std::thread talking([&] {
        try {
            for (PACKET packet(LOGIN_REQ_C_TO_S{}); nKilobytes < 60'000; ++nKilobytes) server.Send(packet);
        } catch (const ConnectionLost&) {
            // the game had enough
        }
    });
    WaitForOthers();
    EXPECT_LT(nKilobytes, 60'000);
    // Must come before the join: the thread may be stuck in sending, and only the end of the line
    // frees it.
    Net::Disconnect(LINE::GAME);
    talking.join();
}

// The player's way into the game and back into it.
class GameLineThreads : public LineThreads {
protected:
    // The user's data and the address for chat have to be set before the line stands, because the
    // callback then asks for the user's info at once. No answer is sent, so each test starts in
    // the middle of loading.
    GameLineThreads() {
        User::Init();
        User::GameID = "Player";
        User::data.nSessionKey = 77;
        User::data.byKingdom = 1;
        Net::m_ChatServer.szAddr = "127.0.0.1";
        Net::m_ChatServer.wChatPort = chat.Port();
        server.Connect(LINE::GAME, Net::GameLineCallback);
        EXPECT_EQ(server.Expect<USERINFO_REQ_C_TO_S>().byLogin, 1);
        EXPECT_EQ(User::m_NetState, eNetState::WaitUserInfo);
    }

    Peer chat;
};

TEST_F(GameLineThreads, ChatFollows) {
    chat.Accept();
    EXPECT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::CHAT) == CONNECT_STATE::CONNECT; }));
    EXPECT_EQ(chat.Expect<CHAT_CONNECT_REQ_C_TO_S>().byGroup, 1);
    EXPECT_EQ(Net::m_eLastLine, LINE::GAME);
}

// Or else a hero would be sold with the ring that the player has taken off before.
TEST_F(GameLineThreads, SessionIsResumedThenAllComesInThePlayersOrder) {
    // As if loading were done. On this the way back depends: the session is resumed under the
    // hero's name, while a load that broke off asks for the user's info again.
    User::m_NetState = eNetState::UserInfoRecvComplete;
    User::data.chName = "Hero";
    Net::SendShown(Note(2), [] {});
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 2);
    LoseTheLine();
    Net::SendShown(Note(3), [] {});
    Net::SendOnce(Note(4));
    Net::SendShown(Note(5), [] {});
    AcceptTheLine();
    auto req = server.Expect<RECONNECT_REQ_C_TO_S>();
    EXPECT_EQ(req.c.szName, "Hero");
    EXPECT_EQ(req.c.nSessionKey, 77);
    // The server did get 2, but never answered it, so it comes again ahead of those sent while the
    // line was down.
    for (int nNote : {2, 3, 4, 5}) {
        PACKET packet = server.Next();
        while (packet.What() != MessageOf<DELETE_NOTE_REQ_C_TO_S>()) packet = server.Next();
        EXPECT_EQ(packet.As<DELETE_NOTE_REQ_C_TO_S>().tTime, nNote);
    }
}

TEST_F(GameLineThreads, LoadThatBrokeOffBeginsAnew) {
    LoseTheLine();
    // Asked while the line is down, it must not keep the game from asking for the user's info
    // first.
    Net::Send(PARTYINFO_REQ_C_TO_S());
    AcceptTheLine();
    auto req = server.Expect<USERINFO_REQ_C_TO_S>();
    EXPECT_EQ(req.c.szName, "Player");
    EXPECT_EQ(req.c.nSessionKey, 77);
    // The first request of the session said 1 here, so the server can tell a repeated load from a
    // login.
    EXPECT_EQ(req.byLogin, 0);
    EXPECT_EQ(User::data.byKingdom, 1);
}
