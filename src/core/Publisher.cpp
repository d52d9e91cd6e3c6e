/*
 * Passes scores and progress on to the phone's games service unchanged; nothing is kept, checked
 * or repeated here.
 */
#include "core/Publisher.h"

#include "platform/services/GamesService.h"

void Publisher::PostringScoreLeaderboard(std::string_view sLeaderboardID, int nPostscore) {
    GamesService::ReportScore(sLeaderboardID, nPostscore);
}
void Publisher::RevealingAchievement(std::string_view sAchievementID, float fProgress) {
    GamesService::ReportAchievement(sAchievementID, fProgress);
}
