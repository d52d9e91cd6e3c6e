/*
 * Leads a player from the choice of a login, by way of the title, to the request that arrives at a
 * server held by the test, and then lets that server answer, refuse or stay silent. The outside
 * services are scripted with Answer before the player starts them. LogIn, Settings and the windows
 * are shared state, so a test that goes through several cases has to lead back to the choice or
 * connect again before the next one. Time passes only as far as the tests advance it, which is why
 * the helpers wait before they tap.
 */
#include "account/LogIn.h"

#include "account/CpUI_Openning.h"
#include "account/LoginSelect.h"
#include "account/TollavenQuit.h"
#include "account/UserConfirm.h"
#include "data/KW.h"
#include "net/Net.h"
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "platform/app/Folders.h"
#include "platform/app/Movie.h"
#include "platform/services/GamesService.h"
#include "platform/services/ServiceCalls.h"
#include "platform/services/SocialLogin.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/BadDisk.h"
#include "support/StartedTest.h"
#include "support/Tables.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace {

// The player has fingers only.
class LogInTest : public StartedTest {
protected:
    using StartedTest::StartedTest;

    // The server has the question, and not answered it yet.
    void AskWithPublisherAccount() {
        // Needs ConnectLogin first, as the request has to arrive somewhere. Expect takes the
        // request from the server but sends nothing back, so the caller decides what the answer
        // is, or that there is none.
        LogIn::ProcSelectLogInType(eLogInType::Tollaven);
        AdvanceFor(0.5f);
        Type(CpUI_UserConfirm::m_This->m_uiID, "Bran");
        Type(CpUI_UserConfirm::m_This->m_uiPass, "ravens");
        Press(eCmd::DL_ProcTollavenLogin);
        m_Server.Expect<LOGIN_REQ_C_TO_S>();
    }

    // As far as the question for a name.
    void ComeAsNewGuest() {
        LogIn::ProcSelectLogInType(eLogInType::Guest);
        TouchTitle();
        m_Server.Expect<LOGIN_REQ_C_TO_S>();
        LOGIN_RES_S_TO_C unknown;
        // For a guest, 9 leads on to the question for a name. For an account of the publisher's
        // the same number brings a box instead, as the tests further down show.
        unknown.nResult = 9;
        m_Server.Send(unknown);
        ASSERT_TRUE(AdvanceUntil([] { return LogIn::m_eState == LogIn::eUISubState::CreateAccountUmbrick; }));
        AdvanceFor(0.5f);
    }

    using StartedTest::Press;
    // Finds the button by its name below the window and taps it like a finger. The using above
    // keeps the base's Press for commands, which this overload would otherwise hide.
    void Press(Component& window, std::string_view strButton) {
        Ref<Object> button = window.Owner().FindBelow(strButton);
        // A failed ASSERT leaves just this helper; the test that called it runs on with the
        // failure noted.
        ASSERT_TRUE(button && button->IsActive()) << strButton;
        Tap(button);
        AdvanceFor(0.5f);
    }
    // Input::Type isn't told a field, so the tap must come first to say where the text goes.
    void Type(const Ref<InputField>& input, std::string_view strText) {
        Tap(&input->Owner());
        Input::Type(std::string(strText));
        Advance();
    }
    void AgreeToTerms() {
        Press(eCmd::UC_Confirm, 1);
        Press(eCmd::UC_Confirm, 0);
        Press(eCmd::UC_Confirm_All);
    }
    void Choose(const char* strKind) { Press(*LoginSelect::m_This, strKind); }
    void Start() { Press(*LoginSelect::m_This, "start"); }
    // A touch counts once the title waits for it, so this waits for that state first. The touch is
    // what sends the login request.
    void TouchTitle() {
        ASSERT_TRUE(AdvanceUntil(IsTitleWaiting));
        AdvanceFor(0.5f);
        Tap(&CpUI_Patch::m_This->m_upTouchScreen->Owner());
    }
    // Waiting for the box makes this a check as well: a test fails here when no box comes. It
    // takes the middle button; a question with a choice has to be answered by another one.
    void PressBox() {
        ASSERT_TRUE(AdvanceUntil(MsgBox::bShow));
        AdvanceFor(0.5f);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
        AdvanceFor(1); // until what lies beneath it can be pressed
    }
    void SendName() { Press(*LogIn::m_This, "button_create_account"); }
    // The title is also shown in other states, such as LogInSelect, so both conditions are needed.
    static bool IsTitleWaiting() {
        return CpUI_Patch::IsShow() && CpUI_Patch::m_UIState == CpUI_Patch::eUIState::PatchComplete;
    }
    // The window may not exist yet, hence the look at m_This first. An open window isn't enough
    // either: its middle part must be active.
    static bool IsChoosing() { return LoginSelect::m_This && LoginSelect::m_This->m_goMiddle->IsActive(); }
};

