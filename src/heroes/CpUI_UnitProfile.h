#pragma once

#include "ui/Window.h"

// The window of a hero's profile, beside the hero's panel.

class CpUI_UnitProfile : public Window<CpUI_UnitProfile> {
public:
    // As it is for a hero of the player's, with its lists at rest.
    static void UpdateUI_State_Reset();
};
