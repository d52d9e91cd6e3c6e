#pragma once

#include "ui/Window.h"

// In the endless dungeon: the parties that are left, and which one goes on.

class CpUI_BattleEndless : public Window<CpUI_BattleEndless> {
public:
    static void Show(bool bShow);
};