// The same steps in a build for developers, where LogIn shows its own page for a name and
// password.
class DeveloperLogInTest : public LogInTest {
protected:
    DeveloperLogInTest() : LogInTest(DeveloperBuild) {}
};

} // namespace

TEST_F(LogInTest, NewPlayerComesInWithEachKindOfLogin) {
    GamesService::Answer(SignIn::Success);
    SocialLogin::Answer(SocialAnswer::Success);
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
    // An empty text in the table means that the field must go out empty. A guest has no password,
    // for example, and only the publisher's account sends one.
    for (const auto& kind : kinds) {
        SCOPED_TRACE(kind.strKind);
        ConnectLogin();
        Choose(kind.strKind);
        if (kind.type == eLogInType::Tollaven) {
            Type(CpUI_UserConfirm::m_This->m_uiID, kind.strUserId);
            Type(CpUI_UserConfirm::m_This->m_uiPass, kind.strPassword);
            Press(eCmd::DL_ProcTollavenLogin);
        } else {
            // Google and Facebook need the start button before the title waits; a guest gets there
            // by the choice alone. The publisher's account doesn't touch the title at all, since
            // its own button sends the request.
            if (kind.type != eLogInType::Guest) Start();
            TouchTitle();
        }
        auto req = m_Server.Expect<LOGIN_REQ_C_TO_S>();
        EXPECT_EQ(static_cast<eLogInType>(+req.byLogInType), kind.type);
        EXPECT_EQ(std::string(req.szUserId), kind.strUserId);
        EXPECT_EQ(std::string(req.szSessionToken), kind.strToken);
        EXPECT_EQ(std::string(req.szPassword), kind.strPassword);
        // Without this the next kind would find no choice to press.
        LogIn::ChooseAgain();
        AdvanceFor(0.5f);
    }
}

// An outside service that fails, or never answers, costs nobody the way in.
TEST_F(LogInTest, FailedSignInLeadsBackToTheChoice) {
    struct {
        const char* strKind;
        std::function<void()> script;
        bool bTold;
        float fWait = 0;
    } cases[] = {
        {"google", [] { GamesService::Answer(SignIn::Fails); }, true},
        {"google", [] { GamesService::Answer(SignIn::Cancelled); }, true},
        {"google", [] { GamesService::Answer(SignIn::NoAnswer); }, true, 10},
        {"google", [] { GamesService::Answer(SignIn::SuccessWithoutCode); }, true},
        {"facebook", [] { SocialLogin::Answer(SocialAnswer::Fails); }, false},
        {"facebook", [] { SocialLogin::Answer(SocialAnswer::Cancelled); }, false},
    };
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::LogInSelect);
    AdvanceFor(0.5f);
    int nCase = 0;
    // bTold says whether a box tells of the failure: Google's do, Facebook's lead back in silence.
    // fWait is 10 for the service that never answers, so that time passes before the choice is
    // looked for.
    for (const auto& [strKind, script, bTold, fWait] : cases) {
        SCOPED_TRACE(nCase++);
        script();
        Choose(strKind);
        Start();
        AdvanceFor(fWait);
        ASSERT_TRUE(AdvanceUntil(IsChoosing));
        EXPECT_EQ(MsgBox::bShow(), bTold);
        if (bTold) PressBox(); // logs out, and leads to the choice again
        // The box leads away from the choice and back to it, so it has to be awaited a second
        // time.
        ASSERT_TRUE(AdvanceUntil(IsChoosing));
        AdvanceFor(0.5f);
        EXPECT_FALSE(GamesService::IsSignedIn());
    }
    // After six failures in a row the same button still leads in.
    GamesService::Answer(SignIn::Success);
    Choose("google");
    Start();
    EXPECT_TRUE(AdvanceUntil(IsTitleWaiting));
}

