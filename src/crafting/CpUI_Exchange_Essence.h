#pragma once

#include "ui/Window.h"

// Essences are exchanged for others.

class CpUI_Exchange_Essence : public Window<CpUI_Exchange_Essence> {
public:
    static void Show(bool bShow, int nValue, int nEssence);
};
