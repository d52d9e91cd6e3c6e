#pragma once

#include "ui/Window.h"

// The window in which an item gets other options.

class CpUI_Reset_Item_Option : public Window<CpUI_Reset_Item_Option> {
public:
    static void show(bool bShow);
};
