#pragma once

#include "data/tables/StoreTbl.h"
#include "rewards/CpUI_RewardSlot.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the changing store: a tab of goods, and how long they stay.

// One of the goods, with what it costs the player.
class CpUI_RefreshStore_Slot : public Component {
public:
    void Update_Slot(const CStoreData& article, bool bBought);

    Ref<CpUI_RewardSlot> m_Goods;
    Ref<Label> m_ulName, m_ulMoney;
    Ref<Sprite> m_usMoney;
    Ref<Object> m_goLock; // it has been bought
    FIELDS(m_Goods, m_ulName, m_ulMoney, m_usMoney, m_goLock)
};

class CpUI_RefreshStore : public Window<CpUI_RefreshStore> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_RefreshStore"};
    static void Show(bool bShow);

    void OnCreated() override;
    void OnUpdate() override;
    void UpdateUI();

    Ref<CpUIList> m_CpUIList;
    Array<Ref<CpUI_RefreshStore_Slot>, 20> m_aItem;
    Array<Ref<Sprite>, 5> m_usTab;   // by eRefreshStore
    Array<Ref<Object>, 5> m_usAlram; // there are new goods in it
    Ref<Label> m_ulRemainTime;       // until there are others
    Ref<Object> m_usVip;             // the player pays less
    FIELDS(m_CpUIList, m_usTab, m_usAlram, m_ulRemainTime, m_usVip)
};
