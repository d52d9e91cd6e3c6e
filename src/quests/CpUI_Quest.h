#pragma once

#include "quests/CpUI_Quest_Item.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the quests. Its tabs show those of a day, a week and a month, and the player's long ones;
// over any other screen it shows those of an event, or of a level-up pack with the pack itself.

class CpUI_Quest : public Window<CpUI_Quest> {
public:
    enum eUIState {
        Daily,
        Weekly,
        Monthly,
        Battle,
        Collect,
        Consume,
        Story,
        Event_0,
        Event_1,
        Event_2,
        LvUpPack_0,
        LvUpPack_1,
        Mission_0,
        MissionClear_0,
        Mission_1,
        MissionClear_1,
        SpecialEvent,
        CNT
    };
    // Whose quests are shown; also while the window is hidden. Another window that shows quests sets it, and
    // claims and ways follow it.
    static inline int m_UIState = CNT;
    static bool IsOverScreen(int nState) { return nState >= Event_0 && nState <= LvUpPack_1; }

    static void Show(bool bShow, int nState, bool bDestroyImmediately = false);
    // None for a row without one.
    static Shared<CQuest> GetQuest(int nUIIdx);
};
