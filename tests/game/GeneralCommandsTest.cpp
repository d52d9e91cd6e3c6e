/*
 * Plays the back and quit commands against the state that holds them up. Cmd_Return first closes
 * what lies over the screen, leaves the screen alone while m_bExplore is set, and steps back when
 * neither is in the way. Cmd_Destroy quits once m_bGameOut is set.
 */
#include "battle/Stage.h"
#include "core/Game.h"
#include "platform/app/App.h"
#include "store/Package.h"
#include "support/GameTest.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

using GeneralCommandsTest = GameTest;

TEST_F(GeneralCommandsTest, BackLeavesTheScreenOnlyWhenNothingLiesOverIt) {
    UIMgr::Show(eUI::CharBoard);
    UIMgr::Show(eUI::VipInfo);
    Package::m_bStandby = true;

    // Static, so that the two lambdas can use it without a capture.
    static bool bOpen = true;
    OverScreen::Add([] { return bOpen; }, [] { bOpen = false; });
    Cmd_Return();
    Stage::m_bExplore = true;
    Cmd_Return();
    Stage::m_bExplore = false;
    EXPECT_EQ(UIMgr::CurUIState(), eUI::VipInfo);
    EXPECT_TRUE(Package::m_bStandby);

    Cmd_Return();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::CharBoard);
    EXPECT_FALSE(Package::m_bStandby);
}

TEST_F(GeneralCommandsTest, ProgramEndsOnlyForPlayersWhoWereShutOut) {
    Cmd_Destroy();
    EXPECT_FALSE(App::HasQuit());
    Game::m_bGameOut = true;
    Cmd_Destroy();
    EXPECT_TRUE(App::HasQuit());
}
