#pragma once

#include "ui/Window.h"

// The window with the player's missions.

class CpUI_Mission : public Window<CpUI_Mission> {
public:
    enum class eTabType { Knight, Guild, CNT };
    // What is shown; it stays while the window is closed.
    static inline eTabType m_tabState = eTabType::Knight;
    static inline int m_nPageNum = 0;
    static inline int m_nProcNum = 0; // the chosen mission

    // With -1 the window follows the player's missions, but stays on its line.
    static void Show(bool bShow, int nState);
    // Goes to where the player is, and with bTab to the line that has something to give.
    static void UpdateStateInfo(bool bTab);
};
