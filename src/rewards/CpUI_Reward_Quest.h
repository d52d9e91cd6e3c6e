#pragma once

#include "ui/Window.h"

// The window with the rewards of a quest.

class CpUI_Reward_Quest : public Window<CpUI_Reward_Quest> {
public:
    static bool IsPlay();
};
