#pragma once

#include "ui/Window.h"

// The window in which heroes and pets reach the next grade.

class CpUI_UnitEvolution : public Window<CpUI_UnitEvolution> {
public:
    // The tab, and how far the player has come on it
    enum class eState {
        Evolution_BaseUnit,
        Evolution_Material,
        Evolution_Result,
        Evolution_Default,
        Awaken_BaseUnit,
        Awaken_Material,
        Awaken_Result,
        Awaken_Default,
        Change_BaseUnit,
        Change_Material,
        Change_Result,
        Change_Default,
        CNT
    };
    static inline eState UIState = eState::CNT;
};
