#pragma once

#include "ui/Window.h"

// The lobby: the town from which the player goes everywhere.

class CpUI_Lobby : public Window<CpUI_Lobby> {
public:
    static void Show(bool bShow, bool bDestroyImmediately);

    // The game modes that open one after the other.
    enum class eOpenIcon { EndlessDungeon = 0, BattleArena = 2 };
    static void UpdatePanel_Pos(eOpenIcon type);
    static void Open_EnableIcon(eOpenIcon type);

    static inline bool m_bAttendance = false; // the board of daily visits is due

    static void UpdateUI_Alram(); // the red dots
    static void UpdateUI_Goldtree();

    static inline Array<std::uint8_t, 5> m_byEvent{}; // hot times: normal, endless dungeon
    static void UpdateHottimeUI();
};
