#pragma once

#include "net/protocol/Login.h"

// Logging in: the kind of account that the player uses, and what the login server asks of it.

namespace LogIn {

void Init();

// With the account of last time.
void ProcStartLogIn();
void SendLogIn();

inline eLogInType CurLogInType = eLogInType::Default;
inline std::string Password;
inline std::string PlatformId, GuestId;
inline std::string m_strGoogleAuthCode, m_strFBAccessToken;
inline std::string m_strRegistrationId; // where messages reach this phone

enum class eUISubState { LogIn, CreateAccount, LogInUmbrick, CreateAccountUmbrick, CNT };
void Show(bool bShow, eUISubState subState, bool bDestroyImmediately);

}
