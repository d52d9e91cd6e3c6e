#pragma once

#include "ui/Window.h"

// Lets the player choose a soul stone.

class CpUI_Inven_SoulStone_Popup : public Window<CpUI_Inven_SoulStone_Popup> {
public:
    static void Show(bool bShow);
};
