#pragma once

// Signs the player in with his account at a social network. The token that it gives then lets the login
// server believe who the player is.

namespace FacebookManager {

// Once, when the game starts.
void Start();

// The answer comes in a later frame, or never.
void Login();
bool IsAsking();
bool bIsLogIn();

void LogOut();

}
