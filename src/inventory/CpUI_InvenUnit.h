#pragma once

#include "ui/Window.h"

// The window with the player's heroes and pets.

class CpUI_InvenUnit : public Window<CpUI_InvenUnit> {
public:
    void UpdateUI();
};
