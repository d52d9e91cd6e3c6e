#pragma once

#include "ui/Window.h"

// The window in which heroes and pets are fed.

class CpUI_UnitUpgrade : public Window<CpUI_UnitUpgrade> {
public:
    static bool IsResult();
    static void ShowResult(bool bShow);

    // After the lists to choose from were put in another order
    void UpdateUI();
};
