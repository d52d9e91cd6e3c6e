#pragma once

#include "ui/Window.h"

// What the player finds on his way through a stage.

class CpUI_ExploreEvent_AddSpApExpLvUp : public Window<CpUI_ExploreEvent_AddSpApExpLvUp> {
public:
    enum class eType { Sp, Ap, ExpGold, ExpGoldLevelUp, LevelUp };
    static void Show(bool bShow, eType type, bool bDestroyImmediately = false);

    static inline int nTargetSp = 0, nTargetAp = 0, nTargetMoney = 0, nTargetExp = 0;
};
