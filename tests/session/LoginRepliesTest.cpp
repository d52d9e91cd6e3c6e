/*
 * Hands server replies to the game and checks what the player is told: the text of the message
 * box, the command of its button and whether the waiting sign is up. A whole login would be a
 * login answer, then the list of servers, then the pages of the player's data; a test sends just
 * the part it is about. Replies change static state in User, LogIn, Net and Game, so what one row
 * of a table leaves behind can matter to the next.
 */
#include "account/LogIn.h"
#include "core/Game.h"
#include "net/Handler.h"
#include "net/Net.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Item.h"
#include "net/protocol/Note.h"
#include "net/protocol/Party.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace {

class LoginRepliesTest : public WindowTest {
protected:
    static void ComeLogin(int nResult, std::string_view strName = "Player") {
        LOGIN_RES_S_TO_C res;
        res.nResult = nResult;
        res.szName = strName;
        res.nSessionkey = 77;
        Come(res);
    }
    // The text of the box and the command of its button.
    static std::pair<std::string, eCmd> Box() {
        // Without a box this gives a pair that equals no expected notice, so the comparison fails
        // and no missing box is read.
        if (!MsgBox::bShow()) return {"", eCmd::CNT};
        return {MsgBox::m_This->m_Msg->Text(), MsgBox::Btn()[1].cmd};
    }
    static std::pair<std::string, eCmd> Notice(std::string_view strKey, eCmd cmd = eCmd::CloseMsgBox) {
        return {std::string(KW::Get(strKey)), cmd};
    }
};

}

TEST_F(LoginRepliesTest, RefusedLoginSaysWhy) {
    struct {
        int nResult;
        std::pair<std::string, eCmd> box;
    } cases[] = {
        {13, Notice("HT_LOGIN_0_4")},
        {9, Notice("STR_QMX_SDK_SIGNUP_FAIL_02")},
        {15, Notice("STR_CHECKSRTVER00")},
        {16, Notice("STR_NetworkMSG00", eCmd::LI_LogIn)},
        {14, Notice("STR_MSG_LOGIN00", eCmd::Destroy)}, // nothing comes after it
    };
    for (const auto& [nResult, box] : cases) {
        // Set again for each row, because result 13 empties the id. The other refusals have to
        // leave it as it is.
        LogIn::CurLogInType = eLogInType::Tollaven;
        LogIn::PlatformId = "someone";
        Connecting::Show(true);
        ComeLogin(nResult);
        EXPECT_FALSE(CpUI_Connecting::IsShow()) << nResult;
        EXPECT_EQ(Box(), box) << nResult;
        EXPECT_EQ(LogIn::PlatformId.empty(), nResult == 13) << nResult;
        MsgBox::Close(true);
    }
}

TEST_F(LoginRepliesTest, LongLoadIsWaitedForAsLongAsRepliesCome) {
    User::Init();
    ComeLogin(0);
    User::m_NetState = eNetState::WaitUserInfo;
    const std::function<void()> replies[] = {
        [] { Come(USERINFO_RES_S_TO_C()); },   [] { Come(PARTYINFO_RES_S_TO_C()); },
        [] { Come(UNITINVEN_RES_S_TO_C()); },  [] { Come(ITEMINVEN_RES_S_TO_C()); },
        [] { Come(FRIENDINFO_RES_S_TO_C()); }, [] { Come(GIFTINFO_RES_S_TO_C()); },
        [] { Come(NOTEINFO_RES_S_TO_C()); },
    };
    // Seven replies at 15 seconds each make 105 seconds, far more than the 21 seconds of silence
    // that end the wait below. So a reply of any of these kinds has to start the wait afresh.
    for (const auto& come : replies) {
        AdvanceFor(15);
        // The distance from the start of the array is the index of the reply, which names it if
        // the check fails.
        EXPECT_TRUE(CpUI_Connecting::IsShow()) << &come - replies;
        come();
    }
    AdvanceFor(21);
    EXPECT_FALSE(CpUI_Connecting::IsShow());

    // Once the load is complete, a reply of the same kind must not bring the waiting sign back.
    User::m_NetState = eNetState::UserInfoRecvComplete;
    Come(GIFTINFO_RES_S_TO_C()); // of a refreshed gift box
    EXPECT_FALSE(CpUI_Connecting::IsShow());
}

TEST_F(LoginRepliesTest, LoadThatFailsIsToldAtOnce) {
    UNITINVEN_RES_S_TO_C refused;
    refused.nResult = 3;
    USERINFO_RES_S_TO_C unknown;
    unknown.nResult = 40;
    for (const PACKET& page : {PACKET(refused), PACKET(unknown)}) {
        // Starts a new wait for each page, since the reply before has ended the last one.
        LogIn::Wait();
        Net::Handle(LINE::GAME, page);
        EXPECT_FALSE(CpUI_Connecting::IsShow());
        EXPECT_EQ(Box(), Notice("STR_REFUSED"));
        MsgBox::Close(true);
    }
}

