/*
 * Opens the raid windows, among them a waiting room filled by hand instead of by other players.
 */
#include "modes/RaidWating.h"
#include "modes/RealTimeRaid.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

// The waiting room, while one more is looked for.
static void Gather() {
    // A stage chosen earlier is kept.
    if (!RealTimeRaid::m_SeletedStage) RealTimeRaid::m_SeletedStage = StageTbl::m_aRealTimeRaid[2];
    constexpr std::string_view names[] = {"Brannock", "", "Ysolde", "Tam"};
    // Five places but four names, so the last one keeps its default data.
    RealTimeRaid::m_aMember.assign(5, CRaidMember(RAID_MEMBER_DATA()));
    for (int i = 0; i < std::ssize(names); ++i) {
        // The empty name marks the player's own place, the second. The heroes are the player's
        // first four.
        RealTimeRaid::m_aMember[i].m_Data.szName = names[i].empty() ? User::GameID : std::string(names[i]);
        RealTimeRaid::m_aMember[i].m_Unit = User::m_aUnit[i];
    }
    UIMgr::Show(eUI::RealRaidWating);
}

static const Windows raids{
    {"raid-choice", [] { UIMgr::Show(eUI::SelectRaid); }},
    {"raid-levels", [] { UIMgr::Show(eUI::RealTimeRaid); }},
    {"raid-waiting", Gather, 1},
    {"raid-waiting-count",
     [] {
         Gather();
         RaidWating::StartCount();
     },
     2.5f},
};
