#pragma once

// Signs the player in with the phone's games service. Only the code that it gives then lets the login server
// believe who the player is.

namespace GoogleManager {

// Once, when the game starts.
void Start();

// The answer comes in a later frame, or never.
void Login();
bool IsAsking();
bool bIsLogIn();
const std::string& strAuthCode();

void LogOut();

}