TEST_F(LogInTest, PlayerWhomTheServiceKnowsIsNotAskedAgain) {
    GamesService::Answer(SignIn::Success);
    // The player is signed in at the service before the game asks for it.
    GamesService::BeginSignIn([](bool) {});
    Advance();
    // Takes out the calls that this sign-in made, so that the check for none below sees just those
    // of the login.
    ServiceCalls::Read();
    LogIn::ProcSelectLogInType(eLogInType::Google);
    AdvanceFor(0.5f);
    Start();
    EXPECT_TRUE(AdvanceUntil(IsTitleWaiting));
    EXPECT_EQ(LogIn::m_strGoogleAuthCode, "code");
    EXPECT_TRUE(ServiceCalls::Read().empty());
    // Logging out of the game signs out of the service too; otherwise the next player would come
    // in with this account.
    LogIn::ProcLogOut();
    EXPECT_FALSE(GamesService::IsSignedIn());
}

TEST_F(LogInTest, WhoeverGetsNoAnswerCanTouchTheTitleAgain) {
    ConnectLogin();
    LogIn::ProcSelectLogInType(eLogInType::Guest);
    TouchTitle();
    m_Server.Expect<LOGIN_REQ_C_TO_S>();
    // The wait for an answer ends between 10 and 21 seconds: after the first 10 the title is still
    // blocked, after 11 more it can be touched.
    AdvanceFor(10);
    EXPECT_FALSE(IsTitleWaiting());
    AdvanceFor(11);
    EXPECT_TRUE(IsTitleWaiting());

    // Now there is no server at all.
    TouchTitle();
    PressBox();
    EXPECT_TRUE(IsTitleWaiting());
}

TEST_F(LogInTest, RefusedPlayerFindsSomethingToGoOnWith) {
    struct {
        int nResult;
        bool (*isThere)();
    } cases[] = {{13, IsChoosing}, {15, IsTitleWaiting}, {16, IsTitleWaiting}};
    // Each refusal is told in a box. What comes after it depends on the number: 13 leads to the
    // choice, 15 and 16 to the title.
    for (const auto& [nResult, isThere] : cases) {
        SCOPED_TRACE(nResult);
        ConnectLogin();
        LogIn::ProcSelectLogInType(eLogInType::Guest);
        TouchTitle();
        m_Server.Expect<LOGIN_REQ_C_TO_S>();
        LOGIN_RES_S_TO_C res;
        res.nResult = nResult;
        m_Server.Send(res);
        PressBox();
        EXPECT_TRUE(AdvanceUntil(isThere));
    }

    // Who has mistyped an account of the publisher's stays where he can type it
    // again.
    ConnectLogin();
    AskWithPublisherAccount();
    LOGIN_RES_S_TO_C res;
    res.nResult = 9;
    m_Server.Send(res);
    PressBox();
    // The page is still open with what was typed. Pressing its button again without typing sends
    // Bran once more, which shows that the fields weren't emptied.
    ConnectLogin();
    Press(eCmd::DL_ProcTollavenLogin);
    EXPECT_EQ(m_Server.Expect<LOGIN_REQ_C_TO_S>().szUserId, "Bran");
}

// He may have chosen another server than last time.
TEST_F(LogInTest, ReturningPlayerWhomTheServerDoesNotKnowCanSignUp) {
    ConnectLogin();
    // Stands for an account remembered from an earlier start, so ProcStartLogIn goes to the title
    // without a choice. No page for typing is open here, and so the same 9 leads to the choice.
    LogIn::CurLogInType = eLogInType::Tollaven;
    LogIn::PlatformId = "Bran";
    LogIn::ProcStartLogIn();
    TouchTitle();
    m_Server.Expect<LOGIN_REQ_C_TO_S>();
    LOGIN_RES_S_TO_C unknown;
    unknown.nResult = 9;
    m_Server.Send(unknown);
    PressBox();
    EXPECT_TRUE(AdvanceUntil(IsChoosing));
}

// Otherwise an account that he has given up would open, or its story begin,
// wherever he is by then.
TEST_F(LogInTest, WhoeverTurnsAwayHearsNoAnswer) {
    ConnectLogin();
    AskWithPublisherAccount();
    Input::PressKey(Key::Back);
    AdvanceFor(0.5f);
    EXPECT_TRUE(IsChoosing());
    // The line itself is gone, so an answer that the server still sends can't reach the player.
    EXPECT_THROW(m_Server.Next(), ConnectionLost);

    ConnectLogin();
    ComeAsNewGuest();
    LogIn::m_This->m_AccountID_Umbrick->SetText("Brann");
    SendName();
    m_Server.Expect<REGIST_REQ_C_TO_S>();
    // As long as a request is awaited the player is held up. After 10.5 seconds without an answer
    // the buttons work again, and he can turn away.
    AdvanceFor(10.5f);
    Press(eCmd::OPT_LOGOUT);
    EXPECT_THROW(m_Server.Next(), ConnectionLost);
}

