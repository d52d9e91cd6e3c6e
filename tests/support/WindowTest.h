#pragma once

#include "support/GameTest.h"
#include "ui/UIMgr.h"
#include "ui/commands/eCmd.h"

// A test with the game's own content and its interface, in which windows open as they do for the player.
//
//     TEST_F(WindowTest, HelpOpens) {
//         CpUI_HelpMsgBox::Show(true, 3);
//         EXPECT_TRUE(UIMgr::UIClipping()->Find("pf_HelpMsgBox(Clone)"));
//     }

class WindowTest : public GameTest {
protected:
    WindowTest();

    // Touches the button on the screen that runs this command with this first integer, and gives the next
    // one time to be heard.
    void Press(eCmd command, int nValue = 0);
};
