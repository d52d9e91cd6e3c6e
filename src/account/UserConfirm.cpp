/*
 * Carries out the buttons of the terms and of the publisher's account pages, all on the one window
 * CpUI_UserConfirm. The terms collect their answers in UserConfirm's flags and lead to the choice
 * of a login. The account pages put what was typed into LogIn, which then enters the game or
 * transfers an account. The commands use the window without a test, so it has to be open when they
 * run.
 */
#include "account/UserConfirm.h"

#include "account/LogIn.h"
#include "account/LoginSelect.h"
#include "account/UserConfirm_Key.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using Pages = CpUI_UserConfirm::eUIState;

// A reference and not a copy, so that it follows m_This whenever the window opens or closes.
static const Ref<CpUI_UserConfirm>& m_CpUI_UserConfirm = CpUI_UserConfirm::m_This;

void UserConfirm::Show(bool bShow, Pages nState) { CpUI_UserConfirm::Show(bShow, nState); }
bool UserConfirm::IsShow() { return CpUI_UserConfirm::IsShow(); }
void UserConfirm::Btn_DetailClose() { m_CpUI_UserConfirm->Btn_DetailClose(); }

// The terms

void Cmd_UC_Confirm(int nValue) {
    // 1 turns the consent to the service over; any other value turns the one to the use of
    // information.
    bool& bConfirm = nValue == 1 ? UserConfirm::m_bConfirm_Service : UserConfirm::m_bConfirm_Info;
    bConfirm = !bConfirm;
    m_CpUI_UserConfirm->UpdateUI();
}
void Cmd_UC_Confirm_AD(int nChoice) {
    UserConfirm::m_nConfirm_AD = nChoice;
    m_CpUI_UserConfirm->UpdateUI();
}
void Cmd_UC_Detail(int nState) { m_CpUI_UserConfirm->Btn_Detail(static_cast<Pages>(nState)); }
void Cmd_UC_DetailClose() { UserConfirm::Btn_DetailClose(); }

void Cmd_UC_Confirm_All() {
    using enum CpUI_UserConfirm::eAlertState;
    // One alert at a time: with neither consent given, the one for the service comes first. The
    // choice about advertising isn't asked for here, since it doesn't hold up the login.
    if (!UserConfirm::m_bConfirm_Service) return m_CpUI_UserConfirm->ShowAlert(Alert_Service);
    if (!UserConfirm::m_bConfirm_Info) return m_CpUI_UserConfirm->ShowAlert(Alert_Info);
    Settings::Set("USER_CONFIRM", 1);
    UserConfirm::Show(false, Pages::Confirm);
    LoginSelect::Show(true, LoginSelect::eUIState::FirstLogin);
}
void Cmd_UC_CloseAlert() { m_CpUI_UserConfirm->ShowAlert(CpUI_UserConfirm::eAlertState::Close); }

// The publisher's accounts

// False, and the player is told so, when one of them is missing.
static bool TakeAccount(const Ref<InputField>& id, const Ref<InputField>& password,
                        CpUI_UserConfirm::eSDKmsgbox missing) {
    // Tested before anything is written, so LogIn keeps its former account when a field is empty.
    if (id->Text().empty() || password->Text().empty()) {
        m_CpUI_UserConfirm->SDKMsgBoxOpen(true, missing);
        return false;
    }
    LogIn::PlatformId = id->Text();
    LogIn::Password = password->Text();
    return true;
}

void Cmd_DL_TollavenLogin() { LogIn::ProcSelectLogInType(eLogInType::Tollaven); }

void Cmd_DL_ProcTollavenLogin() {
    if (TakeAccount(m_CpUI_UserConfirm->m_uiID, m_CpUI_UserConfirm->m_uiPass,
                    CpUI_UserConfirm::eSDKmsgbox::TollavenLoginFail))
        LogIn::EnterGame();
}

// Whoever has been handed the phone must not take the account of the guest who has played on it.
static void TransferWith(const std::string& strKey, eCmd again) {
    const auto& [strGuest, strGuestKey] = UserConfirm_Key::m_LastGuest;
    // The test for an empty key matters because m_LastGuest is empty when there is no guest, and
    // two empty keys would match.
    if (!strKey.empty() && strKey == strGuestKey) {
        // This runs twice. The first time no box is open, so the question is asked and the
        // function ends. Agreeing runs the command again while the box still shows, and the second
        // pass goes on to the transfer.
        if (!MsgBox::bShow())
            return MsgBox::Ask(Format(KW::Get("STR_QMX_SDK_TRANSFER_ASK"), strGuest), again);
        User::GameID = strGuest;
    }
    LogIn::AuthKey = strKey;
    LogIn::ProcTransferAdmin();
}

// The server doesn't know the account yet, and so it asks for a name.
void Cmd_DL_ProcMakeAccount() {
    // Read anew when the command is repeated after the transfer question, so the fields must still
    // be filled then.
    if (!TakeAccount(m_CpUI_UserConfirm->m_uiAccountID, m_CpUI_UserConfirm->m_uiAccountPW,
                     CpUI_UserConfirm::eSDKmsgbox::TollavenSignupFail))
        return;
    const std::string& strKey = m_CpUI_UserConfirm->m_uiAccountEmail->Text();
    // The key is optional: without one a new account enters the game, with one it takes over an
    // existing account.
    strKey.empty() ? LogIn::EnterGame() : TransferWith(strKey, eCmd::DL_ProcMakeAccount);
}

void Cmd_DL_TransferAdmit() { TransferWith(m_CpUI_UserConfirm->m_uiSerial->Text(), eCmd::DL_TransferAdmit); }

void Cmd_DL_ForgetID() { UIMgr::Show(eUI::TollavenLogin, Pages::SearchID); }
void Cmd_DL_ForgetPass() { UIMgr::Show(eUI::TollavenLogin, Pages::SearchPW); }
void Cmd_DL_MakeAccount() { UIMgr::Show(eUI::TollavenLogin, Pages::MakeAccount); }
void Cmd_DL_MsgBoxClose() { m_CpUI_UserConfirm->SDKMsgBoxOpen(false); }
