/*
 * Turns the replies of the login server into session state and the next screen. A successful login
 * fills User with the player's identity and the numbers of his servers. The list of servers then
 * gives these numbers their addresses, and the login line is replaced by the game and chat lines.
 * Refusals are answered with boxes, and those that end this run of the game also set
 * Game::m_bGameOut. The table at the end ties the message types to their functions and holds the
 * texts for a failed registration.
 */
#include "account/CpUI_Openning.h"
#include "account/LogIn.h"
#include "account/LoginSelect.h"
#include "account/UserConfirm.h"
#include "account/UserConfirm_Key.h"
#include "core/Game.h"
#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "data/tables/BArenaTbl.h"
#include "net/Handler.h"
#include "net/Net.h"
#include "patch/CpUI_Patch.h"
#include "player/DB.h"
#include "player/User.h"
#include "scenes/CpUI_Loading.h"
#include "session/Lines.h"
#include "ui/Connecting.h"
#include "ui/LastWord.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace Net {

using enum NET_RESULT;

// What a login is told

static void BeginSession(const LOGIN_RES_S_TO_C& recv) {
    Log::Write("LoginSuccess");
    LogIn::Wait(); // until all is loaded; the list of servers follows
    // Whatever has ended before, this is a session of its own: nothing is kept for later.
    User::ReConnect();
    // Later requests take these values by themselves: ClientRequest reads GameID and nSessionKey,
    // PlayerRequest reads byDID. A request built before this point would still speak for whoever
    // was there before.
    User::GameID = recv.szName;
    User::data.chName = recv.szName;
    User::data.nSessionKey = recv.nSessionkey;
    User::data.byDID = recv.byDID;
    User::data.nID_Umbrick = recv.nID_Umbrick;
    User::data.byKingdom = recv.byKingdom;
    // Only numbers so far. RecvServerInfoNotice looks up their addresses when the list is
    // complete, so they must be set by then.
    User::wServerIdx = recv.wServerIdx;
    User::wChatServerIdx = recv.wChatServerIdx;
    User::wBattleServerIdx = recv.wBattleServerIdx;
    UserConfirm_Key::m_LastGuest = {};
    // Takes back what EndSession or the reply about a blocked player has set.
    Game::m_bGameOut = false;
    User::m_byLogin = 1;
    DB::Save_GameId();
    LogIn::SaveLogInInfo();
    UserConfirm::Show(false, CpUI_UserConfirm::eUIState::Confirm);
    LoginSelect::Show(false, LoginSelect::eUIState::FirstLogin);
}

// True only while the confirm panel is open in its MakeAccount state. m_This is tested for null
// before its state is read.
static bool MakesTollavenAccount() {
    return UserConfirm::IsShow() && CpUI_UserConfirm::m_This &&
           CpUI_UserConfirm::m_This->m_eUIState == CpUI_UserConfirm::eUIState::MakeAccount;
}

// The server doesn't know the id. For a Tollaven login outside the account form that is an error
// to be told; for the other types, and for an account just being made in that form, it leads on to
// creating one.
static void AskForNewAccount() {
    if (LogIn::CurLogInType == eLogInType::Tollaven && !MakesTollavenAccount()) {
        // Whoever hasn't typed it just now chooses again, and can sign up.
        if (!UserConfirm::IsShow()) LogIn::CurLogInType = eLogInType::Default;
        return MsgBox::Notice(KW::Get("STR_QMX_SDK_SIGNUP_FAIL_02"));
    }
    Log::Write("[LOG IN FAILED: REGIST ACCOUNT]");
    CpUI_Loading::Show(false);
    UserConfirm::Show(false, CpUI_UserConfirm::eUIState::Confirm);
    LogIn::Show(true, LogIn::eUISubState::CreateAccountUmbrick);
    // What is stored names an account that the server has just denied, so it must not serve for
    // another login.
    LogIn::DeleteLogInInfo();
}

// Answers the failures that have no case of their own. A LOGIN_REQ_C_TO_S built after this has the
// type Default, an empty password and an empty user id. GuestId is kept.
static void ForgetLogin() {
    MsgBox::Notice(KW::Get("HT_LOGIN_0_4"));
    LogIn::CurLogInType = eLogInType::Default;
    LogIn::Password.clear();
    LogIn::PlatformId.clear();
    LogIn::DeleteLogInInfo();
}

// The next connection can resume the session, but this run of the game is over.
static void EndSession() {
    Connecting::Show(false);
    // Closes whatever box is open, so callers must show their own message after EndSession and not
    // before it.
    MsgBox::Close();
    User::ReConnect_Save();
    LogIn::EndSession();
    Game::m_bGameOut = true;
}

