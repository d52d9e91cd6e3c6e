/*
 * Plays the login, game and chat servers and checks the chain of requests by which the game loads
 * a player. In the first test the answer that ends one list brings the request for the next, until
 * the lobby opens; the second test sends pages that must not move the chain on. The servers'
 * script runs on a thread of its own while the test's thread advances the game, and it names the
 * requests in the order in which they are to come. What the player then has is checked after the
 * script has ended.
 */
#include "arena/BattleArena.h"
#include "lobby/ConnectReward.h"
#include "lobby/GoldTree.h"
#include "net/Net.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Note.h"
#include "platform/scene/Level.h"
#include "player/model/CGift.h"
#include "session/Lines.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"

#include <future>

using namespace std::chrono_literals;

namespace {

class LoadChainThreads : public PlayerWindowTest {
protected:
    // The game runs while the servers do this.
    void Play(const std::function<void()>& servers) {
        std::future<void> done = std::async(std::launch::async, servers);
        // A wait of 0 seconds just asks whether the script is done, so the frames go on in the
        // meantime.
        EXPECT_TRUE(AdvanceUntil([&] { return done.wait_for(0s) == std::future_status::ready; }));
        // Throws here what the script may have thrown. If the wait above gave up, this blocks
        // until the script ends.
        done.get();
    }

    // The login server sends the player on to the others, whose list comes in two parts.
    void LogIn() {
        LOGIN_RES_S_TO_C res;
        res.nResult = 0;
        res.szName = "Player";
        res.nSessionkey = 77;
        res.wServerIdx = 1;
        res.wChatServerIdx = 2;
        login.Send(res);
        // Index 1 is named with port 1 first and with the game peer's port in the last part, and
        // the game has to connect to the latter. The game server is reached by wPort and the chat
        // server, index 2, by wChatPort; the port that does not matter is set to 1.
        login.Send(ServerList(0, {{1, 1, 1}}));
        login.Send(ServerList(1, {{2, 1, chat.Port()}, {1, game.Port(), 1}}));
        game.Accept();
        chat.Accept();
    }
    struct Server {
        int wIndex, wPort, wChatPort;
    };
    static SERVER_INFO_NOTICE_S_TO_C ServerList(int byEnd, std::initializer_list<Server> servers) {
        SERVER_INFO_NOTICE_S_TO_C notice;
        notice.byEnd = static_cast<std::uint8_t>(byEnd);
        for (const Server& server : servers) {
            // wCount is both the next free place and the number that is sent, so it goes up after
            // the entry is filled.
            SERVER_DATA& data = notice.aData[notice.wCount];
            data.szAddr = "127.0.0.1";
            data.wIndex = static_cast<std::uint16_t>(server.wIndex);
            data.wPort = static_cast<std::uint16_t>(server.wPort);
            data.wChatPort = static_cast<std::uint16_t>(server.wChatPort);
            notice.wCount += 1;
        }
        return notice;
    }

    static UNITINVEN_RES_S_TO_C Heroes(int byStep, int bySubStep, int byEnd, std::int64_t serial) {
        UNITINVEN_RES_S_TO_C page;
        page.byStep = static_cast<std::uint8_t>(byStep);
        page.bySubStep = static_cast<std::uint8_t>(bySubStep);
        page.byEnd = static_cast<std::uint8_t>(byEnd);
        page.wCount = 1;
        page.aUnit[0] = MakeUnit(Knight, serial);
        return page;
    }
    // The answer that says all at once.
    template <class Request, class Page> void AnswerAll(Page page = {}) {
        game.Expect<Request>();
        // Set on the copy, so callers need not do it. Without an argument an empty page goes out,
        // which still ends its list and so brings the next request.
        page.byEnd = 1;
        game.Send(page);
    }

    Peer login, game, chat;
};

}

