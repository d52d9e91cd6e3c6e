#pragma once

#include "ui/Window.h"

// The arena's window, with the player's opponents.

class CpUI_BattleArena : public Window<CpUI_BattleArena> {
public:
    static void UpdateUI(); // nothing happens while it is closed
};
