#pragma once

#include "ui/Window.h"

// Who fights whom, before each set in the arena and in a guild war. It closes by itself, and then the set
// begins.

class CpUI_BattleArenaUserInfo : public Window<CpUI_BattleArenaUserInfo> {
public:
    // Against the opponent of Stage::m_SetMatch.
    static void Show(bool bShow, bool bDestroyImmediately = false);
};