// Nobody but the phone could say at the next start which account is his.
TEST_F(LogInTest, NewGuestGetsNoAccountThatThePhoneCanNotRemember) {
    ExpectError("The settings can't be written");
    ConnectLogin();
    ComeAsNewGuest();
    LogIn::m_This->m_AccountID_Umbrick->SetText("Brann");
    // The disk is full only from here on, so that nothing before the sending of the name meets the
    // failure.
    std::unique_ptr<BadDisk> disk = BadDisk::Pretend(Folders::Own(), BadDisk::Kind::Full);
    SendName();
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), PatchManager::KWNoRoom());
    disk->Mend();
    PressBox();
    // The name is still in its field, and the same button works once there is room.
    SendName();
    m_Server.Expect<REGIST_REQ_C_TO_S>();
}

TEST_F(LogInTest, NewPlayerChoosesANameAndSeesTheStoryBeforeTheLogin) {
    LoadTable("SlangData", "wIdx\tstrID\tstrWord[EN]\tstrWord[KR]\n"
                           "0\tbrann\t-1\t-1\n"
                           "1\tgamemaster\t-1\t-1\n");
    ConnectLogin();
    // A key left over from elsewhere. It must not go out with an ordinary registration, which is
    // checked below.
    LogIn::AuthKey = "KEY";
    ComeAsNewGuest();

    // None of these may be sent. GameMaster is refused although the table has the word in small
    // letters.
    for (std::string_view strName : {"", "GameMaster", "a_b"}) {
        SCOPED_TRACE(strName);
        LogIn::m_This->m_AccountID_Umbrick->SetText(strName);
        SendName();
        EXPECT_FALSE(CpUI_Connecting::IsShow());
        PressBox();
    }
    // A space and Korean letters are allowed, and the name arrives unchanged as both szId and
    // szName.
    LogIn::m_This->m_AccountID_Umbrick->SetText("Brann 브란");
    SendName();
    auto req = m_Server.Expect<REGIST_REQ_C_TO_S>();
    EXPECT_EQ(std::string(req.szId), "Brann 브란");
    EXPECT_EQ(std::string(req.szName), "Brann 브란");
    EXPECT_EQ(req.szAuthKey, "") << "goes out only with a transfer";
    EXPECT_EQ(+req.byPublisherChange, 0);

    REGIST_RES_S_TO_C res;
    // The name is sent three times in all: first, after this refusal, and after a silence. Neither
    // setback may take the page away.
    res.nResult = 5;
    m_Server.Send(res);
    PressBox();
    SendName();
    m_Server.Expect<REGIST_REQ_C_TO_S>();
    AdvanceFor(10.5f); // without an answer
    SendName();
    m_Server.Expect<REGIST_REQ_C_TO_S>();
    res.nResult = 0;
    res.byPlatformType = eLogInType::Guest;
    res.szPlatformId = "guest7";
    m_Server.Send(res);
    ASSERT_TRUE(AdvanceUntil(CpUI_Openning::IsShow));
    // The server decides the guest's id, and it is stored twice. PLATFORM_ID is forgotten at the
    // log-out, GUEST_ID stays, so that he can come back as the same guest.
    EXPECT_EQ(Settings::Secret("GUEST_ID"), "guest7");
    EXPECT_EQ(Settings::Secret("PLATFORM_ID"), "guest7");
    AdvanceFor(0.5f);
    Press(eCmd::SkipOpening);
    AdvanceUntil([] { return !Movie::IsPlaying(); });
    // The login follows the story by itself, without a touch on the title.
    EXPECT_EQ(std::string(m_Server.Expect<LOGIN_REQ_C_TO_S>().szUserId), "guest7");

    // The login fails at the last moment: its server isn't there.
    LOGIN_RES_S_TO_C login{.wServerIdx = U16(7)};
    login.nResult = 0;
    m_Server.Send(login);
    m_Server.Send(SERVER_INFO_NOTICE_S_TO_C{.byEnd = U8(1)});
    PressBox();
    EXPECT_TRUE(AdvanceUntil(IsTitleWaiting));
}

