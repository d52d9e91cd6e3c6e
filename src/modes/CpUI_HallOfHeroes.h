#pragma once

#include "ui/Window.h"

// The window of the hall of heroes.

class CpUI_HallOfHeroes : public Window<CpUI_HallOfHeroes> {
public:
    enum class eUIState { Default, Info, Summon };
    static inline eUIState m_UIState = eUIState::Default;
    static Ref<CpUI_HallOfHeroes> Show(bool bShow, eUIState nState);
};
