#pragma once

#include "ui/Window.h"

// The ranking of the arena.

class CpUI_BattleArena_Rank : public Window<CpUI_BattleArena_Rank> {
public:
    enum class eUIState { Rank, SeasonRank };
    static void Show(bool bShow, eUIState uiState);
};
