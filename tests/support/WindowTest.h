#pragma once

#include "support/GameTest.h"
#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

// A test with the game's own content and its interface, in which windows open as they do for the player.
//
//     TEST_F(WindowTest, HelpOpens) {
//         CpUI_HelpMsgBox::Show(true, 3);
//         EXPECT_TRUE(UIMgr::UIClipping()->Find("pf_HelpMsgBox(Clone)"));
//     }

namespace Windows {

void Open(const std::filesystem::path& content);
// The button on the screen that runs this command with this first integer; none when there is none.
Ref<CpCmd> Find(eCmd command, int nValue = 0);
// Touches it, and gives the next one time to be heard.
void Press(eCmd command, int nValue = 0);
// The screens that the Back key leads through from here, as far as the lobby.
List<eUI> WayBack();

}

template <class Base> class WithWindows : public Base {
protected:
    // With one of the builds that GameTest names, or as players have it.
    explicit WithWindows(std::string_view strBuild = {}) {
        Windows::Open(strBuild.empty() ? BUILT_CONTENT : this->ContentOf(strBuild));
    }
    static void Press(eCmd command, int nValue = 0) { Windows::Press(command, nValue); }
};

using WindowTest = WithWindows<GameTest>;
