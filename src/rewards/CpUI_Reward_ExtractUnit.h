#pragma once

#include "ui/Window.h"

// What came out of dismissed heroes.

class CpUI_Reward_ExtractUnit : public Window<CpUI_Reward_ExtractUnit> {
public:
    static void Init();

    static void Show(bool bShow);
};
