#pragma once

#include "net/protocol/Login.h"

// Logging in: the kind of account that the player uses, and what the login server asks of it.

namespace LogIn {

void Init();

// With the account of last time.
void ProcStartLogIn();
void SendLogIn();
// Forgets the account and goes back to the title.
void ProcLogOut();

inline eLogInType CurLogInType = eLogInType::Default;
inline std::string Password;
inline std::string PlatformId, GuestId;
inline std::string m_strGoogleAuthCode, m_strFBAccessToken;
inline std::string m_strRegistrationId; // where messages reach this phone

// Remembers the kind of login and its account for the next start, or forgets them.
void SaveLogInInfo();
void DeleteLogInInfo();

enum class eUISubState { LogIn, CreateAccount, LogInUmbrick, CreateAccountUmbrick, CNT };
void Show(bool bShow, eUISubState subState, bool bDestroyImmediately);
void UpdateUI_KW();
// While a new account is on its way to the server, no other can be made.
void AccountRegistButtonActive(bool bActive);

}
