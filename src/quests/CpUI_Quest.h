#pragma once

#include "ui/Window.h"

// The window of the quests.

class CpUI_Quest : public Window<CpUI_Quest> {
public:
    static inline int m_UIState = 0; // its tab
    static void Show(bool bShow, int nState, bool bDestroyImmediately);
};
