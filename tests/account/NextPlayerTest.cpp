/*
 * Lets a first player come in and leave in one of several ways, then a second one in the same
 * process, and looks for what is left of the first. Play goes through the login with the answers
 * of the practice server and checks the second player's requests on the way; FindTraces searches
 * the program's static memory afterwards. Since the ways run one after the other in one process,
 * each round ends with a log-out.
 */
#include "account/LogIn.h"
#include "account/UserConfirm.h"
#include "account/UserConfirm_Key.h"
#include "game/Main.h"
#include "guild/Guild.h"
#include "net/Net.h"
#include "net/protocol/Note.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/answers/Guild.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

#include <fcntl.h>
#include <unistd.h>

// A phone goes from hand to hand. Whoever plays next finds nothing of who has played before.

extern char __data_start, _end; // of all that isn't on the heap

namespace {

// Name and key have 13 and 11 characters, short enough for the usual standard libraries to keep
// them inside the std::string itself. Longer ones would lie on the heap, where FindTraces doesn't
// look.
constexpr std::string_view FirstPlayer = "Aldithwyrmgar", SecondPlayer = "Bo", FirstKey = "ALDITHS-KEY";
constexpr std::uint64_t FirstSession = 0x5EC2E7'A1D17Bull;

// The units as they lie in memory, two bytes each, because a name in a record isn't UTF-8.
std::string BytesOf(std::u16string_view units) {
    return {reinterpret_cast<const char*>(units.data()), units.size() * sizeof(char16_t)};
}

// As texts, in records, and by the number that goes with each request.
const std::map<std::string, std::string>& TracesOfFirst() {
    // The texts lie in the nodes of the map and so on the heap. Otherwise the search would find
    // its own patterns.
    static const std::map<std::string, std::string> traces = [] {
        std::uint64_t nSession = FirstSession;
        return std::map<std::string, std::string>{
            {"name", std::string(FirstPlayer)},
            {"name in a record", BytesOf(ToUtf16(FirstPlayer))},
            {"transfer key", std::string(FirstKey)},
            {"session key", std::string(reinterpret_cast<const char*>(&nSession), sizeof nSession)}};
    }();
    return traces;
}

// Where nm -C shows what it is.
List<std::string> FindTraces() {
    std::string all(static_cast<std::size_t>(&_end - &__data_start), 0);
    int memory = open("/proc/self/mem", O_RDONLY);
    auto begin = reinterpret_cast<std::intptr_t>(&__data_start);
    // Reading by address through the file avoids walking past the single char that __data_start is
    // declared as. A short read fails the test, for the rest would go unsearched.
    EXPECT_EQ(pread(memory, all.data(), all.size(), begin), std::ssize(all));
    close(memory);
    List<std::string> found;
    for (const auto& [strWhat, strBytes] : TracesOfFirst())
        for (std::size_t at = all.find(strBytes); at != all.npos; at = all.find(strBytes, at + 1))
            found.push_back(fmt::format("{} at {:x}", strWhat, begin + static_cast<std::intptr_t>(at)));
    return found;
}

class NextPlayerTest : public SampleTest {
protected:
    NextPlayerTest() { LogIn::EndSession(); }

