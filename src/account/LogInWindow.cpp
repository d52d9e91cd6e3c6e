/*
 * Shows the login window and registers accounts from it. Show makes one part visible and keeps its
 * name in m_eState, which GoOn and TakeTyped read later. For a new account, ProcRegistAccount
 * moves the typed name into User::GameID, checks it, fills the request from LogIn's shared fields
 * and hands it to CoAsk through Begin. A transfer takes the same path but leaves the typed fields
 * alone.
 */
#include "account/Channel.h"
#include "account/LogIn.h"
#include "core/Build.h"
#include "core/Def.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "data/tables/SlangTbl.h"
#include "patch/PatchManager.h"
#include "platform/settings/Settings.h"
#include "platform/ui/Button.h"
#include "player/User.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "ui/commands/CpCmd.h"

REGISTER(LogIn)

void LogIn::Show(bool bShow, eUISubState subState) {
    if (!bShow) return Close(true);
    // Must be read before Open creates the window. The fields are filled only for a new window, so
    // that showing it again doesn't overwrite what was typed.
    bool bNew = !m_This;
    if (!Open()) return;
    if (bNew && Build::IsForDevelopers()) {
        m_This->m_LogInID->SetText(User::GameID);
        m_This->m_LogInPW->SetText(Password);
    }
    UpdateUI_KW();
    m_eState = subState;
    // CNT leaves the parts as they are; just the channel text and m_eState have changed by now.
    if (subState == eUISubState::CNT) return;
    m_This->m_goLogIn->SetActive(subState == eUISubState::LogIn);
    m_This->m_goCreateAccount->SetActive(subState == eUISubState::CreateAccount);
    m_This->m_goCreateAccount_Umbrick->SetActive(subState == eUISubState::CreateAccountUmbrick);
    m_This->Owner().Find("scale/sprite")->SetActive(subState != eUISubState::LogInUmbrick);
}

void LogIn::UpdateUI_KW() {
    if (!m_This) return;
    std::string_view strChannel = Channel::GetServerString();
    Utility::SetTextWithFont(m_This->m_ulChannelBtn, strChannel.empty() ? "" : KW::Get(strChannel));
}

void LogIn::AccountRegistButtonActive(bool flag) {
    // Does nothing unless the new player's name is being asked for, so callers needn't check which
    // part is visible.
    if (!m_This || !m_This->m_goCreateAccount_Umbrick->IsActive()) return;
    Ref<Object> button = m_This->m_goCreateAccount_Umbrick->Find("box/button_create_account");
    button->Get<Button>()->SetEnabled(flag);
    button->Get<CpCmd>()->SetEnabled(flag);
}

bool LogIn::CheckID(std::string_view str) {
    // "Ann_1" fails because of the underscore, but "Ann 1" passes, as a space isn't in the set. An
    // empty name passes too; TakeName is what catches it.
    return str.find_first_of("!\"#$%&'()*+,-./:;<=>?@[\\]^_`{|}~") == str.npos;
}

// A new account

// The key of what is missing; empty when nothing is.
static std::string_view TakeName(const LogIn& window) {
    const std::string& strName =
        (Build::IsForDevelopers() ? window.m_AccountID : window.m_AccountID_Umbrick)->Text();
    // Both checks come before the writes, so a missing name or password leaves GameID and Password
    // untouched.
    if (strName.empty()) return "HT_LOGIN_0_2";
    if (Build::IsForDevelopers()) {
        if (window.m_AccountPW->Text().empty()) return "HT_LOGIN_0_3";
        LogIn::Password = window.m_AccountPW->Text();
    }
    User::GameID = strName;
    return "";
}

static bool MayBeCalled(const std::string& strName) {
    return Build::IsForDevelopers() || (LogIn::CheckID(strName) && !SlangTbl::IsBanned(strName));
}

bool LogIn::ProcRegistAccount(bool bTransferAdmit) {
    CpDebug::Log("ProcRegistAccount");
    // On a transfer, or without a window, nothing is read from the fields, and the name already in
    // GameID is the one that is checked and sent.
    std::string_view strFault = m_This && !bTransferAdmit ? TakeName(*m_This) : "";
    if (strFault.empty() && !MayBeCalled(User::GameID)) strFault = "STR_MSG_NICKNAME_02";
    if (!strFault.empty()) {
        AccountRegistButtonActive(true);
        MsgBox::Notice(KW::Get(strFault));
        return false;
    }
    REGIST_REQ_C_TO_S req;
    req.szId = req.szName = User::GameID;
    req.szPassword = Password;
    req.szRegistrationId = m_strRegistrationId;
    req.byMarket = Build::GAME_MARKET_ID;
    req.nChannel = StoreChannel();
    if (CurLogInType == eLogInType::Guest && !Settings::Save()) {
        // A guest is known by what this phone keeps of him, and nobody else could give him his account back.
        AccountRegistButtonActive(true);
        PatchManager::ShowNoRoom();
        return false;
    }
    req.byPlatformType = CurLogInType;
    req.szPlatformId = PlatformId;
    // Emptied only here, after the returns above, so the key survives a refused name or a failed
    // save and can be used for the next try.
    if (bTransferAdmit) req.szAuthKey = std::exchange(AuthKey, "");
    req.byPublisherChange = bTransferAdmit;
    Begin(CoAsk(PACKET(req)));
    // True means that the request was handed to CoAsk, not that the server has accepted the
    // account.
    return true;
}

// Commands

static bool IsTooLong(const Ref<InputField>& input) {
    constexpr int Longest = Def::NAME_LEN - 1;
    if (Len16(input->Text()) <= Longest) return false;
    MsgBox::Notice(KW::Get("STR_MSG_NICKNAME_04"));
    return true;
}

void Cmd_LI_LogIn() {
    // Developers go straight to the login request, without CoLogin and the touch on the title.
    if (Build::IsForDevelopers()) {
        Connecting::Show(true);
        return LogIn::SendLogIn();
    }
    const Ref<LogIn>& window = LogIn::m_This;
    if (window && (IsTooLong(window->m_LogInID) || IsTooLong(window->m_LogInPW))) return;
    LogIn::ProcStartLogIn();
}

void Cmd_LI_RegistAccount() {
    const LogIn& window = *LogIn::m_This;
    if (IsTooLong(window.m_AccountID) || IsTooLong(window.m_AccountPW)) return;
    if (!MayBeCalled(window.m_AccountID->Text())) {
        window.m_AccountID->SetText("");
        return MsgBox::Notice(KW::Get("STR_MSG_NICKNAME_02"));
    }
    // Keeps a second touch from sending the request twice. ProcRegistAccount turns the button on
    // again when it refuses, and GoOn does so when the waiting is over.
    LogIn::AccountRegistButtonActive(false);
    if (LogIn::ProcRegistAccount(false)) Connecting::Show(true);
}