// The box's button ends the game.
static void TellAndLeave(std::string_view strMsg, std::string_view strTitle = "default") {
    LastWord::Tell(strMsg, eCmd::Destroy, strTitle);
}

// Success returns before Connecting is taken down, because the list of servers is still to come.
// Every other result ends the waiting first and then decides what the player can do next.
static void RecvLogin(const LOGIN_RES_S_TO_C& recv) {
    auto result = static_cast<NET_RESULT>(recv.nResult);
    if (result == RES_SUCCESS) return BeginSession(recv);

    Connecting::Show(false);
    switch (result) {
    case RES_LOGIN_FAIL_ID_NOT_FOUND: return AskForNewAccount();
    case RES_LOGIN_FAIL_BLOCK_USER:
        CpUI_Loading::Show(false);
        // A blocked player gets the flag alone. Without EndSession there is no ReConnect_Save, so
        // nothing is put by here for resuming.
        Game::m_bGameOut = true;
        return TellAndLeave(KW::Get("STR_MSG_LOGIN00"));
    case RES_LOGIN_FAIL_SERVER_MAINTENANCE:
        CpUI_Loading::Show(false);
        EndSession();
        return MsgBox::Notice(KW::Get("STR_CHECKSRTVER00"));
    case RES_LOGIN_FAIL_BUSY:
        CpUI_Loading::Show(false);
        // Nothing is forgotten when the server is busy: type, password and ids stay as they are,
        // and the button's command is LI_LogIn.
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_NetworkMSG00"), "default", eCmd::LI_LogIn);
    default: ForgetLogin();
    }
}

// A new account

static void RecvRegister(const REGIST_RES_S_TO_C& recv) {
    // Comes before the result is tested, so that the button works again after a failure too. The
    // message for a failure comes from the texts in the table below.
    LogIn::AccountRegistButtonActive(true);
    if (recv.nResult != 0) return;
    // From here on the type and id that the server has sent count, not those the player started
    // with.
    LogIn::CurLogInType = static_cast<eLogInType>(recv.byPlatformType);
    LogIn::PlatformId = recv.szPlatformId;
    // LOGIN_REQ_C_TO_S sends GuestId for a guest and PlatformId for the others, so a guest's id is
    // needed in both. GuestId also outlasts ForgetLogin, which clears PlatformId.
    if (LogIn::CurLogInType == eLogInType::Guest) LogIn::GuestId = LogIn::PlatformId;
    CpUI_Patch::Show(false);
    DB::Save_GameId();
    LogIn::SaveLogInInfo();
    UserConfirm::Show(false, CpUI_UserConfirm::eUIState::Confirm);
    LogIn::Show(false, LogIn::eUISubState::CNT);
    CpUI_Openning::Show(true, 0);
    Log::Write("계정생성성공");
}

static void RecvSelectKingdom(const SELECT_KINGDOM_RES_S_TO_C& recv) {
    CpDebug::Log(fmt::format("SELECT_KINGDOM_RES_S_TO_C {} {}", recv.nResult, recv.byKingdom));
    if (recv.nResult != 0) return;
    // The chat requests take their group from this field, so it has to be set before the player
    // moves on.
    User::data.byKingdom = recv.byKingdom;
    Disconnect(LINE::LOGIN);
    Cmd_ToLobby();
}

// On to the game server

// The last one with this number; one without an address when there is none.
static SERVER_DATA FindServer(std::uint16_t wIndex) {
    SERVER_DATA found;
    // RecvServerInfoNotice appends without clearing, so a server sent again stands behind its
    // older entry. Going on to the end instead of stopping at the first match takes the newer one.
    for (const SERVER_DATA& server : User::ServerInfo)
        if (server.wIndex == wIndex) found = server;
    return found;
}

// The list comes in pieces, and nothing but copying happens until byEnd is set. If pieces of 10,
// 10 and 4 servers arrive for an empty list, the first two calls return early and the third
// searches all 24.
static void RecvServerInfoNotice(const SERVER_INFO_NOTICE_S_TO_C& recv) {
    std::ranges::copy(Valid(recv.aData, recv.wCount), std::back_inserter(User::ServerInfo));
    if (recv.byEnd == 0) return;

    Disconnect(LINE::LOGIN);
    m_GameServer = FindServer(User::wServerIdx);
    // Without these two the login goes on, and their lines stay closed.
    m_ChatServer = FindServer(User::wChatServerIdx);
    // Only remembered here; no battle line is opened yet.
    m_BattleServer = FindServer(User::wBattleServerIdx);
    // A domain name or an address is enough to connect. Both are empty when FindServer has found
    // nothing, and without a game server the login can't go on.
    if (m_GameServer.szAddr.Empty() && m_GameServer.szDomainName.Empty()) {
        Connecting::Show(false);
        LogIn::EndSession();
        return MsgBox::Notice(KW::Get("HT_LOGIN_0_4"));
    }
    BArenaGiftTbl::m_nWorldID = m_GameServer.byWorldID;
    // What was sent between two sessions belongs to neither.
    for (LINE line : {LINE::GAME, LINE::CHAT, LINE::BATTLE}) Clear(line);
    Connect(LINE::GAME, m_GameServer.szDomainName, m_GameServer.szAddr, m_GameServer.wPort, GameLineCallback);
    // Chat has a port of its own in the same entry, wChatPort. Chatting::Show uses the same values
    // when it opens the line again.
    Connect(LINE::CHAT, m_ChatServer.szDomainName, m_ChatServer.szAddr, m_ChatServer.wChatPort,
            ConnectCallback);
}

