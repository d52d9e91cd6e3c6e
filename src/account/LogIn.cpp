/*
 * Carries a login from the chosen kind to the login server, and takes it all back at log-out. The
 * steps that wait are tasks held in m_Way: CoLogin signs in at an outside service where the kind
 * has one and then calls what follows, while CoAsk opens the line if need be, sends one packet and
 * waits. Both watch the Connecting window and take its disappearance as the end of the waiting.
 * GoOn then picks the screen to continue from, and EndSession and ProcLogOut clear the state that
 * these steps share.
 */
#include "account/LogIn.h"

#include "account/Channel.h"
#include "account/FacebookManager.h"
#include "account/GoogleManager.h"
#include "account/LoginSelect.h"
#include "account/StoredSecret.h"
#include "account/UserConfirm.h"
#include "account/UserConfirm_Key.h"
#include "core/Build.h"
#include "core/Game.h"
#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "data/ControlTbl.h"
#include "data/KW.h"
#include "net/Net.h"
#include "patch/CpUI_Patch.h"
#include "platform/services/GamesService.h"
#include "platform/services/SocialLogin.h"
#include "player/DB.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "session/Lines.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// What is stored

static constexpr std::string_view KEY_LOG_IN_TYPE = "LOG_IN_TYPE";
static constexpr std::string_view KEY_PASSWORD = "PASSWORD";
static constexpr std::string_view KEY_PLATFORM_ID = "PLATFORM_ID";
static constexpr std::string_view KEY_GUEST_ID = "GUEST_ID";

void LogIn::Init() {
    GoogleManager::Start();
    FacebookManager::Start();
    // In a developers' build the stored kind isn't read, so CurLogInType stays Default until
    // something sets it.
    if (!Build::IsForDevelopers()) CurLogInType = static_cast<eLogInType>(Settings::Int(KEY_LOG_IN_TYPE));
    Password = StoredSecret(KEY_PASSWORD);
    PlatformId = StoredSecret(KEY_PLATFORM_ID);
    GuestId = StoredSecret(KEY_GUEST_ID);
}

void LogIn::SaveLogInInfo() {
    Settings::SetSecret(KEY_PASSWORD, Password);
    Settings::Set(KEY_LOG_IN_TYPE, static_cast<int>(CurLogInType));
    Settings::SetSecret(KEY_PLATFORM_ID, PlatformId);
    Settings::SetSecret(KEY_GUEST_ID, GuestId);
}

void LogIn::DeleteLogInInfo() {
    // KEY_GUEST_ID is left out on purpose of the list: ProcSelectLogInType needs the guest's id
    // again when he comes back as a guest.
    for (std::string_view strKey : {KEY_PASSWORD, KEY_LOG_IN_TYPE, KEY_PLATFORM_ID}) Settings::Delete(strKey);
}

// The way in

void LogIn::Begin(Task task) {
    // The old task is stopped before the next one starts, so the two can't both act on the login
    // line and the windows.
    m_Way.Stop();
    m_Way = Game::m_Lasting->Start(std::move(task));
}
void LogIn::StopSignIn() {
    if (m_Way) Net::Disconnect(LINE::LOGIN); // an answer that still comes would find the player elsewhere
    m_Way.Stop();
}

void LogIn::ProcSelectLogInType(eLogInType type) {
    CurLogInType = type;
    // Nothing of an account that was tried before may go along.
    Password.clear();
    // Only a guest has his id at this point. For Google and Facebook it stays empty until TakeOver
    // fills it in after the sign-in.
    PlatformId = type == eLogInType::Guest ? GuestId : "";
    // The outside kinds pause here on the second page of LoginSelect. Their sign-in begins with
    // Cmd_DL_GameStart, which calls ProcStartLogIn.
    if (type != eLogInType::Tollaven && type != eLogInType::Guest) {
        LoginSelect::Show(true, LoginSelect::eUIState::LoginComplete);
        return;
    }
    CpUI_Loading::Show(false);
    LoginSelect::Show(false);
    Connecting::Show(false);
    if (type == eLogInType::Guest) return ProcStartLogIn();
    UIMgr::Show(eUI::TollavenLogin, CpUI_UserConfirm::eUIState::TollavenLogin);
}

