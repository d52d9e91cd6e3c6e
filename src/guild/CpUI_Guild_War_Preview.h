#pragma once

#include "ui/Window.h"

// Both sides of a guild war.

class CpUI_Guild_War_Preview : public Window<CpUI_Guild_War_Preview> {
public:
    static void Show(bool bShow);
};
