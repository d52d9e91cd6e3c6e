#pragma once

// What the phone's games service shows of the player: scores and achievements.

namespace Publisher {

// The names that the service knows them by; each edition has its own. Settings of the build.
struct Names {
    Array<std::string, 3> aLeaderboard;
    Array<std::string, 19> aAchievement;
};
inline Names m_Names, m_Names_EU;

inline bool m_bQuestLock = false; // until the server has answered a question about its quests

void PostringScoreLeaderboard(std::string_view sLeaderboardID, int nPostscore);
// In percent.
void RevealingAchievement(std::string_view sAchievementID, float fProgress);

// The pages of the service.
void ShowLeaderboards();
void ShowAchievements();

}