namespace {

// One row for each outside service. CoLogin uses the functions in a fixed order: bIsLogIn, Login
// if that was false, IsAsking until the answer is in, bIsLogIn again, and TakeOver only after
// success.
struct OutsideLogin {
    eLogInType type;
    std::string_view strLog;
    void (*Login)();
    bool (*IsAsking)();
    bool (*bIsLogIn)();
    void (*TakeOver)();
    // The key of what a failure tells the player. Social logins fail because he has cancelled them.
    std::string_view strFailure;
};

void FailToSignIn(std::string_view strFailure) {
    LogIn::ChooseAgain();
    if (!strFailure.empty())
        MsgBox::Open(eMsgBoxType::OneButton, KW::Get(strFailure), "default", eCmd::GoogleAuthFailed,
                     eCmd::GoogleAuthFailed);
}

constexpr OutsideLogin OutsideLogins[] = {
    {eLogInType::Google, "********CoGoogleLogin*********", GoogleManager::Login, GoogleManager::IsAsking,
     GoogleManager::bIsLogIn,
     [] {
         LogIn::m_strGoogleAuthCode = GoogleManager::strAuthCode();
         LogIn::PlatformId = GamesService::UserId();
     },
     "STR_Error_Login"},
    {eLogInType::Facebook, "********CoFaceBookLogin*********", FacebookManager::Login,
     FacebookManager::IsAsking, FacebookManager::bIsLogIn,
     [] {
         LogIn::m_strFBAccessToken = SocialLogin::Token();
         LogIn::PlatformId = SocialLogin::UserId();
     },
     ""},
};

}

// Signs the player in outside if his kind of login asks for it. What follows then happens only if that went
// well and nothing else was begun in the meantime.
Task LogIn::CoLogin(void (*then)()) {
    // A kind without a row, such as Guest or Tollaven, skips the whole block and goes straight to
    // what follows.
    auto service = std::ranges::find(OutsideLogins, CurLogInType, &OutsideLogin::type);
    if (service != std::end(OutsideLogins)) {
        Log::Write(std::string(service->strLog));
        if (!service->bIsLogIn()) service->Login();
        // The second condition covers a service that doesn't answer: once the Connecting window is
        // gone the wait ends too. bIsLogIn below decides in both cases, so a sign-in that did
        // succeed still counts.
        co_await Until([=] { return !service->IsAsking() || !CpUI_Connecting::IsShow(); });
        if (!service->bIsLogIn()) co_return FailToSignIn(service->strFailure);
        service->TakeOver();
    }
    // Also a kind without an outside service waits here, so what follows runs in a later frame
    // than the Begin that started this task.
    co_await NextFrame();
    then();
}

// Follows CoLogin on the way to the title. No login request has gone out yet; EnterGame sends it.
static void InviteToTouch() {
    LogIn::Show(false, LogIn::eUISubState::CNT);
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::PatchComplete);
    Connecting::Show(false);
}

void LogIn::ProcStartLogIn() {
    Log::Write(fmt::format("{}  ProcStartLogIn", NameOf(CurLogInType)));
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::CNT);
    // Has to come before Begin, because CoLogin gives up on an outside service as soon as it finds
    // this window gone.
    Connecting::Show(true);
    Begin(CoLogin(InviteToTouch));
}

void LogIn::ProcTransferAdmin() {
    Connecting::Show(true);
    // A guest isn't among the takers. For these three, ProcRegistAccount(true) runs after CoLogin,
    // so an outside account already has its PlatformId when the request is filled.
    constexpr eLogInType takers[] = {eLogInType::Tollaven, eLogInType::Google, eLogInType::Facebook};
    if (std::ranges::find(takers, CurLogInType) != std::end(takers))
        Begin(CoLogin([] { ProcRegistAccount(true); }));
}

void LogIn::ChooseAgain() {
    Show(false, eUISubState::CNT);
    UserConfirm::Show(false, CpUI_UserConfirm::eUIState::Confirm);
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::LogInSelect);
}

// Asking the server

