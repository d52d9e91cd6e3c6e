#pragma once

#include "ui/Window.h"

// The window with the player's items, cards, essences, pieces, medals and soul stones.

class CpUI_InvenItem : public Window<CpUI_InvenItem> {
public:
    void UpdateUI();
};
