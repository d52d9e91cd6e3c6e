/*
 * Plays the part of the video service and of the web page: an end or a message is given, the
 * wrapper is called, and the log or the recorded calls show what came of it.
 */
#include "account/VideoAds.h"
#include "account/Webview.h"
#include "platform/services/RewardedVideo.h"
#include "platform/services/ServiceCalls.h"
#include "platform/services/WebPage.h"
#include "support/ResourceTest.h"

using OutsideServicesTest = ResourceTest;

TEST_F(OutsideServicesTest, OnlyAVideoSeenToItsEndIsRewarded) {
    const std::pair<VideoEnd, std::string_view> cases[] = {
        {VideoEnd::Failed, "Video failed to show"},
        {VideoEnd::Skipped, "Video was skipped - Do NOT reward the player"},
        {VideoEnd::Finished, "Video completed - Offer a reward to the player"}};
    for (auto [end, strLine] : cases) {
        RewardedVideo::Answer(end);
        VideoAds::ShowAd();
        AdvanceFrames(2);
        EXPECT_TRUE(Logged(strLine));
        // Finished stands last in the table, so the two rounds before it can't find its line in
        // the log.
        EXPECT_EQ(Logged("SendUseStore"), end == VideoEnd::Finished);
    }
}

TEST_F(OutsideServicesTest, SecondPageTakesThePlaceOfTheFirst) {
    Webview::Open("https://example.com/1");
    Webview::Open("https://example.com/2");
    // The first page is closed before the second opens, so one page at most is open. That is why
    // Close below succeeds once and then finds nothing.
    EXPECT_EQ(ServiceCalls::Read(), (Texts{"WebPage.Open https://example.com/1 100", "WebPage.Close",
                                           "WebPage.Open https://example.com/2 100"}));
    WebPage::Send("hello");
    AdvanceFrames(2);
    EXPECT_TRUE(Logged("CallFromJS[hello]"));
    EXPECT_TRUE(Webview::Close());
    EXPECT_FALSE(Webview::Close());
}
