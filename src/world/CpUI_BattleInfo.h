#pragma once

#include "ui/Window.h"

// The window with the rankings and rewards of raids and the kingdom war.

class CpUI_BattleInfo : public Window<CpUI_BattleInfo> {
public:
    // Nothing happens while it is closed.
    static void ApplyTimeAndTimeText();
};
