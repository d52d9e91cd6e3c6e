#pragma once

#include "net/protocol/User.h"

// What the phone's games service shows of the player: scores and achievements.

namespace Publisher {

// The names that the service knows them by, counted from 1. Settings of the edition; Europe has its own.
std::string LeaderboardID(int nNumber);
std::string AchievementID(int nNumber);

inline bool m_bQuestLock = false; // until the server has answered a question about its quests

void PostringScoreLeaderboard(std::string_view sLeaderboardID, int nPostscore);
// In percent.
void RevealingAchievement(std::string_view sAchievementID, float fProgress);

// The server counts what the player has done.
void RecvGoogleData(const GOOGLEPLAY_DATA_RES_S_TO_C& recv);
void RecvGoogleQuestData(const GOOGLEPLAY_QUEST_DATA_RES_S_TO_C& recv);

// The pages of the service.
void ShowLeaderboards();
void ShowAchievements();

}
