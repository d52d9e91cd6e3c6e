#pragma once

#include "ui/Window.h"

// Advice after a defeat.

class CpUI_Tutorial_Lose : public Window<CpUI_Tutorial_Lose> {
public:
    static void Show(bool bShow, int type);
};
