#pragma once

#include "ui/Window.h"

// Asks how many are to be drawn.

class CpUI_Store_Gacha : public Window<CpUI_Store_Gacha> {
public:
    static void Show(bool bShow, int nState);
};
