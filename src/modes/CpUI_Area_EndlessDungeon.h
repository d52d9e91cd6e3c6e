#pragma once

#include "ui/Window.h"

// The window of the endless dungeon.

class CpUI_Area_EndlessDungeon : public Window<CpUI_Area_EndlessDungeon> {
public:
    // Nothing happens while it is closed.
    static void ApplyTimeAndTimeText();
    static void UpdateUI();
};