TEST_F(LoginRepliesTest, ListOfServersThatEndsTwiceConnectsOnce) {
    SERVER_INFO_NOTICE_S_TO_C list;
    list.byEnd = list.wCount = 1;
    list.aData[0].szAddr = "127.0.0.1";
    // The second list comes while both lines are still trying to connect, and must leave them in
    // that state.
    for (int i = 0; i < 2; ++i) {
        Come(list);
        for (LINE line : {LINE::GAME, LINE::CHAT})
            EXPECT_EQ(Net::eConnectState(line), CONNECT_STATE::TRYCONNECT) << i;
    }
}

// Otherwise the new session's key would go to the servers of the login before.
TEST_F(LoginRepliesTest, ServersThatTheListLacksAreNotThoseOfTheLoginBefore) {
    // The list below has servers 1 and 2, so 9 stands for one that is missing. Without a chat
    // server the game line still connects; without a game server neither line does, the wait ends
    // and a box says so. The first row must find both, so that the later rows have an earlier
    // login whose servers could be used by mistake.
    struct {
        int nGame, nChat;
        CONNECT_STATE game, chat;
    } cases[] = {
        {1, 2, CONNECT_STATE::TRYCONNECT, CONNECT_STATE::TRYCONNECT},
        {1, 9, CONNECT_STATE::TRYCONNECT, CONNECT_STATE::DISCONNECT},
        {9, 2, CONNECT_STATE::DISCONNECT, CONNECT_STATE::DISCONNECT},
    };
    for (const auto& [nGame, nChat, game, chat] : cases) {
        // The battle server is missing in each row, so its address has to stay empty.
        LOGIN_RES_S_TO_C login{.nSessionkey = U64(77),
                               .wServerIdx = U16(nGame),
                               .wChatServerIdx = U16(nChat),
                               .wBattleServerIdx = U16(9)};
        login.nResult = 0;
        Come(login);
        SERVER_INFO_NOTICE_S_TO_C list{.byEnd = U8(1), .wCount = U16(2)};
        for (int i = 0; i < 2; ++i) list.aData[i] = {.wIndex = U16(i + 1), .szAddr = Text<16>("127.0.0.1")};
        Come(list);
        EXPECT_EQ(Net::eConnectState(LINE::GAME), game) << nGame;
        EXPECT_EQ(Net::eConnectState(LINE::CHAT), chat) << nChat;
        EXPECT_EQ(Box() == Notice("HT_LOGIN_0_4"), nGame == 9);
        EXPECT_EQ(CpUI_Connecting::IsShow(), nGame != 9);
        EXPECT_TRUE(Net::m_BattleServer.szAddr.Empty());
        // Ends the session of this row, so that its TRYCONNECT is not taken for one of the next
        // row.
        LogIn::EndSession();
    }
}

TEST_F(LoginRepliesTest, NewLoginForgetsTheSessionThatHasEnded) {
    ComeLogin(0, "Old");
    Come(CLOSE_SOCKET_NOTICE_S_TO_C());
    EXPECT_TRUE(Game::m_bGameOut);
    EXPECT_EQ(User::data.nSessionKey, 0);
    EXPECT_TRUE(User::m_bReConnect);

    ComeLogin(0, "New");
    // The closed session had set m_bReConnect, yet after a new login this has to count as a login,
    // with m_byLogin 1, and under the new name.
    User::ReConnect();
    EXPECT_EQ(User::GameID, "New");
    EXPECT_EQ(User::m_byLogin, 1);
    EXPECT_FALSE(Game::m_bGameOut);
}

TEST_F(LoginRepliesTest, ServerThatEndsTheSessionSaysWhy) {
    // A result without a text of its own gives the general text with its number added, here 2.
    std::string strLost = std::string(KW::Get("STR_CONNECTIONFAIL00")) + "\n( Code : 2 )";
    struct {
        int nResult;
        std::pair<std::string, eCmd> box;
    } cases[] = {
        {15, Notice("STR_CHECKSRTVER00", eCmd::Destroy)},
        {14, Notice("STR_MSG_WARNING2", eCmd::Destroy)},
        {2, {strLost, eCmd::Destroy}},
    };
    // The button is Destroy throughout, even for 15, which just closes the box when a login is
    // refused. The box stays open between rows, so each notice also has to replace the text before
    // it.
    for (const auto& [nResult, box] : cases) {
        CLOSE_SOCKET_NOTICE_S_TO_C notice;
        notice.nResult = nResult;
        Come(notice, LINE::LOGIN);
        EXPECT_EQ(Box(), box) << nResult;
    }
}
