#pragma once

#include "ui/Window.h"

// A player of the arena.

class CpUI_BattleArena_UserInfo : public Window<CpUI_BattleArena_UserInfo> {
public:
    enum class eInfoType { RANK, ENEMY, PLAYER };
    static void Show(bool bShow, eInfoType eType, int nValue);
};
