/*
 * Plays through the platform services with scripted answers and checks what their callers hear,
 * how often and in which frame. The callbacks passed in write into a local list; the test expects
 * it unchanged straight after the call, advances some frames and then compares it. Answer chooses
 * how a later call will end, while ServiceCalls and the log show what the service itself has done.
 * The order of calls matters, since an answer counts for calls made after it.
 */
#include "platform/services/Forum.h"
#include "platform/services/GamesService.h"
#include "platform/services/Payment.h"
#include "platform/services/Push.h"
#include "platform/services/RewardedVideo.h"
#include "platform/services/ServiceCalls.h"
#include "platform/services/SocialLogin.h"
#include "platform/services/WebPage.h"
#include "support/GameTest.h"

using Texts = List<std::string>;

TEST_F(GameTest, SignInEndsOnceInALaterFrameAsScripted) {
    struct Case {
        SignIn answer;
        // What the callback hears. NoAnswer leaves this empty, so a caller can't count on being
        // called back.
        Texts told;
        std::string userId, code;
    };
    const Case cases[] = {
        {SignIn::Fails, {"no"}, "", ""},
        {SignIn::Cancelled, {"no"}, "", ""},
        {SignIn::NoAnswer, {}, "", ""},
        {SignIn::Success, {"yes"}, "player", "code"},
        {SignIn::SuccessWithoutCode, {"yes"}, "player", ""},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(NameOf(each.answer));
        Texts told;
        // The Fails row leaves the answer unset and so tests the one a game starts with. It has to
        // stand before the rows that set another.
        if (each.answer != SignIn::Fails)
            GamesService::Answer(each.answer); // which it does by itself at first
        GamesService::BeginSignIn([&](bool success) { told.push_back(success ? "yes" : "no"); });
        EXPECT_TRUE(told.empty());
        EXPECT_FALSE(GamesService::IsSignedIn());
        // Three frames are more than an answer needs, so a second call of the callback would show
        // up as a second entry.
        AdvanceFrames(3);
        EXPECT_EQ(told, each.told);
        EXPECT_EQ(GamesService::UserId(), each.userId);
        EXPECT_EQ(GamesService::AuthCode(), each.code);
        // Without this the next row would still be signed in from this one and fail its check
        // before the frames.
        GamesService::SignOut();
    }
    EXPECT_FALSE(GamesService::IsSignedIn());
}

TEST_F(GameTest, SocialLoginGivesAnErrorOrAnAccountOrNeither) {
    Texts told;
    // Turns each outcome into one word. An empty error alone doesn't mean success: after a
    // cancelled login it is empty too, and nobody is logged in.
    auto logIn = [&] {
        SocialLogin::LogIn({"public_profile", "email"}, [&](const std::string& error) {
            told.push_back(!error.empty()              ? "error"
                           : SocialLogin::IsLoggedIn() ? SocialLogin::Token()
                                                       : "nobody");
        });
        AdvanceFrames(2);
    };
    logIn();
    SocialLogin::Answer(SocialAnswer::Cancelled);
    logIn();
    SocialLogin::Answer(SocialAnswer::Success);
    logIn();
    EXPECT_EQ(told, (Texts{"error", "nobody", "token"}));
    EXPECT_EQ(ServiceCalls::Read()[0], "SocialLogin.LogIn public_profile email");

    // The ready callback assigns the list instead of adding to it, so it drops the three earlier
    // entries. Were it to come after the cover events, "hidden" and "shown" would be lost and the
    // comparison would fail.
    SocialLogin::Start(
        "an id", [&] { told = {"ready"}; },
        [&](bool covered) { told.push_back(covered ? "hidden" : "shown"); });
    SocialLogin::Cover(true);
    SocialLogin::Cover(false);
    EXPECT_FALSE(SocialLogin::IsReady());
    Advance();
    EXPECT_EQ(told, (Texts{"ready", "hidden", "shown"}));
}

TEST_F(GameTest, VideoEndsOncePerShowing) {
    List<VideoEnd> ends;
    auto show = [&] { RewardedVideo::Show("rewardedVideo", [&](VideoEnd end) { ends.push_back(end); }); };
    show();
    // Set while the first showing still waits for its end. That one fails all the same, so the
    // answer is taken when Show is called.
    RewardedVideo::Answer(VideoEnd::Finished);
    show();
    EXPECT_TRUE(ends.empty());
    AdvanceFrames(3);
    EXPECT_EQ(ends, (List<VideoEnd>{VideoEnd::Failed, VideoEnd::Finished}));
}

TEST_F(GameTest, OnlyOneWebPageIsOpenAndClosesOnce) {
    Texts heard;
    EXPECT_FALSE(WebPage::Close());
    WebPage::Open("https://a.example", 100, [&](const std::string&) { heard.push_back("first"); });
    // Opening a second page closes the first, which the recorded calls show as a Close between the
    // two Opens.
    WebPage::Open("https://b.example", 100, [&](const std::string& message) {
        heard.push_back(message);
        WebPage::Close();
    });
    WebPage::Send("hello");
    // Sent in the same frame as "hello", whose callback closes the page, so it must not be
    // delivered any more.
    WebPage::Send("too late");
    Advance();
    EXPECT_EQ(heard, (Texts{"hello"}));
    // Nothing is open now. The call returns false and leaves no third Close in the record.
    EXPECT_FALSE(WebPage::Close());
    EXPECT_EQ(ServiceCalls::Read(), (Texts{"WebPage.Open https://a.example 100", "WebPage.Close",
                                           "WebPage.Open https://b.example 100", "WebPage.Close"}));
}

TEST_F(GameTest, PushEventsComeFromTestsAlone) {
    Texts heard;
    Push::Subscribe([&](const std::string& token) { heard.push_back("token " + token); },
                    [&](const std::string& sender) { heard.push_back("from " + sender); });
    AdvanceFrames(2);
    EXPECT_TRUE(heard.empty());
    Push::GiveToken("t1");
    Push::Arrive("guild");
    // Events wait for the next frame and then come in the order they were given.
    EXPECT_TRUE(heard.empty());
    Advance();
    EXPECT_EQ(heard, (Texts{"token t1", "from guild"}));
}

TEST_F(GameTest, ServicesThatAreNotSetUpLogTheCallAndDoNothing) {
    GamesService::Start("");
    SocialLogin::Start("", [] { FAIL(); }, {});
    RewardedVideo::Start("", true);
    Payment::Buy("");
    WebPage::Open("", 100, {});
    Forum::SetUp({"id", "", "id"}, 0.5f, true);
    AdvanceFrames(2);
    // Nothing counts as a call to the service; the refusal is found in the log instead.
    EXPECT_EQ(ServiceCalls::Read(), Texts());
    for (const char* call : {"GamesService.Start", "SocialLogin.Start", "RewardedVideo.Start", "Payment.Buy",
                             "WebPage.Open", "Forum.SetUp"})
        EXPECT_TRUE(Logged(std::string(call) + ": not set up")) << call;
}