TEST_F(LogInTest, BackLeadsFromTheNameToTheChoiceAndFromThereOutOfTheGame) {
    ConnectLogin();
    ComeAsNewGuest();
    Input::PressKey(Key::Back);
    ASSERT_TRUE(AdvanceUntil(IsChoosing));
    AdvanceFor(1);
    EXPECT_TRUE(Settings::Has("Install")) << "the language stays chosen";
    Choose("google"); // a kind that isn't begun yet
    // Back opens the question whether to quit, closes it and opens it again. The choice stays
    // beneath it each time.
    for (bool bAsked : {true, false, true}) {
        Input::PressKey(Key::Back);
        AdvanceFor(0.5f);
        EXPECT_EQ(TollavenQuit::IsShow(), bAsked);
        EXPECT_TRUE(LoginSelect::IsShow());
    }
}

TEST_F(LogInTest, LostConnectionLeavesTheNameToBeSentAgain) {
    ConnectLogin();
    ComeAsNewGuest();
    m_Server.Close();
    // The line comes back by itself.
    auto isLine = [](CONNECT_STATE state) { return Net::eConnectState(LINE::LOGIN) == state; };
    // The state may still be CONNECT just after the close. Waiting for TRYCONNECT first keeps the
    // second wait from being content with the old line.
    EXPECT_TRUE(AdvanceUntil([&] { return isLine(CONNECT_STATE::TRYCONNECT); }));
    m_Server.Accept();
    EXPECT_TRUE(AdvanceUntil([&] { return isLine(CONNECT_STATE::CONNECT); }));
    LogIn::m_This->m_AccountID_Umbrick->SetText("Brann");
    SendName();
    EXPECT_EQ(m_Server.Expect<REGIST_REQ_C_TO_S>().szId, "Brann");

    AdvanceFor(10.5f); // without an answer
    Press(eCmd::OPT_LOGOUT);
    EXPECT_TRUE(AdvanceUntil(IsChoosing));
}

TEST_F(LogInTest, TransferGoesOutWithItsKeyAndNeverLater) {
    ConnectLogin();
    // The sign-in stays open, so the key that is typed next has to wait for it, and Back gives the
    // transfer up in the meantime.
    GamesService::Answer(SignIn::NoAnswer);
    LogIn::ProcSelectLogInType(eLogInType::Google);
    AdvanceFor(0.5f);
    Press(*LoginSelect::m_This, "transfer");
    CpUI_UserConfirm& page = *CpUI_UserConfirm::m_This;
    Type(page.m_uiSerial, "abc-1");
    Press(eCmd::DL_TransferAdmit);
    Input::PressKey(Key::Back);
    AdvanceFor(0.5f);
    ASSERT_TRUE(IsChoosing());

    ConnectLogin();
    GamesService::Answer(SignIn::Success);
    Choose("google");
    Start();
    TouchTitle();
    // A login and no registration: the key given up before isn't sent once the sign-in succeeds.
    m_Server.Expect<LOGIN_REQ_C_TO_S>();

    LogIn::ChooseAgain();
    AdvanceFor(0.5f);
    ConnectLogin();
    Choose("google");
    Press(*LoginSelect::m_This, "transfer");
    Type(CpUI_UserConfirm::m_This->m_uiSerial, "abc-1");
    Press(eCmd::DL_TransferAdmit);
    auto req = m_Server.Expect<REGIST_REQ_C_TO_S>();
    // Typed in small letters, sent in capitals. byPublisherChange is 1 here and 0 for a new
    // player.
    EXPECT_EQ(req.szAuthKey, "ABC-1");
    EXPECT_EQ(req.szPlatformId, "player");
    EXPECT_EQ(+req.byPublisherChange, 1);
}

