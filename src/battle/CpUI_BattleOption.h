#pragma once

#include "ui/Window.h"

// The options during a battle.

class CpUI_BattleOption : public Window<CpUI_BattleOption> {
public:
    static void Show(bool bShow, bool bTimeScale);
};