    // From the login server's answer to the town. None of his requests may bear a trace of the first player.
    void Play(Peer& server, std::string_view strName, std::uint64_t nSession) {
        // The login's answer and the list of servers must name the same index, or the game finds
        // no server to go to.
        constexpr int Index = 7;
        Account::Begin(strName);
        // The practice server still has the first player's guild. Without this it would hand that
        // guild to the second, and the check for an empty name would fail.
        if (strName != FirstPlayer) *membership.operator->() = {};
        LOGIN_RES_S_TO_C login{.nSessionkey = U64(nSession), .wServerIdx = U16(Index)};
        login.nResult = 0;
        login.szName = strName;
        Come(login);
        SERVER_INFO_NOTICE_S_TO_C list{.byEnd = U8(1), .wCount = U16(1)};
        list.aData[0] = {.wIndex = U16(Index), .szAddr = Text<16>("127.0.0.1"), .wPort = U16(server.Port())};
        Come(list);
        server.Accept();
        ASSERT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT; }));
        // Answers one request at a time until the player's data is complete, since an answer may
        // lead to the next request.
        while (User::m_NetState != eNetState::UserInfoRecvComplete) {
            PACKET request = server.Next();
            if (strName != FirstPlayer) ExpectNoTraceIn(request);
            for (const PACKET& reply : Answers::To(request)) server.Send(reply);
            server.AdvanceUntilHandled();
        }
        AnswerRest(server);
    }
    static void AnswerRest(Peer& server) {
        for (const PACKET& request : server.TakeRest())
            for (const PACKET& reply : Answers::To(request)) server.Send(reply);
        server.AdvanceUntilHandled();
    }
    // What he looks at leaves traces, too.
    void LookAround(Peer& server) {
        constexpr eUI last = eUI::SoulScroll;
        // Goes by the order of eUI: a screen added between Lobby and SoulScroll is visited without
        // a change here, one added behind isn't.
        for (int nScreen = int(eUI::Lobby); nScreen <= int(last); ++nScreen) {
            auto screen = static_cast<eUI>(nScreen);
            if (screen == eUI::Battle || screen == eUI::StageClear || screen == eUI::Opening) continue;
            UIMgr::Show(screen);
            AnswerRest(server);
            Advance();
        }
        CpCmd::ProcessCmd(eCmd::OpenStrongHold);
        AnswerRest(server);
    }
    static void ExpectNoTraceIn(const PACKET& request) {
        std::string strBytes(request.byData.begin(), request.byData.end());
        for (const auto& [strWhat, strTrace] : TracesOfFirst())
            EXPECT_EQ(strBytes.find(strTrace), strBytes.npos) << strWhat << " in " << NameOf(request.What());
    }

    // Without a line he goes on pressing buttons.
    void LoseServerAndGoOn(std::optional<Peer>& server) {
        // The line must be seen to be down before the requests are made. They go by three ways of
        // sending, so that whatever keeps a request for a later line has one of the first
        // player's.
        server.reset();
        ASSERT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) != CONNECT_STATE::CONNECT; }));
        for (int i = 0; i < 3; ++i) Net::Send(DELETE_NOTE_REQ_C_TO_S());
        Net::SendOnce(INSERT_NOTE_REQ_C_TO_S());
        Net::SendShown(DELETE_NOTE_REQ_C_TO_S(), [] {});
    }
};

struct Way {
    std::string_view strName;
    void (*Leave)();
};
// The first entry is special: only in its round does the player look around before he leaves.
constexpr Way Ways[] = {
    {"log-out", LogIn::ProcLogOut},
    {"social login that fails", Cmd_RetryGoogleAuthenticate},
    {"account that moves by its key",
     [] {
         LogIn::ProcLogOut();
         // Set after the log-out, so that the log-out can't be what clears it.
         LogIn::AuthKey = FirstKey;
         LogIn::ProcRegistAccount(true);
     }},
    {"everything is loaded anew", Main::ReStart},
    {"played elsewhere",
     [] {
         Come(USER_ACCOUNT_CHANGE_RES_S_TO_C());
         Cmd_Return();
     }},
    {"ended by the server", [] { Come(CLOSE_SOCKET_NOTICE_S_TO_C()); }},
    {"maintenance",
     [] {
         LOGIN_RES_S_TO_C res;
         res.nResult = NET_RESULT::RES_LOGIN_FAIL_SERVER_MAINTENANCE;
         Come(res);
     }},
};

}

TEST_F(NextPlayerTest, FindsNothingOfTheFirstWhicheverWayHeHasGone) {
    for (const Way& way : Ways) {
        SCOPED_TRACE(way.strName);
        LogIn::CurLogInType = eLogInType::Guest;
        std::optional<Peer> server(std::in_place);
        // An ASSERT inside Play merely returns from Play, so its failure has to be caught here to
        // end the test.
        ASSERT_NO_FATAL_FAILURE(Play(*server, FirstPlayer, FirstSession));
        AUTHORIZE_KEY_RES_S_TO_C key;
        key.nResult = 0;
        key.szAuthorizeKey = FirstKey;
        Come(key);
        if (&way == Ways) LookAround(*server);
        ASSERT_FALSE(Guild::m_Guild.szName.Empty());
        // Proves that the search works: finding nothing later means little unless something was
        // there before.
        ASSERT_FALSE(FindTraces().empty());

        ASSERT_NO_FATAL_FAILURE(LoseServerAndGoOn(server));
        way.Leave();
        Net::Send(SERVER_TIME_REQ_C_TO_S()); // as the game does by itself
        AdvanceFor(0.5f);

        LogIn::CurLogInType = eLogInType::Google;
        Peer next;
        ASSERT_NO_FATAL_FAILURE(Play(next, SecondPlayer, 1));
        EXPECT_EQ(User::GameID, SecondPlayer);
        EXPECT_TRUE(Guild::m_Guild.szName.Empty() && User::m_GuildInfo.m_szGuildName.Empty());
        // Compared with an empty list, so that a failure prints what was found and at which
        // address.
        EXPECT_EQ(FindTraces(), List<std::string>());
        LogIn::ProcLogOut();
        AdvanceFor(0.5f);
    }
}
