#pragma once

#include "ui/Window.h"

// The window with the player's missions.

class CpUI_Mission : public Window<CpUI_Mission> {
public:
    enum class eTabType { Knight, Guild };
    static inline eTabType m_tabState = eTabType::Knight;
};