// Everybody else would take it from him.
TEST_F(LogInTest, OnlyTheGuestWhoHasJustPlayedFindsHisKeyAndIsAskedFirst) {
    GamesService::Answer(SignIn::Success);
    Settings::SetSecret("TransferKeyBran0", "ABC-1");
    // Both kinds leave the same name, session and stored key behind, so the kind of login alone
    // decides whether the key is filled in.
    for (eLogInType type : {eLogInType::Facebook, eLogInType::Guest}) {
        User::GameID = "Bran";
        User::data.nSessionKey = 77;
        LogIn::CurLogInType = type;
        LogIn::ProcLogOut();
        ASSERT_TRUE(AdvanceUntil(IsChoosing));
        AdvanceFor(1);
        Choose("google");
        Press(*LoginSelect::m_This, "transfer");
        EXPECT_EQ(CpUI_UserConfirm::m_This->m_uiSerial->Text(), type == eLogInType::Guest ? "ABC-1" : "");
    }
    // The guest came last in the loop, so his page is still open with the key in it.
    ConnectLogin();
    Press(eCmd::DL_TransferAdmit);
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_NE(MsgBox::m_This->m_Msg->Text().find("Bran"), std::string::npos);
    // Nothing goes out before he has agreed with the left button.
    EXPECT_TRUE(m_Server.Rest().empty());
    Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    AdvanceFor(0.5f);
    auto req = m_Server.Expect<REGIST_REQ_C_TO_S>();
    EXPECT_EQ(req.szAuthKey, "ABC-1");
    EXPECT_EQ(req.szId, "Bran");
}

TEST_F(LogInTest, AccountIsStoredProtectedAndForgottenAtTheLogOut) {
    // Init takes such plain values over: it reads them, stores them as secrets and empties the
    // readable ones.
    Settings::Set("PLATFORM_ID", "Bran"); // as older versions did
    Settings::Set("GUEST_ID", "guest7");
    Settings::Set("LOG_IN_TYPE", static_cast<int>(eLogInType::Tollaven));
    LogIn::Init();
    EXPECT_EQ(LogIn::CurLogInType, eLogInType::Tollaven);
    EXPECT_EQ(LogIn::PlatformId, "Bran");
    EXPECT_EQ(Settings::Text("PLATFORM_ID"), "") << "in the clear";
    EXPECT_EQ(Settings::Secret("PLATFORM_ID"), "Bran");

    LogIn::Password = "ravens";
    LogIn::SaveLogInInfo();
    EXPECT_EQ(Settings::Secret("PASSWORD"), "ravens");
    // The password and the current id go, the guest's id stays. Choosing guest afterwards
    // therefore brings back guest7 and not a new account.
    LogIn::ProcLogOut();
    EXPECT_FALSE(Settings::Has("PASSWORD"));
    EXPECT_FALSE(Settings::Has("PLATFORM_ID"));
    EXPECT_TRUE(AdvanceUntil(IsChoosing));
    AdvanceFor(1);
    Choose("guest");
    EXPECT_TRUE(AdvanceUntil(IsTitleWaiting));
    EXPECT_EQ(LogIn::PlatformId, "guest7") << "still the same guest, also at the next start";
}

TEST_F(DeveloperLogInTest, DevelopersTypeWhoTheyAre) {
    // Even with Google stored as the last kind, a developer gets the page for typing, and his
    // login goes out as type 0.
    Settings::Set("LOG_IN_TYPE", static_cast<int>(eLogInType::Google));
    User::GameID = "Brann";
    LogIn::Init();
    LogIn::ProcLogOut();
    ConnectLogin();
    ASSERT_TRUE(AdvanceUntil(LogIn::IsShow));
    AdvanceFor(1);
    EXPECT_EQ(LogIn::m_This->m_LogInID->Text(), "Brann");
    Type(LogIn::m_This->m_LogInPW, "ravens");
    Press(eCmd::LI_LogIn);
    auto login = m_Server.Expect<LOGIN_REQ_C_TO_S>();
    EXPECT_EQ(login.szGameId, "Brann");
    EXPECT_EQ(login.szPassword, "ravens");
    EXPECT_EQ(+login.byLogInType, 0);
    // The login gets no answer, so the sign for waiting is taken away by hand before the next page
    // is used.
    Connecting::Show(false);
    AdvanceFor(0.5f);

    LogIn::Show(true, LogIn::eUISubState::CreateAccount);
    AdvanceFor(0.5f);
    // An underscore and a dot pass here, whereas the player's page refuses a_b.
    Type(LogIn::m_This->m_AccountID, "the_dev.1");
    Press(eCmd::LI_RegistAccount);
    PressBox(); // no password
    Type(LogIn::m_This->m_AccountPW, "crows");
    Press(eCmd::LI_RegistAccount);
    auto account = m_Server.Expect<REGIST_REQ_C_TO_S>();
    EXPECT_EQ(account.szId, "the_dev.1");
    EXPECT_EQ(account.szPassword, "crows");
}
