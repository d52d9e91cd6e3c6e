#pragma once

#include "ui/Window.h"

// Both sides of a fight in the arena.

class CpUI_BattleArena_Preview : public Window<CpUI_BattleArena_Preview> {
public:
    static void Show(bool bShow, int nValue);
};
