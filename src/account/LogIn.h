#pragma once

#include "net/protocol/Login.h"
#include "net/protocol/Packet.h"
#include "platform/ui/InputField.h"
#include "ui/Window.h"

// How the player comes into the game and out again. He has chosen a kind of login in LoginSelect; an outside
// service may have to sign him in first; then the title waits for a touch, which sends the login. Whoever the
// server doesn't know yet is asked for a name in this window. All that fails, and all that takes too long,
// ends where the player can try again.

class LogIn : public Window<LogIn> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Prefabs/LogIn/LogIn",
                                     .vPos{0, 0, -10},
                                     .bFadeIn = false,
                                     .bStays = true,
                                     .strMissing = "리소스 없음 Prefabs/LogIn/LogIn"};

    // Who logs in
    static inline eLogInType CurLogInType = eLogInType::Default;
    static inline std::string PlatformId; // the account's name where it comes from
    static inline std::string GuestId;    // outlasts a log-out
    static inline std::string Password;
    static inline std::string AuthKey; // typed, to bring an old account along; goes out once
    static inline std::string m_strGoogleAuthCode, m_strFBAccessToken;
    static inline std::string m_strRegistrationId; // where messages reach this phone

    static void Init();
    // For the next start.
    static void SaveLogInInfo();
    static void DeleteLogInInfo();

    // The way in. There is one at a time: each of these ends what was under way before.
    static void ProcSelectLogInType(eLogInType type);
    static void ProcStartLogIn();    // as far as the touch on the title
    static void EnterGame();         // that touch
    static void SendLogIn();         // the request alone; the caller shows Connecting
    static void Wait();              // each answer on the way into the game begins it anew
    static void ProcTransferAdmin(); // the account that AuthKey belongs to moves to this login
    static void ChooseAgain();       // back to the choice between the kinds
    static void StopSignIn();        // the player turns away from it
    // Sends the login once more, with what the outside service gave last time.
    static void RestartGoogleLogin();
    void RestartLogin();

    // Closes the lines to the game and forgets all that belongs to the session, also what hasn't gone out
    // yet: it would do so in the next player's name.
    static void EndSession();
    // The same, and who he is. He chooses how to log in.
    static void ProcLogOut();

    // The window
    enum class eUISubState {
        LogIn, // these two for developers, who type a name and a password
        CreateAccount,
        LogInUmbrick,         // nothing but what lies behind, while the server is asked
        CreateAccountUmbrick, // a new player's name
        CNT
    };
    static inline eUISubState m_eState = eUISubState::CNT;
    static void Show(bool bShow, eUISubState subState);
    static void UpdateUI_KW(); // the server channel

    // False, and the player is told why, when there is nothing to send.
    static bool ProcRegistAccount(bool bTransferAdmit);
    // No punctuation.
    static bool CheckID(std::string_view str);
    static void AccountRegistButtonActive(bool flag);

    static void GameVersionCheck(int nVersion); // nobody calls it yet

    Ref<Object> m_goLogIn, m_goCreateAccount, m_goCreateAccount_Umbrick;
    Ref<InputField> m_LogInID, m_LogInPW, m_AccountID, m_AccountPW, m_AccountID_Umbrick;
    Ref<Label> m_ulChannelBtn;
    FIELDS(m_goLogIn, m_goCreateAccount, m_goCreateAccount_Umbrick, m_LogInID, m_LogInPW, m_AccountID,
           m_AccountPW, m_AccountID_Umbrick, m_ulChannelBtn)
    OPERATIONS(RestartLogin)

private:
    static void Begin(Task task);
    static Task CoLogin(void (*then)());
    static Task CoRestartLogin();
    static Task CoAsk(PACKET packet);
    static void GoOn();
    static int StoreChannel(); // for a request, which names it
    void TakeTyped();

    static inline Task m_Way; // what leads the player in at the moment
};
