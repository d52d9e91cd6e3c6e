/*
 * Builds the setting names of scores and achievements, and passes results and requests for pages
 * on to the games service.
 */
#include "account/Publisher.h"

#include "core/Build.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "platform/services/GamesService.h"

// For LEADERBOARD_L and 3 this reads GOOGLE_LEADERBOARD_L3_ID, and in the European edition
// GOOGLE_LEADERBOARD_L3_ID_EU.
static std::string SettingOf(std::string_view strKind, int nNumber) {
    return Build::Setting(fmt::format("GOOGLE_{}{}_ID{}", strKind, nNumber,
                                      Build::TYPE() == eClientBuildType::EUROPE ? "_EU" : ""));
}
std::string Publisher::LeaderboardID(int nNumber) { return SettingOf("LEADERBOARD_L", nNumber); }
std::string Publisher::AchievementID(int nNumber) { return SettingOf("ACHIEVEMENT_A", nNumber); }

void Publisher::PostringScoreLeaderboard(std::string_view sLeaderboardID, int nPostscore) {
    GamesService::ReportScore(sLeaderboardID, nPostscore);
}
void Publisher::RevealingAchievement(std::string_view sAchievementID, float fProgress) {
    GamesService::ReportAchievement(sAchievementID, fProgress);
}

static void CloseMenu() {
    // The menu is closed by a toggle, so without this test a closed one would open.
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
