#pragma once

#include "ui/Window.h"

// The player's fights in the arena.

class CpUI_BattleArena_Record : public Window<CpUI_BattleArena_Record> {
public:
    static void Show(bool bShow);
};
