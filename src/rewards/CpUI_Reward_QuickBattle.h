#pragma once

#include "net/protocol/Data.h"
#include "ui/Window.h"

// What a quick battle has brought.

struct CQBReward {
    Array<REWARD, 6> m_aReward;
    int m_nGold = 0;
};

class CpUI_Reward_QuickBattle : public Window<CpUI_Reward_QuickBattle> {
public:
    static void Init();
    // Opens it, or takes in another battle.
    static void Show(bool bShow);
    static void UpdateUI_StageMaxLvReward();

    static inline Array<CQBReward, 10> m_aQBReward; // a battle each
    static inline int m_nUserExp = 0;               // of all of them together, as these:
    static inline Array<int, 6> m_aUnitExp{};
    static inline Array<bool, 6> m_aLvUp{};
};
