#pragma once

#include "crafting/CpUI_Item_Option_Slot.h"
#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"
#include "player/sort/InvenSort.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Recommends the best equipment that the player has for the hero in the hero's panel, beside which it stands:
// what it is, what it changes, and a button that puts on all of it. What is best, the player chooses in a
// menu.

class CpUI_RecommendItem : public Window<CpUI_RecommendItem> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_RecommendItem", .vPos{0, 0, -60}, .bStays = true};

    // An open window takes over whoever is in the hero's panel now.
    static void Show(bool bShow);

    static inline eSortBestItem m_eSortType =
        eSortBestItem::Standard; // what is best; this device remembers it
    void SetSortType(eSortBestItem type);
    void ShowSortToggle(); // opens and closes the menu
    void SendEquipItem();

    void OnCreated() override;
    void OnUpdate() override;

    Array<Ref<CpUI_ItemSlot>, 4> m_aBaseEquip, m_aRecommendEquip; // by eEquipSlot
    Ref<Object> m_goSortToggleEx;
    Ref<Label> m_ulMenu;
    Ref<Object> m_goOption; // what it would change
    Ref<Label> m_ulDefault; // he wears the best already
    Ref<CpUIList> m_CpUIList_Item;
    FIELDS(m_aBaseEquip, m_aRecommendEquip, m_goSortToggleEx, m_ulMenu, m_goOption, m_ulDefault,
           m_CpUIList_Item)

private:
    void UpdateUI();
    void SetEquipOption();
    void UpdateUI_Option(int nListIdx, int nDataIdx);
    bool IsHeroThere() const;

    Array<Ref<CpUI_Item_Option_Slot>, 16> m_ItemOptionSlot;
    Own<CUnitInfo> m_Before, m_After; // the hero as he is, and with what is recommended
    struct Change {
        eContEff effect;
        float CONT_EFFECT::*part; // what it adds, or by what it multiplies
    };
    List<Change> m_ContEffList;
};
