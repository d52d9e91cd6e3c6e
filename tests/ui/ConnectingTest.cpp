/*
 * Checks the overlay that is shown while the game waits: how long it stays, how it fades, and that
 * it keeps touches from the windows.
 */
#include "ui/Connecting.h"

#include "platform/ui/Touch.h"
#include "support/WindowTest.h"

using ConnectingTest = WindowTest;

TEST_F(ConnectingTest, ShowingItAgainBeginsANewWait) {
    Connecting::Show(true, 10);
    AdvanceFor(8);
    Connecting::Show(true, 10);
    // Nearly 18 seconds after the first Show, so only a wait that began anew can still be running.
    AdvanceFor(9.9f);
    EXPECT_TRUE(CpUI_Connecting::IsShow());
    AdvanceFor(0.2f);
    EXPECT_FALSE(CpUI_Connecting::IsShow());
}

TEST_F(ConnectingTest, StaysWhileTheGameStandsStill) {
    Clock::SetScale(0);
    Advance();
    // The wait of one second is counted in game time, which does not pass at scale 0.
    Connecting::Show(true, 1);
    AdvanceFor(5);
    EXPECT_TRUE(CpUI_Connecting::IsShow());
}

TEST_F(ConnectingTest, FadingOneNeitherStaysNorTakesDownTheNext) {
    Ref<CpUI_Connecting> first = CpUI_Connecting::Show(true, 0.3f);
    AdvanceFor(0.2f);
    Connecting::Show(false);
    EXPECT_FALSE(CpUI_Connecting::IsShow());
    // The first one is still fading here. Showing makes a new object, which the end of the old one
    // must not take with it.
    Ref<CpUI_Connecting> second = CpUI_Connecting::Show(true);
    EXPECT_NE(first, second);
    AdvanceFor(0.5f);
    EXPECT_FALSE(first);
    EXPECT_TRUE(CpUI_Connecting::IsShow());

    // The last argument skips the fade: the object has gone without another frame.
    Connecting::Show(false, 10, true);
    EXPECT_FALSE(second);
}

TEST_F(ConnectingTest, KeepsTouchesFromAllWindows) {
    Ref<Object> button = Make(R"(<Collider size="100 100"/>)");
    button->SetParent(UIMgr::UINormal());
    button->SetZ(-450);
    Advance();
    // Without this check the last one could pass because the button was never in reach.
    EXPECT_EQ(Touch::At({640, 360}), button);
    Connecting::Show(true);
    Advance();
    EXPECT_NE(Touch::At({640, 360}), button);
}
