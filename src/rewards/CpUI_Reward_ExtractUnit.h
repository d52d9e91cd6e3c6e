#pragma once

#include "player/model/CItem.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The box with what came out of dismissed heroes and dismantled items. Their replies fill it and show it:
//
//     CpUI_Reward_ExtractUnit::Fill(recv.aReward);
//     CpUI_Reward_ExtractUnit::Show(true);

class CpUI_Reward_ExtractUnit : public Window<CpUI_Reward_ExtractUnit> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Reward_ExtractUnit", .eRoot = eUIRoot::Normal, .vPos{0, 0, -60}, .bStays = true};

    static void Init();
    // An item that is given several times is one. There is room for ten.
    static void Fill(std::span<const REWARD> rewards);
    static void Show(bool bShow);
    static void UpdateUI();

    static inline Array<Own<CItem>, 10> m_aRewardItem;
    static inline int m_nRewardCnt = 0; // of these

    Ref<Object> m_goBox, m_goBtn;
    Ref<Label> m_ulTitle, m_ulBtn;
    Ref<Sprite> m_usBg_0, m_usBg_1;
    Array<Ref<CpUI_ItemSlot>, 10> m_aItem;
    FIELDS(m_goBox, m_goBtn, m_ulTitle, m_ulBtn, m_usBg_0, m_usBg_1, m_aItem)

private:
    void UpdateUI_RewardItem();
};
