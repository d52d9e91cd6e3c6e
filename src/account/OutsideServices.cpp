/*
 * Passes the game's requests to the platform's services and brings their outcome back. A video
 * runs from ShowAd to HandleShowResult, which clears the shared m_bPlaying and, for a finished
 * one, turns to the store. Notices go to the forum or to CSBox, depending on the build.
 */
#include "account/NaverPlug.h"
#include "account/VideoAds.h"
#include "account/Webview.h"
#include "core/Build.h"
#include "platform/app/App.h"
#include "platform/app/System.h"
#include "platform/services/Forum.h"
#include "platform/services/RewardedVideo.h"
#include "platform/services/WebPage.h"
#include "store/Store.h"
#include "ui/CSBox.h"
#include "ui/commands/Commands.h"

// What the game asks of services outside of it. The names that they know it by are settings of the build.

void VideoAds::Init() { RewardedVideo::Start(Build::Setting("VIDEO_GAME_ID"), true); }

static void HandleShowResult(VideoEnd end) {
    constexpr int Watched = 13;
    // Cleared first and for each outcome, so that a skipped or failed video doesn't leave the flag
    // standing.
    VideoAds::m_bPlaying = false;
    switch (end) {
    case VideoEnd::Finished:
        Store::SendUseStore(Watched);
        return Log::Write("Video completed - Offer a reward to the player");
    case VideoEnd::Skipped: return Log::Warn("Video was skipped - Do NOT reward the player");
    case VideoEnd::Failed: return Log::Warn("Video failed to show");
    }
}

void VideoAds::ShowAd() {
    // Set before the call, because the callback clears it: set afterwards, it would stay true if
    // the result came at once.
    m_bPlaying = true;
    RewardedVideo::Show("rewardedVideo", HandleShowResult);
}

void Webview::Open(std::string_view strUrl) {
    constexpr int Margin = 100;
    WebPage::Open(strUrl, Margin,
                  [](const std::string& message) { Log::Write(fmt::format("CallFromJS[{}]", message)); });
}
bool Webview::Close() { return WebPage::Close(); }

void NaverPlug::Init() {
    constexpr float Height = 0.5f;
    Forum::SetUp({Build::Setting("FORUM_APPLICATION_ID"), Build::Setting("FORUM_APPLICATION_SECRET"),
                  Build::Setting("FORUM_GLOBAL_ID")},
                 Height, true);
}

void NaverPlug::ExecuteNotice() {
    using enum eClientBuildType;
    // Even in these two editions an empty application ID leads to CSBox.
    bool bForum = (Build::TYPE() == TEST_SERVER || Build::TYPE() == KOREA) &&
                  !Build::Setting("FORUM_APPLICATION_ID").empty();
    bForum ? Forum::ShowNotices() : CSBox::Open("");
}

// To the new version of the game.
void Cmd_GoogleStore() {
    System::OpenAddress(Build::Setting("STORE_PAGE"));
    App::Quit();
}
