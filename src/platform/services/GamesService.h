#pragma once

// The phone's games service: it signs the player in and shows scores and achievements.

// How signing in ends. Only with a code can the login server check who the player is.
enum class SignIn { Fails, Cancelled, NoAnswer, Success, SuccessWithoutCode };

namespace GamesService {

void Start(std::string_view applicationId);

bool IsSignedIn();
void BeginSignIn(std::function<void(bool success)> then);
void SignOut();
// Both are empty unless signed in.
const std::string& AuthCode();
const std::string& UserId();

void ReportScore(std::string_view board, std::int64_t score);
void ReportAchievement(std::string_view achievement, float percent);
void ShowScores();
void ShowAchievements();

// How every sign-in ends from here on; at first it fails.
void Answer(SignIn answer);

}
