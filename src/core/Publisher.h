#pragma once

// What the phone's games service shows of the player: scores and achievements.

namespace Publisher {

// The names that the service knows them by, counted from 1. Settings of the edition; Europe has its own.
std::string LeaderboardID(int nNumber);
std::string AchievementID(int nNumber);

inline bool m_bQuestLock = false; // until the server has answered a question about its quests

void PostringScoreLeaderboard(std::string_view sLeaderboardID, int nPostscore);
// In percent.
void RevealingAchievement(std::string_view sAchievementID, float fProgress);

// The pages of the service.
void ShowLeaderboards();
void ShowAchievements();

}
