#pragma once

#include "ui/Window.h"

// The window in which heroes are fed.

class CpUI_UnitUpgrade : public Window<CpUI_UnitUpgrade> {
public:
    static bool IsResult();
    static void ShowResult(bool bShow);
};
