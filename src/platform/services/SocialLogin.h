#pragma once

// Signs the player in with his account at a social network.

// How a login ends. A cancelled one has no error, but nobody is logged in.
enum class SocialAnswer { Fails, Cancelled, Success };

namespace SocialLogin {

// The service says once when it is ready, and each time its own screens begin or cease to cover the game.
void Start(std::string_view applicationId, std::function<void()> ready,
           std::function<void(bool covered)> covers);
bool IsReady();
// The player has come to the game.
void ReportActivation();

void LogIn(const List<std::string>& permissions, std::function<void(const std::string& error)> then);
bool IsLoggedIn();
// Both are empty unless logged in.
const std::string& UserId();
const std::string& Token();
void LogOut();

// How every login ends from here on; at first it fails.
void Answer(SocialAnswer answer);
// The service's screens appear or go.
void Cover(bool covered);

}
