/*
 * Checks how windows that lie over a screen end: with a change of screen, or one by one through
 * Cmd_Return. The tests open several and read IsShow after the steps, so the order of opening
 * matters.
 */
#include "account/CpUI_Option.h"
#include "account/Option.h"
#include "help/CpUI_HelpMsgBox.h"
#include "lobby/CpUI_VipBuffMsg.h"
#include "lobby/CpUI_VipInfo.h"
#include "support/WindowTest.h"
#include "ui/CSBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Windows that lie over a screen: the player meets them there, and leaves them there.

using OverScreenTest = WindowTest;

TEST_F(OverScreenTest, TheyGoWithTheirScreen) {
    UIMgr::Show(eUI::VipInfo);
    Advance();
    CpUI_HelpMsgBox::Show(true);
    MsgBox::Notice("Hello");
    Advance();
    CSBox::Open(""); // what leads on opens this for the next screen
    UIMgr::Show(eUI::CharBoard);
    EXPECT_FALSE(CpUI_HelpMsgBox::IsShow());
    EXPECT_TRUE(CSBox::IsShow());
    EXPECT_TRUE(MsgBox::bShow()) << "it is about something else";
    Advance();
    // The box opened just before the last change survived that one; the next change of screen
    // closes it.
    UIMgr::Show(eUI::VipInfo);
    EXPECT_FALSE(CSBox::IsShow());
}

TEST_F(OverScreenTest, BackClosesAListBeforeItsWindow) {
    Option::Show(true);
    Press(eCmd::OPT_SHOW_LANGUAGE);
    // The first return folds the language list and leaves its window open, so a second one is
    // needed.
    Cmd_Return();
    EXPECT_TRUE(Option::IsShow());
    EXPECT_FALSE(CpUI_Option::m_This->m_goLanguage->IsActive());
    Cmd_Return();
    EXPECT_FALSE(Option::IsShow());
}

TEST_F(OverScreenTest, BackClosesTheNewest) {
    UIMgr::Show(eUI::CharBoard);
    UIMgr::Show(eUI::VipInfo);
    CpUI_VipBuffMsg::Show(true);
    Option::Show(true);
    CSBox::Open("");
    List<std::array<bool, 4>> seen;
    for (int i = 0; i < 4; ++i) {
        Cmd_Return();
        seen.push_back(
            {CSBox::IsShow(), Option::IsShow(), CpUI_VipBuffMsg::IsShow(), CpUI_VipInfo::IsShow()});
    }
    // One row for each return: the box goes first, then Option, then the buff message, and the
    // fourth return leaves VipInfo for CharBoard, which makes the row all false.
    EXPECT_EQ(seen,
              (List<std::array<bool, 4>>{
                  {false, true, true, true}, {false, false, true, true}, {false, false, false, true}, {}}));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::CharBoard);
}
