#pragma once

#include "ui/Window.h"

// The soul stones that the player owns, to look at.

class CpUI_Inven_SoulStone_Popup : public Window<CpUI_Inven_SoulStone_Popup> {
public:
    static void Show(bool bShow);
};
