#pragma once

#include "ui/Window.h"

// What a quick battle has brought.

class CpUI_Reward_QuickBattle : public Window<CpUI_Reward_QuickBattle> {
public:
    static void Init();
};
