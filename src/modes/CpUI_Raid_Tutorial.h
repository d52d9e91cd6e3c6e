/*
 * Declares a window that is opened and closed through one static call.
 */
#pragma once

#include "ui/Window.h"

// Explains the raid.

class CpUI_Raid_Tutorial : public Window<CpUI_Raid_Tutorial> {
public:
    static void Show(bool bShow, bool bDestroyImmediately);
};
