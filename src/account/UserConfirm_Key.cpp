/*
 * Shows the transfer key, has the server make one and remembers it as a protected setting under
 * the current account's name. A request goes out from the window's button; RecvKeyInfo stores the
 * answer and UpdateUI reads it back from the settings. At the start of the game the window stands
 * before the daily visit, so each way past it there has to lead on to GoOnWithVisit.
 */
#include "account/UserConfirm_Key.h"

#include "account/LogIn.h"
#include "account/StoredSecret.h"
#include "data/KW.h"
#include "net/Net.h"
#include "platform/ui/Label.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/Tutorial.h"
#include "store/Package.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"
#include "ui/commands/CpCmd.h"

class CpUI_UserConfirm_Key : public Window<CpUI_UserConfirm_Key> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "UserConfirm_Key", .vPos{0, 0, -250}, .bStays = true};

    using Window::Close;
    using Window::Open;
    static void UpdateUI();

    Ref<Label> m_ulTitle_name, m_ulKey;
    Ref<Object> m_goFirst, m_goAgain; // the button that asks for a key, without and with one
    Ref<CpCmd> m_cmdClose;
    FIELDS(m_ulTitle_name, m_ulKey, m_goFirst, m_goAgain, m_cmdClose)
};
REGISTER(CpUI_UserConfirm_Key)

static std::string KeyName() { return "TransferKey" + User::PlayerPrefsID(); }

std::string UserConfirm_Key::AuthKey() { return StoredSecret(KeyName()); }

void UserConfirm_Key::KeepGuest() {
    // Without a session the guest remembered earlier stays. Otherwise he is replaced, by an empty
    // one if the player isn't a guest.
    if (User::data.nSessionKey == 0) return; // nobody has played since
    // AuthKey looks under the current account, so this has to run while User still holds the one
    // that is leaving.
    m_LastGuest = LogIn::CurLogInType == eLogInType::Guest ? Guest{User::GameID, AuthKey()} : Guest();
}

void CpUI_UserConfirm_Key::UpdateUI() {
    // The server's answer may come after the window was closed; the key is stored by then, and
    // there is nothing to redraw.
    if (!m_This) return;
    std::string strKey = UserConfirm_Key::AuthKey();
    m_This->m_ulTitle_name->SetText(Format(KW::Get("STR_SERVICE_TRANSFER_01"), User::data.chName));
    m_This->m_ulKey->SetText(strKey);
    m_This->m_goFirst->SetActive(strKey.empty());
    m_This->m_goAgain->SetActive(!strKey.empty());
}

static void GoOnWithVisit() {
    // In any other state there is no visit to go on with, and the daily packages are left alone
    // too.
    if (User::m_Attendance.byAttendanceState != 1) return;
    CpUI_Attendance::ShowNextAttendance();
    Package::Init_DailyPackage();
}

void UserConfirm_Key::Show(bool bShow, eState eUIState) {
    if (!bShow) return CpUI_UserConfirm_Key::Close(true);
    if (Tutorial::m_bStoryTutorial) return;
    // With a key there is nothing to offer at the start, so the visit follows without the window.
    if (eUIState == eState::Start && !AuthKey().empty()) return GoOnWithVisit();
    if (!CpUI_UserConfirm_Key::Open()) return;
    CpUI_UserConfirm_Key::UpdateUI();
    bool bStart = eUIState == eState::Start;
    if (!bStart) OverScreen::Add(CpUI_UserConfirm_Key::IsShow, Cmd_UCK_Close);
    // The same button closes both kinds of window, but at the start its command must also go on to
    // the visit. For that reason only the other kind is handed to OverScreen with the plain
    // Cmd_UCK_Close.
    CpUI_UserConfirm_Key::m_This->m_cmdClose->SetCmd(bStart ? eCmd::UCK_Close_Attendance : eCmd::UCK_Close);
}

bool UserConfirm_Key::IsShow() { return CpUI_UserConfirm_Key::IsShow(); }
// Runs the command that Show has set, so the visit isn't skipped when the window is closed from
// elsewhere.
void UserConfirm_Key::Btn_Close() { CpCmd::ProcessCmd(CpUI_UserConfirm_Key::m_This->m_cmdClose->Cmd()); }

void UserConfirm_Key::RecvKeyInfo(const AUTHORIZE_KEY_RES_S_TO_C& recv) {
    // Stored before the update, which takes the key from the settings and not from the reply.
    Settings::SetSecret(KeyName(), std::string(recv.szAuthorizeKey));
    CpUI_UserConfirm_Key::UpdateUI();
}

void Cmd_TUI_UserConfirm_Key() { UserConfirm_Key::Show(true, UserConfirm_Key::eState::Button); }
// The state has no effect here, as Show returns before reading it.
void Cmd_UCK_Close() { UserConfirm_Key::Show(false, UserConfirm_Key::eState::CNT); }
void Cmd_UCK_Close_Attendance() {
    if (!Tutorial::m_bStoryTutorial) GoOnWithVisit();
    Cmd_UCK_Close();
}
void Cmd_UCK_Confirm() { Net::Send(AUTHORIZE_KEY_REQ_C_TO_S()); }