TEST_F(LoadChainThreads, LoginLeadsThroughAllPossessionsToTheLobby) {
    login.Connect(LINE::LOGIN, Net::ConnectCallback);
    Play([this] {
        LogIn();
        auto hello = game.Expect<USERINFO_REQ_C_TO_S>();
        EXPECT_EQ(hello.c.szName, "Player");
        EXPECT_EQ(hello.c.nSessionKey, 77);
        USERINFO_RES_S_TO_C user;
        // The times below are measured against this 1000. The arena's 1300 leaves 300 to wait, the
        // tree's 400 means that 600 have passed, and the connect reward's 1100 lies ahead, for
        // which -1 is expected and not -100.
        user.tCurSeverTime = 1000;
        user.u.byUnitSlotCnt = user.u.byItemSlotCnt = 50;
        user.u.tLastBattleArena = 1300;
        user.u.tLastGoldTree = 400;
        user.u.tLastConnectReward = 1100;
        game.Send(user);
        game.Expect<PARTYINFO_REQ_C_TO_S>();
        game.Send(PARTYINFO_RES_S_TO_C());

        EXPECT_EQ(game.Expect<UNITINVEN_REQ_C_TO_S>().byStep, 0);
        // Sub-steps 0 to 9 make up a step. The page with sub-step 9 brings the request for step 1
        // although its byEnd is 0; the page after that has byEnd 1 and ends the heroes, so the
        // pets are next.
        for (int i = 0; i < 10; ++i) game.Send(Heroes(0, i, 0, i + 1));
        EXPECT_EQ(game.Expect<UNITINVEN_REQ_C_TO_S>().byStep, 1);
        game.Send(Heroes(1, 9, 1, 11));
        AnswerAll<PETINVEN_REQ_C_TO_S, PETINVEN_RES_S_TO_C>();
        ITEMINVEN_RES_S_TO_C items;
        items.wCount = 1;
        items.aItem[0] = MakeItem(Sword, 70);
        AnswerAll<ITEMINVEN_REQ_C_TO_S>(items);
        AnswerAll<CARDINVEN_REQ_C_TO_S, CARDINVEN_RES_S_TO_C>();
        AnswerAll<PIECEINVEN_REQ_C_TO_S, PIECEINVEN_RES_S_TO_C>();
        AnswerAll<SOULSTONEINVEN_REQ_C_TO_S, SOULSTONEINVEN_RES_S_TO_C>();
        AnswerAll<FRIENDINFO_REQ_C_TO_S, FRIENDINFO_RES_S_TO_C>();

        // Some lists come unasked.
        GUILD_DATA_INFO_RES_S_TO_C guild;
        guild.guildInfo.m_szGuildName = "Owls";
        guild.guildInfo.m_nGuildChannel = 5;
        // Sent before the answer about gifts, so the guild is known when the lists end. Its name
        // and its channel 5 come back in the guild requests below.
        game.Send(guild);
        AnswerAll<GIFTINFO_REQ_C_TO_S, GIFTINFO_RES_S_TO_C>();
        AnswerAll<NOTEINFO_REQ_C_TO_S, NOTEINFO_RES_S_TO_C>();

        EXPECT_EQ(game.Expect<BATTLE_ROOM_REQ_C_TO_S>().byType, 0);
        auto owls = game.Expect<GUILD_INFO_REQ_C_TO_S>(MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S);
        EXPECT_EQ(owls.szGuildName, "Owls");
        EXPECT_EQ(owls.nSeq, 5);
        EXPECT_EQ(game.Expect<GUILD_CHAT_INFO_REQ_C_TO_S>().szGuildName, "Owls");
    });
    EXPECT_EQ(User::m_NetState, eNetState::UserInfoRecvComplete);
    EXPECT_EQ(SerialsIn(User::m_aUnit), Serials({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}));
    EXPECT_EQ(SerialsIn(User::Item), Serials({70}));
    EXPECT_EQ(BattleArena::m_tCoolTime - User::RunningTime(), 300);
    EXPECT_EQ(GoldTree::m_tTakeFlow, 600);
    EXPECT_EQ(ConnectReward::m_tFlowTime, -1);
    // The script ends with the last request, but the lobby still has to be loaded, so the frames
    // go on.
    EXPECT_TRUE(AdvanceUntil([] { return Level::Name() == "Lobby"; }));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

TEST_F(LoadChainThreads, NoOtherPageAsksForMore) {
    // No login comes before this test, so the chat server's address is put in by hand.
    Net::m_ChatServer.szAddr = "127.0.0.1";
    Net::m_ChatServer.wChatPort = static_cast<std::uint16_t>(chat.Port());
    game.Connect(LINE::GAME, Net::GameLineCallback);
    game.Expect<USERINFO_REQ_C_TO_S>();
    // Sub-step 9 with byEnd 1 would move the chain on, but the page has failed. Its hero is not
    // taken either: of serials 1 and 2 just 2 is there at the end.
    UNITINVEN_RES_S_TO_C failed = Heroes(0, 9, 1, 1);
    failed.nResult = 3;
    GIFTINFO_RES_S_TO_C refreshed;
    // With this result the page does end and its one gift is taken, yet the notes are not asked
    // for. The plain page further down, with result 0, does ask for them.
    refreshed.nResult = 107;
    refreshed.byEnd = refreshed.wCount = 1;
    NOTEINFO_RES_S_TO_C failedNotes;
    failedNotes.nResult = 2;
    failedNotes.byEnd = 1;
    for (const PACKET& page : {PACKET(failed), PACKET(Heroes(0, 8, 0, 2)), PACKET(FRIENDINFO_RES_S_TO_C()),
                               PACKET(refreshed), PACKET(NOTEINFO_RES_S_TO_C()), PACKET(failedNotes)})
        game.Send(page);
    game.AdvanceUntilHandled();
    EXPECT_EQ(game.Rest(), List<std::string>());

    GIFTINFO_RES_S_TO_C gifts;
    gifts.byEnd = 1;
    game.Send(gifts);
    game.AdvanceUntilHandled();
    EXPECT_EQ(game.Rest(), List<std::string>{"NOTEINFO_REQ_C_TO_S"});
    EXPECT_EQ(SerialsIn(User::m_aUnit), Serials({2}));
    EXPECT_EQ(User::GiftList.size(), 1u);
    // The failed page of notes had byEnd 1 and still must not complete the load.
    EXPECT_EQ(User::m_NetState, eNetState::WaitUserInfo);
}
