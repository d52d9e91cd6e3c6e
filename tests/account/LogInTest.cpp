#include "account/LogIn.h"

#include "account/LoginSelect.h"
#include "account/UserConfirm.h"
#include "core/Main.h"
#include "core/patch/CpUI_Patch.h"
#include "data/KW.h"
#include "net/Net.h"
#include "platform/services/GamesService.h"
#include "platform/services/SocialLogin.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/Peer.h"
#include "support/Tables.h"
#include "support/WindowTest.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/commands/CpCmd.h"

namespace {

// A game whose tables are there, on a device on which nobody has played yet, and its login server. The player
// has fingers only.
class LogInTest : public WindowTest {
protected:
    LogInTest() {
        Main::m_eLanguage = eLanguage::EN;
        Settings::Set("FIRST_CHECK", 0);
        Settings::Set("Install", 0);
        Main::Instance()->SetEnabled(true);
        Advance();
        Destroy(UIMgr::UICamera()->Find("CoporateIdentity(Clone)"));
        AdvanceFor(2); // the film
    }
    void Connect() {
        EXPECT_TRUE(Net::Connect(LINE::LOGIN, "", "127.0.0.1", m_Server.Port(), Net::ConnectCallback));
        m_Server.Accept();
        EXPECT_TRUE(AdvanceUntil([] { return Net::GetCurrentLine() == LINE::LOGIN; }));
    }

    // The button of this name, or whatever carries the command.
    void Press(Component& window, std::string_view strButton) {
        Ref<Object> button = window.Owner().FindBelow(strButton);
        ASSERT_TRUE(button && button->IsActive()) << strButton;
        Tap(button);
        AdvanceFor(0.5f);
    }
    void Press(Component& window, eCmd command, int nValue = 0) {
        for (const Ref<CpCmd>& button : window.Owner().GetAllBelow<CpCmd>(Inactive::Skip))
            if (button->Cmd() == command && button->Value[0] == nValue) {
                Tap(&button->Owner());
                return AdvanceFor(0.5f);
            }
        ADD_FAILURE() << "no button for " << NameOf(command);
    }
    void Type(const Ref<InputField>& input, std::string_view strText) {
        Tap(&input->Owner());
        Input::Type(std::string(strText));
        Advance();
    }
    void AgreeToTerms() {
        CpUI_UserConfirm& terms = *CpUI_UserConfirm::m_This;
        Press(terms, eCmd::UC_Confirm, 1);
        Press(terms, eCmd::UC_Confirm, 0);
        Press(terms, eCmd::UC_Confirm_All);
    }
    void Choose(const char* strKind) { Press(*LoginSelect::m_This, strKind); }
    void Start() { Press(*LoginSelect::m_This, "start"); }
    void TouchTitle() {
        ASSERT_TRUE(AdvanceUntil(IsTitleWaiting));
        AdvanceFor(0.5f);
        Tap(&CpUI_Patch::m_This->m_upTouchScreen->Owner());
    }
    void PressBox() {
        ASSERT_TRUE(AdvanceUntil(MsgBox::bShow));
        AdvanceFor(0.5f);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
        AdvanceFor(0.5f);
    }
    static bool IsTitleWaiting() {
        return CpUI_Patch::IsShow() && CpUI_Patch::m_UIState == CpUI_Patch::eUIState::PatchComplete;
    }
    static bool IsChoosing() { return LoginSelect::m_This && LoginSelect::m_This->m_goMiddle->IsActive(); }

    Peer m_Server;
};

}

TEST_F(LogInTest, NewPlayerComesInWithEachKindOfLogin) {
    GamesService::Answer(SignIn::Success);
    SocialLogin::Answer(SocialAnswer::Success);
    Connect();
    UIMgr::Show(eUI::TollavenLogin);
    AdvanceFor(0.5f);
    AgreeToTerms();
    EXPECT_TRUE(Settings::Has("USER_CONFIRM"));
    struct {
        const char* strKind;
        eLogInType type;
        std::string_view strUserId, strToken, strPassword;
    } kinds[] = {
        {"google", eLogInType::Google, "player", "code", ""},
        {"facebook", eLogInType::Facebook, "player", "token", ""},
        {"tollaven", eLogInType::Tollaven, "Bran", "", "ravens"},
        {"guest", eLogInType::Guest, "", "", ""},
    };
    for (const auto& kind : kinds) {
        SCOPED_TRACE(kind.strKind);
        Choose(kind.strKind);
        if (kind.type == eLogInType::Tollaven) {
            Type(CpUI_UserConfirm::m_This->m_uiID, kind.strUserId);
            Type(CpUI_UserConfirm::m_This->m_uiPass, kind.strPassword);
            Press(*CpUI_UserConfirm::m_This, eCmd::DL_ProcTollavenLogin);
        } else {
            if (kind.type != eLogInType::Guest) Start();
            TouchTitle();
        }
        auto req = m_Server.Expect<LOGIN_REQ_C_TO_S>();
        EXPECT_EQ(static_cast<eLogInType>(+req.byLogInType), kind.type);
        EXPECT_EQ(std::string(req.szUserId), kind.strUserId);
        EXPECT_EQ(std::string(req.szSessionToken), kind.strToken);
        EXPECT_EQ(std::string(req.szPassword), kind.strPassword);
        LogIn::ChooseAgain();
        AdvanceFor(0.5f);
    }
}
