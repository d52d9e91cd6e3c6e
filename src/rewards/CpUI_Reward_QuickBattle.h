#pragma once

#include "rewards/CpUI_QBExpResult_Item.h"
#include "rewards/CpUI_RewardSlot.h"
#include "rewards/CpUI_StageMaxReward.h"
#include "rewards/CpUI_UserExp.h"
#include "ui/CpCenterOnChild.h"
#include "ui/Window.h"

// What quick battles have brought, a row each, and what the party has learnt in all of them. The window stays
// open while the results of a run come in. Whoever begins a battle or a run calls InitRewardList.

struct QB_REWARD {
    Array<REWARD, 6> m_aReward;
    int m_nGold = 0;
};

class CpUI_QBRewardItem : public Component {
public:
    void UpdateUI(int nBattle, const QB_REWARD& reward);

    Ref<Label> m_ulTitle, m_ulCost, m_ulRewardGold;
    Array<Ref<CpUI_RewardSlot>, 6> m_aReward;
    FIELDS(m_ulTitle, m_ulCost, m_ulRewardGold, m_aReward)
};

// The party below the rows, and the buttons for further battles.
class CpUI_QBExpResult : public Component {
public:
    void UpdateUI();

    Ref<Label> m_uITitle, m_ulUserRewardExp;
    Ref<CpUI_UserExp> m_UserExp;
    Array<Ref<CpUI_QBExpResult_Item>, 6> m_aItem;
    Ref<Label> m_ulQuickBattleCnt; // tickets
    Ref<Label> m_ulQuickBattleBtnTitle, m_ulQuickBattle5BtnTitle;
    Ref<CpUI_StageMaxReward> m_StageMaxReward;
    FIELDS(m_uITitle, m_ulUserRewardExp, m_UserExp, m_aItem, m_ulQuickBattleCnt, m_ulQuickBattleBtnTitle,
           m_ulQuickBattle5BtnTitle, m_StageMaxReward)
};

class CpUI_Reward_QuickBattle : public Window<CpUI_Reward_QuickBattle> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Reward_QuickBattle", .vPos{0, 0, -120}, .bStays = true};

    static void Init() { InitRewardList(); }
    static void InitRewardList();
    // Opens it, or takes in another battle.
    static void Show(bool bShow);
    static void UpdateUI_StageMaxLvReward();

    static inline Array<QB_REWARD, 10> m_aQBReward; // a battle each
    static inline int m_nUserExp = 0;               // of all of them together, as the next
    static inline Array<int, 6> m_aUnitExp{};
    static inline Array<bool, 6> m_aLvUp{}; // in the last battle

    Ref<Object> m_goBox;
    Ref<Label> m_ulTitle;
    Ref<ScrollView> m_DragPanel;
    Ref<CpCenterOnChild> m_goItemRoot;
    Array<Ref<CpUI_QBRewardItem>, 10> m_aItem;
    Ref<CpUI_QBExpResult> m_ExpResult;
    FIELDS(m_goBox, m_ulTitle, m_DragPanel, m_goItemRoot, m_aItem, m_ExpResult)

private:
    void UpdateUI();
};
