#pragma once

#include "data/tables/DefeatGuideTbl.h"
#include "ui/Window.h"

// The window with the outcome of a battle.

class CpUI_Reward : public Window<CpUI_Reward> {
public:
    static bool IsPlay();

    static inline Array<eDefeat, 2> m_eDefeat{eDefeat::eNothing, eDefeat::eNothing}; // advice after a defeat
};
