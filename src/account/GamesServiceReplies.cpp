#include "account/Publisher.h"

// The server counts what the player has done; the phone's games service shows it.

namespace Publisher {

namespace {

// When an achievement is reported: once the count is reached, only at this very count, or always, with no
// progress before it is reached.
enum class When { Reached, Exactly, Always };

struct Achievement {
    eGooglePlayType type;
    int count;
    When when;
    int number;
};

using enum eGooglePlayType;
constexpr Achievement achievements[] = {
    {eGPT_Leaderboard_Arena, 5, When::Reached, 7},    {eGPT_Leaderboard_Arena, 50, When::Reached, 8},
    {eGPT_Leaderboard_Arena, 100, When::Reached, 9},  {eGPT_Achievement_Stage, 1, When::Exactly, 1},
    {eGPT_Achievement_Stage, 2, When::Exactly, 10},   {eGPT_Achievement_Stage, 3, When::Exactly, 11},
    {eGPT_Achievement_Stage, 4, When::Exactly, 12},   {eGPT_Achievement_Stage, 5, When::Exactly, 13},
    {eGPT_Achievement_Stage, 6, When::Exactly, 14},   {eGPT_Achievement_Stage, 7, When::Exactly, 15},
    {eGPT_Achievement_Weapon, 105, When::Always, 2},  {eGPT_Achievement_Amor, 105, When::Always, 3},
    {eGPT_Achievement_Card, 100, When::Always, 4},    {eGPT_Achievement_Unit, 100, When::Always, 5},
    {eGPT_Achievement_BossKill, 36, When::Always, 6}, {eGPT_Achievement_Level, 10, When::Reached, 16},
    {eGPT_Achievement_Level, 20, When::Reached, 17},  {eGPT_Achievement_Level, 35, When::Reached, 18},
    {eGPT_Achievement_Level, 50, When::Reached, 19},
};

void ReportAchievements(eGooglePlayType type, int count) {
    for (const Achievement& achievement : achievements) {
        if (achievement.type != type) continue;
        bool isReached = count >= achievement.count;
        if (achievement.when == When::Reached && !isReached) continue;
        if (achievement.when == When::Exactly && count != achievement.count) continue;
        RevealingAchievement(AchievementID(achievement.number), isReached ? 100 : 0);
    }
}

}

void RecvGoogleData(const GOOGLEPLAY_DATA_RES_S_TO_C& recv) {
    // The server marks the first one that has changed; all after it go with it.
    auto first = std::ranges::find_if(recv.aGoogleData, [](auto& entry) { return entry.bySendState == 1; });
    for (const GOOGLEPLAY_DATA& entry : std::ranges::subrange(first, recv.aGoogleData.end())) {
        eGooglePlayType type(entry.byType);
        if (type <= eGPT_Leaderboard_Arena)
            PostringScoreLeaderboard(LeaderboardID(entry.byType + 1), entry.nTotalCount);
        ReportAchievements(type, entry.nTotalCount);
    }
}

void RecvGoogleQuestData(const GOOGLEPLAY_QUEST_DATA_RES_S_TO_C&) { m_bQuestLock = false; }

}
