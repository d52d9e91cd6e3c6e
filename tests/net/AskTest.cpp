/*
 * Checks what becomes of a request while its reply is under way: whether the reply still leads the
 * player on, what he can touch meanwhile, and what happens when he presses again or the line
 * breaks. Net::Ask and Net::SendOnce put up the waiting indicator, and the reply takes it away.
 * The first two tests hand replies over with Come; the last two use a Peer, since there it matters
 * what really went out.
 */
#include "net/Ask.h"

#include "net/Handler.h"
#include "net/protocol/Note.h"
#include "net/protocol/User.h"
#include "platform/ui/Touch.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"

namespace {

class AskTest : public WindowTest {
protected:
    AskTest() {
        Net::AddHandler(Net::On<DELETE_NOTE_RES_S_TO_C>("Net_DeleteNoteRes",
                                                        [](const auto&) { nLed += Net::IsAwaited(); },
                                                        {.hide = Net::eHide::Before}));
    }
    // Static, because the handler's lambda captures nothing. Each case sets it back to 0.
    static inline int nLed = 0;
};

}

TEST_F(AskTest, ReplyLeadsOnlyWhoStillStandsWhereHeHasAsked) {
    const struct {
        std::string_view strMeanwhile;
        void (*happens)();
        bool bLeads, bWaitsOn;
    } cases[] = {
        {"nothing", [] {}, true, false},
        {"too long a time", [] { Playing::AdvanceFor(10.1f); }, false, false},
        {"Back", [] { UIMgr::Show(eUI::CharBoard); }, false, false},
        {"another question", [] { Net::Ask(UPDATE_COMMENT_REQ_C_TO_S()); }, false, true},
    };
    for (const auto& [strMeanwhile, happens, bLeads, bWaitsOn] : cases) {
        UIMgr::Show(eUI::VipInfo);
        nLed = 0;
        Net::Ask(DELETE_NOTE_REQ_C_TO_S());
        happens();
        Come(DELETE_NOTE_RES_S_TO_C());
        // A reply adds one only if it is awaited, so a late one is handled but leads nowhere.
        // After another question the indicator stays, for that one is still open.
        EXPECT_EQ(nLed, bLeads) << strMeanwhile;
        EXPECT_EQ(CpUI_Connecting::IsShow(), bWaitsOn) << strMeanwhile;
        Come(DELETE_NOTE_RES_S_TO_C());
        EXPECT_EQ(nLed, bLeads) << "twice, after " << strMeanwhile;
    }
}

// On a good line he sees nothing of it, and goes on as soon as the answer is there.
TEST_F(AskTest, WhoHasAskedTouchesNothingElseUntilTheAnswerIsThere) {
    Ref<Object> button = Make(R"(<Collider size="100 100"/>)");
    button->SetParent(UIMgr::UINormal());
    auto canBeTouched = [&] { return Touch::At({640, 360}) == button; };
    auto canBeSeen = [] { return CpUI_Connecting::m_This->m_goConnect->IsActive(); };
    // Touches are blocked at once, but the indicator lets itself be seen only somewhere between
    // 0.4 and 0.6 seconds.
    for (auto [fLate, bSeen] : {std::pair(0.05f, false), {0.4f, false}, {0.6f, true}}) {
        Net::SendOnce(DELETE_NOTE_REQ_C_TO_S());
        EXPECT_FALSE(canBeTouched());
        AdvanceFor(fLate);
        EXPECT_FALSE(canBeTouched());
        EXPECT_EQ(canBeSeen(), bSeen) << fLate;
        Come(DELETE_NOTE_RES_S_TO_C());
        EXPECT_TRUE(canBeTouched());
        AdvanceFor(1);
    }
}

// A line that is dead still counts as standing for a while, and a reload would lose what he has done since.
TEST_F(AskTest, PressedAgainItOffersToLookWhenTheLineIsSureToStand) {
    Peer server;
    server.Connect(LINE::GAME);
    auto press = [] { Net::SendOnce(DELETE_NOTE_REQ_C_TO_S()); };
    press();
    press();
    EXPECT_EQ(server.TakeRest().size(), 1U);
    server.Send(DELETE_NOTE_RES_S_TO_C());
    server.AdvanceUntilHandled();

    press();
    Clock::SetScale(0); // as behind the battle's options
    // The wait has to run out in real time, at about 30 seconds, though the game's clock stands.
    AdvanceFor(29.9f);
    EXPECT_TRUE(CpUI_Connecting::IsShow());
    AdvanceFor(0.2f);
    EXPECT_FALSE(CpUI_Connecting::IsShow());
    press();
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_NOANSWER"));
    // The one request is that of the press before the wait. The latest press asked the player and
    // sent nothing.
    EXPECT_EQ(server.TakeRest().size(), 1U);
}

// Nobody knows whether he has bought it. He is asked before he can buy it again. What has never gone out does
// so on the next line.
TEST_F(AskTest, ReplyThatWentWithTheLineIsNotPaidForTwice) {
    Peer server;
    server.Connect(LINE::GAME, [](bool bConnect, LINE line, bool) {
        if (bConnect) Net::TellOfLostReplies(line);
    });
    auto lineIs = [](CONNECT_STATE state) { return Net::eConnectState(LINE::GAME) == state; };
    auto press = [] { Net::SendOnce(DELETE_NOTE_REQ_C_TO_S()); };
    for (bool bLost : {true, false}) {
        if (bLost) press();
        if (bLost) server.Expect<DELETE_NOTE_REQ_C_TO_S>();
        server.Close();
        ASSERT_TRUE(AdvanceUntil([&] { return lineIs(CONNECT_STATE::TRYCONNECT); }));
        press();
        server.Accept();
        ASSERT_TRUE(AdvanceUntil([&] { return lineIs(CONNECT_STATE::CONNECT); }));
        // If a reply was lost, the new press is held back and the player is asked. Otherwise the
        // press made without a line goes out now, and once.
        EXPECT_EQ(server.TakeRest().size(), bLost ? 0u : 1u);
        EXPECT_EQ(MsgBox::bShow(), bLost);
        EXPECT_EQ(CpUI_Connecting::IsShow(), !bLost) << "nothing lies over the question";
        MsgBox::Close(true);
    }
}
