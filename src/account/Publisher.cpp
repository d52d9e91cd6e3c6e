#include "account/Publisher.h"

#include "lobby/CpUI_TrayUserInfo.h"
#include "platform/services/GamesService.h"

void Publisher::PostringScoreLeaderboard(std::string_view sLeaderboardID, int nPostscore) {
    GamesService::ReportScore(sLeaderboardID, nPostscore);
}
void Publisher::RevealingAchievement(std::string_view sAchievementID, float fProgress) {
    GamesService::ReportAchievement(sAchievementID, fProgress);
}

static void CloseMenu() {
    if (CpUI_TrayUserInfo::m_bShowGoogleMenu) CpUI_TrayUserInfo::ToggleGoogleMenu();
}

void Publisher::ShowLeaderboards() {
    CloseMenu();
    GamesService::ShowScores();
}
void Publisher::ShowAchievements() {
    CloseMenu();
    GamesService::ShowAchievements();
}
