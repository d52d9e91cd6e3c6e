#pragma once

#include "inventory/Kinds.h"
#include "inventory/Places.h"
#include "platform/ui/Panel.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// The window of the inventory: a tab for each kind, what the player has of it, and below what can be done.
// It shows InvenItem's state.

class CpUI_InvenItem : public Window<CpUI_InvenItem> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Inven_Item"};
    static void Show(bool bShow);

    void UpdateUI();
    // After the player has picked something or has put it back.
    void UpdateUI_Select();
    // The place that a touched slot shows.
    int PlaceOf(int nUIIdx) const;

    void OnCreated() override;
    // Whoever opens and closes the panels beside the list: it marks what they show, and no hero stays there
    // alone.
    void OnUpdate() override;

    Array<Ref<Sprite>, 6> m_aTabBg, m_aAlram; // by eShowType
    Ref<Panel> m_upPanelItem, m_upPanelCard;
    Ref<CpUIList> m_CpUIList_Item, m_CpUIList_Card;
    Ref<Object> m_goEssence; // essences and medals, each in its own place
    Array<Ref<CpUI_ItemSlot>, 10> m_aEssence;
    Ref<Label> m_lbSlotCnt;
    Array<Ref<Sprite>, 4> m_aSortBg; // by grade, date and count, and all orders

    Ref<Object> m_goTab, m_Menu_Default, m_Menu_Exchange, m_Menu_Sort, m_Menu_SlotCnt, m_goAddSlot,
        m_Menu_Sell, m_Menu_Dismantle, m_goBtnSelect10_Sell;
    Array<Ref<Sprite>, 5> m_aBtn; // sell, dismantle, mix, exchange, back from there
    Array<Ref<Label>, 3> m_aHint; // what to do while selling, taking apart and exchanging
    Ref<Label> m_Menu_Sell_Count, m_Menu_Sell_CostText, m_Menu_Dismantle_Count;
    Ref<CpCmd> m_cpDismantleCancle;
    FIELDS(m_aTabBg, m_aAlram, m_upPanelItem, m_upPanelCard, m_CpUIList_Item, m_CpUIList_Card, m_goEssence,
           m_aEssence, m_lbSlotCnt, m_aSortBg, m_goTab, m_Menu_Default, m_Menu_Exchange, m_Menu_Sort,
           m_Menu_SlotCnt, m_goAddSlot, m_Menu_Sell, m_Menu_Dismantle, m_goBtnSelect10_Sell, m_aBtn, m_aHint,
           m_Menu_Sell_Count, m_Menu_Sell_CostText, m_Menu_Dismantle_Count, m_cpDismantleCancle)

private:
    void UpdateUI_Menus();
    void UpdateUI_Sort();
    void UpdateUI_List();
    void FillAll();
    void FillItem(const Ref<CpUI_ItemSlot>& slot, int nPlace);
    void FillCard(const Ref<CpUI_CardSlot>& slot, int nPlace);

    Array<Ref<CpUI_ItemSlot>, 48> m_aItem;
    Array<Ref<CpUI_CardSlot>, 40> m_aCard;
    eShowType m_eShown = eShowType::CNT; // the tab whose list it was filled with last
    std::int64_t m_nMarked = 0;          // what the panel showed in the last frame
};
