#pragma once

#include "ui/Window.h"

// The window with the map of the world.

class CpUI_WorldMap : public Window<CpUI_WorldMap> {
public:
    enum class eUISubState { Area, StageInfo };

    static inline bool m_bStageToggle = false;   // the choice of a difficulty is open
    static inline bool m_bBlock = false;         // the chosen stage is still locked
    static inline int m_nQuickBattleRecvCnt = 0; // results of quick battles since their run has begun
    static inline int m_nQuickBattleWaitCnt = 0; // those that have been sent and aren't answered yet
    static void UpdateUI_ToggleLvMenu();
    // A stage's last reward was taken: its place in one of the map's two lists.
    static void UpdateUI_StageReward(int nListNumber, int nValue);

    Ref<Object> m_goStageInfo;
};
