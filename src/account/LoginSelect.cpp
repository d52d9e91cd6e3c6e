/*
 * Shows the kinds of login or, once one is chosen, the buttons to start or transfer, and passes
 * each touch on to LogIn or the account window.
 */
#include "account/LoginSelect.h"

#include "account/LogIn.h"
#include "account/UserConfirm.h"
#include "ui/Connecting.h"
#include "ui/commands/Commands.h"

REGISTER(LoginSelect)

Ref<LoginSelect> LoginSelect::Show(bool bShow, eUIState UIState) {
    if (!bShow) {
        Close(true);
        return {};
    }
    // Skipped when closing, which is also a normal step on the way in.
    LogIn::StopSignIn();
    Connecting::Show(false);
    if (Open()) m_This->UpdateUI(UIState);
    return m_This;
}

void LoginSelect::UpdateUI(eUIState UIState) {
    if (UIState == eUIState::CNT) return;
    // FirstLogin and RestartLogin look alike: both show the kinds.
    bool bChosen = UIState == eUIState::LoginComplete;
    m_goMiddle->SetActive(!bChosen);
    m_goBottom->SetActive(bChosen);
    m_usCurrentIcon->SetPicture(NameOf(LogIn::CurLogInType));
}

void Cmd_DL_LoginSelect(int nKind) { LogIn::ProcSelectLogInType(static_cast<eLogInType>(nKind)); }
void Cmd_DL_GameStart() {
    LoginSelect::Show(false);
    LogIn::ProcStartLogIn();
}
void Cmd_DL_Transfer() {
    LoginSelect::Show(false);
    UIMgr::Show(eUI::TollavenLogin, CpUI_UserConfirm::eUIState::Transfer);
}