// The records that User::Init leaves alone, for a line that was lost while all was loading ends no session.
// The next player may have nothing to put in their place: no guild, for one.
static void ForgetRecords() {
    using namespace User;
    wServerIdx = wChatServerIdx = wBattleServerIdx = wChatChannel = 0;
    m_chNationCode.clear();
    BattleArenaData = {};
    KingdomWar = {};
    EndlessDungeon = {};
    m_TrialTower = {};
    m_Attendance = {};
    m_HeroStone = {};
    m_GuildInfo = {};
    PartyFriendID.clear();
    CurArea = nullptr;
}

void LogIn::EndSession() {
    for (LINE line : {LINE::LOGIN, LINE::GAME, LINE::CHAT, LINE::BATTLE}) {
        Net::Disconnect(line);
        Net::Clear(line);
    }
    User::Init();
    ForgetRecords();
}

// Waits for the line, so that an old request never comes after a new one, and then for the answer.
Task LogIn::CoAsk(PACKET packet) {
    auto isWaiting = CpUI_Connecting::IsShow;
    auto line = [] { return Net::eConnectState(LINE::LOGIN); };
    if (line() == CONNECT_STATE::DISCONNECT) {
        // EndSession must come before ConnectLogIn: it disconnects the login line as well and
        // would cut a connection begun earlier.
        EndSession();
        Net::ConnectLogIn(User::strLogInIp);
    }
    // A line that is already being connected isn't started again, only waited for. If the
    // Connecting window goes while the state is still TRYCONNECT, the wait ends without a
    // connection and the player gets the refusal below.
    if (line() != CONNECT_STATE::CONNECT)
        co_await Until([=] { return line() != CONNECT_STATE::TRYCONNECT || !isWaiting(); });
    if (line() == CONNECT_STATE::CONNECT) {
        Net::Send(LINE::LOGIN, std::move(packet));
    } else {
        Connecting::Show(false);
        MsgBox::Notice(KW::Get("STR_REFUSED"));
    }
    // Waiting for the message box as well lets the player read and close a notice before GoOn
    // changes the screen behind it.
    co_await Until([=] { return !isWaiting() && !MsgBox::bShow(); });
    GoOn();
}

// The waiting is over. Unless the player is in the game now, he needs something to go on with.
void LogIn::GoOn() {
    // While a new player is being asked for his name, the window stays and its button works again,
    // so that he can try another name.
    if (m_This && m_eState == eUISubState::CreateAccountUmbrick) return AccountRegistButtonActive(true);
    // With neither the title nor the confirm window up there is no screen to restore. Returning
    // here also keeps StopSignIn from closing the login line.
    if (!CpUI_Patch::IsShow() && !UserConfirm::IsShow()) return;
    StopSignIn();
    // Default means that no kind is chosen, so a touch on the title would have nothing to log in
    // with.
    if (CurLogInType == eLogInType::Default && !Build::IsForDevelopers()) return ChooseAgain();
    Show(false, eUISubState::CNT);
    if (!UserConfirm::IsShow()) CpUI_Patch::Show(true, CpUI_Patch::eUIState::PatchComplete);
}

// What is stored and what is sent can differ. With a recent channel of 3 and an only channel of 1,
// 3 goes into the settings and 1 into the request; without an only channel both are 3.
int LogIn::StoreChannel() {
    Settings::Set("SERVER_CHANNEL", User::m_nRecentChannel);
    return Channel::OnlyChannel().value_or(User::m_nRecentChannel);
}

void LogIn::Wait() {
    constexpr float Limit = 20;
    Connecting::Show(true, Limit);
}

void LogIn::EnterGame() {
    // The window goes up before SendLogIn, since CoAsk reads a missing Connecting window as the
    // end of its wait.
    Wait();
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::CNT);
    Show(true, eUISubState::LogInUmbrick);
    SendLogIn();
}

void LogIn::SendLogIn() {
    CpDebug::Log("********SendLogIn*********");
    if (Build::IsForDevelopers() && m_This) m_This->TakeTyped();
    LOGIN_REQ_C_TO_S req;
    req.nChannel = StoreChannel();
    Begin(CoAsk(PACKET(req)));
}

