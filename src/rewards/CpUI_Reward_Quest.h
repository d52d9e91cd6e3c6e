#pragma once

#include "battle/RewardSys.h"
#include "ui/Window.h"

// The window with the rewards of a quest.

class CpUI_Reward_Quest : public Window<CpUI_Reward_Quest> {
public:
    // RewardSys opens and closes it.
    static void Begin(RewardSys::eType type);
    static void End();
    static bool IsPlay();
};
