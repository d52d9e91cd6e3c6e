#pragma once

#include "ui/Window.h"

// The window with the rankings and rewards of raids and the kingdom war.

class CpUI_BattleInfo : public Window<CpUI_BattleInfo> {
public:
    // Its page
    enum class eUIState {
        Raid_Rank_Friend,
        Raid_Rank_Total,
        Raid_Reward,
        Guild_Raid_Member,
        KingdomWar_Rank_Total,
        KingdomWar_Reward,
        KingdomWar_Help,
        EndlessDungeon_Rank_Friend,
        EndlessDungeon_Rank_Total,
        EndlessDungeon_Reward,
        EndlessDungeon_StageInfo,
        Real_Raid_Rank_Friend,
        Real_Raid_Rank_Total,
        Real_Raid_Reward,
        CNT
    };
    static inline eUIState m_UIState = eUIState::CNT;

    // Nothing happens while it is closed.
    static void ApplyTimeAndTimeText();
};
