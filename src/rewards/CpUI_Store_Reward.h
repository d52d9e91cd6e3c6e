#pragma once

#include "data/tables/Rewards.h"
#include "ui/Window.h"

// Reveals what was drawn, made or mixed.

class CpUI_Store_Reward : public Window<CpUI_Store_Reward> {
public:
    // What is revealed is in Store.
    static void Show(bool bShow, eRewardType type);
};
