/*
 * Checks how a registered handler gets its reply: which results reach it, which are only told in a
 * message box, when the waiting window closes, and what becomes of exceptions, unknown messages
 * and repeats. All tests but one register a handler for the same guild reply, let the reply come
 * and then look at the counters, the box or the log. The counters and bShown are static and
 * outlive a test, so what they hold at its start matters.
 */
#include "net/Handler.h"

#include "net/protocol/Guild.h"
#include "net/protocol/User.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace {

int nReceived = 0, nReleased = 0;

class HandlerTest : public WindowTest {
protected:
    // The reply with this result, as it comes from the server.
    static void ComeResult(int nResult) {
        GUILD_ACCEPT_RES_S_TO_C res;
        res.nResult = nResult;
        Come(res);
    }
    // Runs while the reply is being handled, so it sees the waiting window just as a handler
    // would. bShown has to be set before the reply comes.
    static void Receive(const GUILD_ACCEPT_RES_S_TO_C&) {
        ++nReceived;
        EXPECT_EQ(CpUI_Connecting::IsShow(), bShown);
    }
    static inline bool bShown = false;
};

}

TEST_F(HandlerTest, OptionsSayWhichResultsAreReceivedAndWhichOnlyTold) {
    using enum NET_RESULT;
    const Net::ReplyOptions one{.only = RES_GUILD_ACCEPT_SUCCESS};
    const Net::ReplyOptions full{.texts = {{RES_GUILD_ACCEPT_FAILED, "STR_MSG_GUILD39"}}};
    // Having a release is enough to make a result other than 0 a refusal: 2 is received without
    // options, but told and released with these.
    const Net::ReplyOptions refusable{.release = [] { ++nReleased; }};
    const Net::ReplyOptions strict{.only = RES_SUCCESS,
                                   .besides = {RES_STORE_PERIOD},
                                   .texts = {{RES_ALREADY_RECEIVED_REWARD, "STR_MSG_NOMOREGIFT00"}},
                                   .release = refusable.release};
    struct {
        Net::ReplyOptions options;
        int nResult;
        bool bReceived, bReleased;
        std::string_view strToldKey;
    } cases[] = {
        {{}, 2, true, false, {}},
        {one, 1217, true, false, {}},
        {one, 0, false, false, {}},
        {full, 1218, false, false, "STR_MSG_GUILD39"},
        {full, 1217, true, false, {}},
        {refusable, 0, true, false, {}},
        {refusable, 22, false, true, "STR_MSG_ERRUNEQUIP"},
        {refusable, 2, false, true, "STR_REFUSED"},
        {refusable, 28, false, true, "STR_MESSAGE_27_6"},
        {strict, 0, true, false, {}},
        {strict, 1000, true, false, {}},
        {strict, 1001, false, true, "STR_REFUSED"},
        {strict, 22, false, true, "STR_MSG_ERRUNEQUIP"},
        {strict, 303, false, true, "STR_MSG_NOMOREGIFT00"},
    };
    for (const auto& [options, nResult, bReceived, bReleased, strToldKey] : cases) {
        nReceived = nReleased = 0;
        // A box left open by the case before would be taken for this one's.
        MsgBox::Close(true);
        Net::AddHandler(Net::On<GUILD_ACCEPT_RES_S_TO_C>("Net_GuildAccept", Receive, options));
        ComeResult(nResult);
        // The bool counts as 0 or 1, so a reply that is received twice fails too, as it would if
        // handlers of earlier rounds were still called.
        EXPECT_EQ(nReceived, bReceived) << nResult;
        EXPECT_EQ(nReleased, bReleased) << nResult;
        std::string strTold = MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
        EXPECT_EQ(strTold, strToldKey.empty() ? "" : KW::Get(strToldKey)) << nResult;
    }
}

TEST_F(HandlerTest, WaitingEndsBeforeOrAfterTheReplyIsReceived) {
    for (auto [hide, bShownMeanwhile, bShownAfterwards] : {std::tuple(Net::eHide::Never, true, true),
                                                           {Net::eHide::Before, false, false},
                                                           {Net::eHide::After, true, false}}) {
        Net::AddHandler(Net::On<GUILD_ACCEPT_RES_S_TO_C>("Net_GuildAccept", Receive, {.hide = hide}));
        Connecting::Show(true);
        bShown = bShownMeanwhile;
        ComeResult(0);
        EXPECT_EQ(CpUI_Connecting::IsShow(), bShownAfterwards);
    }
    // Nothing resets the count here. The table above ends with a result that isn't received, which
    // leaves 0, so 3 means one reply for each way of hiding.
    EXPECT_EQ(nReceived, 3);
}

TEST_F(HandlerTest, FailingHandlerIsLoggedByItsName) {
    Net::AddHandler(Net::On<GUILD_ACCEPT_RES_S_TO_C>(
        "Net_GuildAccept", [](const GUILD_ACCEPT_RES_S_TO_C&) { throw std::runtime_error("broken"); }));
    ExpectError("Net_GuildAccept: broken");
    ComeResult(0);
}

TEST_F(GameTest, MessagesThatNobodyKnowsOnThisLineAreLogged) {
    MakeBuild(DeveloperBuild);
    Come(AP_UPDATE_RES_S_TO_C(), LINE::BATTLE);
    EXPECT_TRUE(Logged("UnRegist Msg [2,64] "));
}

// Some servers say the same thing twice.
TEST_F(HandlerTest, AnAnswerCountsOnceButNewsEachTime) {
    nReceived = 0;
    Net::AddHandler(Net::On<GUILD_ACCEPT_RES_S_TO_C>("Net_GuildAccept", [](const auto&) { ++nReceived; },
                                                     {.hide = Net::eHide::Before}));
    GUILD_ACCEPT_RES_S_TO_C first, second;
    first.nResult = 0;
    second.nResult = 1;
    // Only an unasked repeat of the last answer is dropped. The count goes 1, still 1, then 2 as
    // it was asked again. The second reply is news and counts both times, which makes 4, and after
    // it the first is no repeat any more, which makes 5.
    ComeAwaited(first);
    Come(first);
    EXPECT_EQ(nReceived, 1);
    ComeAwaited(first); // asked again
    EXPECT_EQ(nReceived, 2);
    Come(second);
    Come(second);
    EXPECT_EQ(nReceived, 4);
    Come(first); // all is as it was before the second
    EXPECT_EQ(nReceived, 5);
}
