#pragma once

#include "heroes/CpUI_UnitSlot.h"
#include "player/model/CFriend.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// Before a stage is explored: which friend comes along, and what it costs. No button opens it yet.

class CpUI_ExploreReady_Item : public Component {
public:
    void UpdateUI(const CFriend& who);
    void Select(bool bSelect);
    // When the friend comes back from exploring, in seconds counted like server times; 0 when he isn't away.
    void SetExploreTime(std::int64_t LastHCoinTime);
    void UpdateExploreTime();
    void ChangeExploreState(bool bActive);

    Ref<CpUI_UnitSlot> m_ExploreUnitSlot;
    Ref<Label> m_ExploreDesc, m_ExploreTimer; // while he is away
    Ref<Label> friendname, friendlv;
    Ref<Object> selected;
    FIELDS(m_ExploreUnitSlot, m_ExploreDesc, m_ExploreTimer, friendname, friendlv, selected)

    bool m_bActive = false; // he is away

private:
    std::int64_t LastUpdatedTime = 0;
};

class CpUI_ExploreReady : public Window<CpUI_ExploreReady> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Map_Explore_Ready"};
    static Ref<CpUI_ExploreReady> Show(bool bShow, bool bDestroyImmediately = false);

    void UpdateUI();
    // Nobody pays less than nothing.
    void UpdateCostSP(int cost);
    void UpdateCostMoney(int cost);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    List<Ref<CpUI_ExploreReady_Item>> m_aItem;
    Ref<Object> m_CurrentFriendRoot;
    Ref<Label> m_CostSp, m_CostMoney;
    FIELDS(m_CpUIList, m_aItem, m_CurrentFriendRoot, m_CostSp, m_CostMoney)
};