static void RecvGameVersionCheck(const GAME_VERSION_CHECK_RES_S_TO_C& recv) {
    constexpr int Outdated = 1;
    // Any other result, failures included, lets the player go on without a word.
    if (recv.nResult != Outdated) return;
    bool bKorean = CurLanguage == eLanguage::KR;
    MsgBox::Open(eMsgBoxType::OneButton,
                 bKorean ? "새로운 업데이트가 있습니다.업데이트를 받기 위해 스토어로 이동합니다."
                         : "Outdated Version, Directly Connecting to The Playstore",
                 "default", eCmd::GoogleStore, eCmd::CloseMsgBox, bKorean ? "확인" : "OK");
}

// The account is used elsewhere, or by another login.
static void RecvAccountChangeRes(const USER_ACCOUNT_CHANGE_RES_S_TO_C&) {
    Connecting::Show(false);
    // This is the function of LogIn, not the EndSession above: neither ReConnect_Save nor
    // m_bGameOut is touched, and open boxes aren't closed here.
    LogIn::EndSession();
    LastWord::Tell(KW::Get("MSG_ACCOUNT_LOGOUT00"), eCmd::Exp_AttrChange);
}

// The server ends the session

static void RecvCloseSocketNotice(const CLOSE_SOCKET_NOTICE_S_TO_C& recv) {
    // Happens for every reason; the result only picks the text. A reason without a text of its own
    // is shown with its code, so that such cases can be told apart.
    EndSession();
    if (recv.nResult == RES_LOGIN_FAIL_SERVER_MAINTENANCE)
        TellAndLeave(KW::Get("STR_CHECKSRTVER00"));
    else if (recv.nResult == RES_LOGIN_FAIL_BLOCK_USER)
        TellAndLeave(KW::Get("STR_MSG_WARNING2"));
    else
        TellAndLeave(fmt::format("{}\n( Code : {} )", KW::Get("STR_CONNECTIONFAIL00"), recv.nResult), "");
}

// CLOSE_SOCKET_NOTICE_S_TO_C is listed three times, and the line decides what it means. On the
// battle line it closes just that line and the session goes on; on the login line, and in the
// entry without a line, it ends the session.
static const Handlers login{
    On<LOGIN_RES_S_TO_C>("Net_Login", RecvLogin),
    On<REGIST_RES_S_TO_C>("Net_Register", RecvRegister,
                          {.hide = eHide::After,
                           .texts = {{RES_FAILED, "HT_LOGIN_0_1"},
                                     {RES_EXIST_ACCOUNT, "HT_LOGIN_0_1"},
                                     {RES_EXIST_NAME, "HT_LOGIN_0_1"},
                                     {RES_TRANSFER_USED_AUTHKEY, "STR_QMX_SDK_TRANSFER_FAIL_00"},
                                     {RES_TRANSFER_INVAILD_AUTHKEY, "STR_QMX_SDK_TRANSFER_FAIL_01"},
                                     {RES_TRANSFER_INVALID_ACCOUNT, "STR_QMX_SDK_TRANSFER_FAIL_02"}}}),
    On<SELECT_KINGDOM_RES_S_TO_C>("Net_SelectKingdom", RecvSelectKingdom, {.hide = eHide::Before}),
    On<SERVER_INFO_NOTICE_S_TO_C>("Net_ServerInfoNotice", RecvServerInfoNotice),
    On<GAME_VERSION_CHECK_RES_S_TO_C>("Net_GameVersionCheck", RecvGameVersionCheck),
    On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseSocketNotice", RecvCloseSocketNotice, {.line = LINE::LOGIN}),
    On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseSocketNotice", RecvCloseSocketNotice),
    On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseBattleSocketNotice",
                                   [](const auto&) { Disconnect(LINE::BATTLE); }, {.line = LINE::BATTLE}),
    On<USER_ACCOUNT_CHANGE_RES_S_TO_C>("Net_AccountChangeRes", RecvAccountChangeRes),
};

}
