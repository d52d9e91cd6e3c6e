#pragma once

#include "ui/Window.h"

// The window of a hero's profile, beside the hero's panel. It shows UnitProfile::m_UnitInfo.

class CpUI_UnitProfile : public Window<CpUI_UnitProfile> {
public:
    // Nothing happens while it is hidden.
    static void UpdateUI();
    static void UpdateUI_Panel(); // only the open tab
    // As it is for a hero of the player's, with its lists at rest.
    static void UpdateUI_State_Reset();
};
