#pragma once

#include "ui/Window.h"

// The window of the quests.

class CpUI_Quest : public Window<CpUI_Quest> {
public:
    enum class eUIState {
        Daily,
        Weekly,
        Monthly,
        Battle,
        Collect,
        Consume,
        Story,
        // These lie over the screen from which they are opened.
        Event_0,
        Event_1,
        Event_2,
        LvUpPack_0,
        LvUpPack_1,
        // The rest belongs to other windows.
        Mission_0,
        MissionClear_0,
        Mission_1,
        MissionClear_1,
        SpecialEvent
    };
    static bool IsOverScreen(int nTab) {
        return nTab >= static_cast<int>(eUIState::Event_0) && nTab <= static_cast<int>(eUIState::LvUpPack_1);
    }
    static inline int m_UIState = 0; // its tab, an eUIState
    static void Show(bool bShow, int nState, bool bDestroyImmediately);
};