void LogIn::TakeTyped() {
    // The state tells which pair of fields counts: the account fields in LogInUmbrick, which
    // EnterGame sets, and the login fields otherwise. When the account name is empty, GameID and
    // Password keep their values.
    bool bCreated = m_eState == eUISubState::LogInUmbrick;
    if (bCreated && m_AccountID->Text().empty()) return; // a touch on the title
    User::GameID = (bCreated ? m_AccountID : m_LogInID)->Text();
    Password = (bCreated ? m_AccountPW : m_LogInPW)->Text();
}

Task LogIn::CoRestartLogin() {
    // The pause is part of m_Way, so a Begin or StopSignIn within these two seconds cancels the
    // resend.
    co_await Seconds(2);
    SendLogIn();
}
void LogIn::RestartGoogleLogin() {
    Connecting::Show(true);
    Begin(CoRestartLogin());
}
void LogIn::RestartLogin() {
    if (CurLogInType == eLogInType::Google || CurLogInType == eLogInType::Facebook)
        RestartGoogleLogin();
    else
        SendLogIn();
}

void LogIn::GameVersionCheck(int nVersion) {
    GAME_VERSION_CHECK_REQ_C_TO_S req;
    req.nVersionCode = nVersion;
    Net::Send(req);
}

// The way out

void LogIn::ProcLogOut() {
    StopSignIn();
    // Runs while the kind and the ids are still set; they are cleared further down.
    UserConfirm_Key::KeepGuest();
    EndSession();
    MsgBox::Close();
    CpUI_QuestMent::Close();
    // Signing out of the services matters for the next login: CoLogin skips Login when bIsLogIn is
    // still true, and the player would get the same outside account again.
    FacebookManager::LogOut();
    GoogleManager::LogOut();
    CurLogInType = eLogInType::Default;
    // GuestId isn't in this list, so choosing Guest later leads back to the same id.
    for (std::string* strOwn : {&Password, &PlatformId, &AuthKey, &m_strGoogleAuthCode, &m_strFBAccessToken})
        strOwn->clear();
    if (!Build::IsForDevelopers()) User::GameID.clear(); // they type it, and find it in the field
    // Comes after the name was cleared, so that outside developers' builds the old one isn't saved
    // again.
    DB::Save_GameId();
    DeleteLogInInfo();
    // Connecting now saves the next login the wait, for CoAsk uses a line that is already open. It
    // has to follow EndSession, which closes that line.
    if (ControlTbl::IsLoaded()) {
        Net::ConnectLogIn(User::strLogInIp);
        Log::Write("CoLoginOut: ConnectLogInSever");
    }
    UIMgr::Clear();
    if (Build::IsForDevelopers())
        SceneMgr::ChangeScene(eScene::Lobby, eUI::LogIn, true, eUISubState::LogIn);
    else
        SceneMgr::ChangeScene(eScene::Lobby, eUI::Patch, true, CpUI_Patch::eUIState::LogInSelect);
}

// Commands

void Cmd_RetryGoogleAuthenticate() { LogIn::ProcLogOut(); }
void Cmd_LI_GoogleLogin() { LogIn::RestartGoogleLogin(); }
void Cmd_LI_TermsToLogIn() { CpUI_Patch::Show(false); }
void Cmd_StartGame() { SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0); }

// The first touch on the title leads to the languages.
void Cmd_LI_OpenLogIn(int nState) {
    // 0 stands for the touch on the title, so other numbers alone name a part of the window: 1
    // opens CreateAccount, while LogIn, which is 0 itself, can't be opened through this command.
    if (nState != 0) return LogIn::Show(true, static_cast<LogIn::eUISubState>(nState));
    if (Settings::Has("Install")) return LogIn::EnterGame();
    // A touch while the languages are already up doesn't choose one, so the player is only
    // reminded.
    if (CpUI_Patch::m_UIState == CpUI_Patch::eUIState::Language)
        return MsgBox::Open(eMsgBoxType::OneButton, "Select Your Language", "");
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::Language);
    CpUI_Patch::KeepLanguage();
}
