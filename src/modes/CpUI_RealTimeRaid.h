#pragma once

#include "ui/Window.h"

// The window in which the player chooses a real-time raid.

class CpUI_RealTimeRaid : public Window<CpUI_RealTimeRaid> {
public:
    static void Show(bool bShow, bool bDestroyImmediately);
};
