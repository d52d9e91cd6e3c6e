/*
 * Walks through the pages of consent, terms and account, which are states of one window,
 * CpUI_UserConfirm, and checks what lets the player on and where Back leads. The commands work on
 * the window that is open, so a case calls Open with its page first. The transfer key has a window
 * of its own and is stored for each account, apart from these pages.
 */
#include "account/UserConfirm.h"

#include "account/LoginSelect.h"
#include "account/UserConfirm_Key.h"
#include "core/Language.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using ePage = CpUI_UserConfirm::eUIState;

class UserConfirmTest : public WindowTest {
protected:
    // Hands the page to the login screen as its parameter. The result refers to the window behind
    // the static m_This, so it must not be used after that window is gone.
    static CpUI_UserConfirm& Open(ePage page) {
        UIMgr::Show(eUI::TollavenLogin, page);
        return *CpUI_UserConfirm::m_This;
    }
};

}

TEST_F(UserConfirmTest, NobodyGoesOnWithoutBothConsents) {
    CpUI_UserConfirm& terms = Open(ePage::Confirm);
    // Each call turns a consent round. Here 0 is given and 1 is missing, which leads to alarm 01.
    Cmd_UC_Confirm(0);
    Cmd_UC_Confirm_All();
    EXPECT_TRUE(terms.m_goAlert->IsActive());
    EXPECT_EQ(terms.m_ulMgsBox_Desc->Text(), KW::Get("STR_QMX_SDK_TOS_POPUP_ALARM_01"));
    Cmd_UC_CloseAlert();
    Cmd_UC_Confirm(1);
    // The second call for 0 takes that consent back. Now only 1 is given, so the other alarm
    // appears and nothing is stored yet.
    Cmd_UC_Confirm(0);
    Cmd_UC_Confirm_All();
    EXPECT_EQ(terms.m_ulMgsBox_Desc->Text(), KW::Get("STR_QMX_SDK_TOS_POPUP_ALARM_02"));
    EXPECT_FALSE(Settings::Has("USER_CONFIRM"));
    Cmd_UC_CloseAlert();
    Cmd_Return();
    EXPECT_FALSE(LoginSelect::IsShow()) << "the Back key is no way around them";
    // Back has put up the question about leaving, which is closed here so that the missing consent
    // can be given.
    Press(eCmd::DQ_CloseQuit);
    Cmd_UC_Confirm(0);
    Cmd_UC_Confirm_All();
    EXPECT_TRUE(Settings::Has("USER_CONFIRM"));
    EXPECT_FALSE(UserConfirm::IsShow());
    EXPECT_TRUE(LoginSelect::IsShow());
}

TEST_F(UserConfirmTest, TermsAreReadToTheEnd) {
    CurLanguage = eLanguage::EN;
    CpUI_UserConfirm& terms = Open(ePage::MakeAccount);
    Cmd_UC_Detail(static_cast<int>(ePage::Detail_Service));
    // Joins the texts of the active labels only, as the text is spread over several pages and
    // those away from the view are switched off.
    auto shown = [&] {
        std::string strShown;
        for (const Ref<Label>& page : terms.m_upMid->m_aLabel)
            if (page->Owner().IsActive()) strShown += page->Text();
        return strShown;
    };
    EXPECT_EQ(shown(), KW::Get("STR_QMX_SDK_TOS_DES_00")) << "they fit into the pages near the view";

    std::string strLong;
    for (int i = 0; i < 400; ++i) strLong += fmt::format("Paragraph {}\n", i);
    terms.m_upMid->SetText(strLong);
    EXPECT_TRUE(shown().starts_with("Paragraph 0"));
    // The 40 drags of 400 each make up to 16000 of way, and the pause afterwards lets the movement
    // end before the last page is read.
    for (int i = 0; i < 40; ++i) Drag(&terms.m_upMid->Owner(), {0, 400});
    AdvanceFor(3);
    EXPECT_TRUE(shown().ends_with("Paragraph 399\n"));

    // From the terms Back leads to the page that they were opened from, here MakeAccount.
    Cmd_Return();
    EXPECT_EQ(terms.m_eUIState, ePage::MakeAccount);
}

TEST_F(UserConfirmTest, BackLeadsFromEachPageToTheOneBefore) {
    for (ePage page : {ePage::MakeAccount, ePage::SearchID, ePage::SearchPW}) {
        CpUI_UserConfirm& account = Open(page);
        Cmd_Return();
        EXPECT_EQ(account.m_eUIState, ePage::TollavenLogin) << static_cast<int>(page);
    }
    // The loop left the window on TollavenLogin, so this Back leaves the window for the choice of
    // login.
    Cmd_Return();
    EXPECT_TRUE(LoginSelect::IsShow());
}

TEST_F(UserConfirmTest, TransferKeyIsWrittenAsTheServersDo) {
    CpUI_UserConfirm& page = Open(ePage::Transfer);
    EXPECT_EQ(page.m_uiSerial->Text(), "");
    // SetText goes through the field's own rules: letters become capitals, and the serial below is
    // cut from 40 characters to 30.
    page.m_uiAccountEmail->SetText("abc-1");
    EXPECT_EQ(page.m_uiAccountEmail->Text(), "ABC-1");
    page.m_uiSerial->SetText(std::string(40, 'x'));
    EXPECT_EQ(page.m_uiSerial->Text(), std::string(30, 'X'));
}

TEST_F(UserConfirmTest, KeyIsKeptForEachAccountAndSurvivesARefusal) {
    User::GameID = "Bran";
    UserConfirm_Key::Show(true, UserConfirm_Key::eState::Button);
    AUTHORIZE_KEY_RES_S_TO_C res;
    res.nResult = 0;
    res.szAuthorizeKey = "ABC-1";
    Come(res);
    EXPECT_EQ(Settings::Secret("TransferKeyBran0"), "ABC-1");
    // A refusal carries an empty key. It is shown in a box, but it must not overwrite the ABC-1
    // that is already stored.
    res.nResult = 1;
    res.szAuthorizeKey = "";
    Come(res);
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_EQ(UserConfirm_Key::AuthKey(), "ABC-1");
    EXPECT_EQ(Open(ePage::Transfer).m_uiSerial->Text(), "") << "whoever this is, he hasn't just played";
    // The account's GameID is part of the setting's name, as in TransferKeyBran0, so another
    // account finds no key instead of Bran's.
    User::GameID = "Arya";
    EXPECT_EQ(UserConfirm_Key::AuthKey(), "");
}
