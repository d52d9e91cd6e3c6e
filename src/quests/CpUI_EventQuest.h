#pragma once

#include "ui/Window.h"

// The window of the special events: the hot times, and a quest for each event.

class CpUI_EventQuest : public Window<CpUI_EventQuest> {
public:
    static void Show(bool bShow);
    static void ClickEventSlot(int nIndx); // 0 for the hot times, then the events
    static void UpdateUI();                // nothing happens while it isn't open
};
