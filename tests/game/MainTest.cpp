/*
 * Tests what the running app does with keys, focus, a restart and notices. Press sends a key and
 * advances once, so that the app has handled it before the check. The tests steer the app through
 * global state such as m_bGameOut, the device kind and the permit for notices, set just before the
 * step that depends on it.
 */
#include "game/Main.h"
#include "core/Game.h"

#include "game/Cheat.h"
#include "patch/CpUI_Patch.h"
#include "platform/app/App.h"
#include "platform/app/System.h"
#include "platform/render/Canvas.h"
#include "platform/services/WebPage.h"
#include "quests/CpUI_Attendance.h"
#include "scenes/SceneMgr.h"
#include "support/StartedTest.h"
#include "ui/MsgBox.h"
#include "ui/NoticeMgr.h"

namespace {

class MainTest : public StartedTest {
protected:
    void Press(Key key) {
        Input::PressKey(key);
        Advance();
    }
};

}

TEST_F(MainTest, BackClosesTheNearestAndLeavesAGameThatIsOver) {
    MsgBox::Open(eMsgBoxType::OneButton, "hello");
    // Opened after the box, so it is the nearest, and one press of Back may close only one of
    // them.
    WebPage::Open("https://example.com", 0, {});
    Press(Key::Back);
    EXPECT_TRUE(MsgBox::bShow()) << "only the web page closes";
    Press(Key::Back);
    EXPECT_FALSE(MsgBox::bShow());
    Game::m_bGameOut = true;
    MsgBox::Open(eMsgBoxType::OneButton, "the servers are being serviced");
    Press(Key::Back);
    EXPECT_TRUE(App::HasQuit());
}

TEST_F(MainTest, PlayersSeeNoConsole) {
    Press(Key::Menu);
    EXPECT_FALSE(Cheat::m_This);
    Input::SetDeviceKind(Device::Desktop);
    Press(Key::F1);
    EXPECT_TRUE(Cheat::m_This);
    Press(Key::F1);
    EXPECT_FALSE(Cheat::m_This);
}

TEST_F(MainTest, KeysOfThePhoneStayHidden) {
    Main::Instance()->Owner().Call("SoftKeyApply");
    EXPECT_FALSE(System::ShowsNavigationBar());
    System::ShowNavigationBar(true); // the player was elsewhere
    Screen::SetSize(1440, 720);
    Main::Instance()->OnFocused(true);
    EXPECT_FALSE(System::ShowsNavigationBar());
    // The bar has to be gone right after the focus returns, while the new scale is looked at after
    // 0.3 seconds.
    AdvanceFor(0.3f);
    EXPECT_FLOAT_EQ(UIMgr::fResRate(), 1.125f);
}

TEST_F(MainTest, RestartLeadsToTheTitleAndWaitsForATouch) {
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, true, 0);
    AdvanceFor(1);
    CpUI_Attendance::Show(true, 0);
    Main::ReStart();
    EXPECT_TRUE(AdvanceUntil(CpUI_Patch::IsShow));
    EXPECT_FALSE(CpUI_Attendance::m_This); // it would lie over the title
    EXPECT_EQ(CpUI_Patch::m_UIState, CpUI_Patch::eUIState::AccountChange);
    EXPECT_TRUE(CpUI_Patch::m_This->m_upTouchScreen->Owner().IsActive());
}

TEST_F(MainTest, ServersAreHeardOnceThePlayersDataIsThere) {
    NoticeMgr::Show(true, "hello", 0, CpUI_Notice::eNoticeType::Manual);
    EXPECT_FALSE(CpUI_Notice::m_This);
    NoticeMgr::m_bNoticePermit = true;
    // The same call opened no window before; the permit makes the difference.
    NoticeMgr::Show(true, "hello", 0, CpUI_Notice::eNoticeType::Manual);
    EXPECT_TRUE(CpUI_Notice::m_This);
}
