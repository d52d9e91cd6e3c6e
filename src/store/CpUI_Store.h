#pragma once

#include "platform/ui/Picture.h"
#include "store/Store.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window of the store: its keeper, the tabs, and what is on sale in the open one. Draws have tabs of
// their own, which are there instead of the others.

class CpUI_Store_Item;

class CpUI_Store : public Window<CpUI_Store> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Store",
                                     .strMissing = "CpUI_Store 없음 Prefabs/UI/pf_Store"};

    static inline eStore m_UIState = eStore::CNT; // its tab; none while it is closed

    static void Show(bool bShow, eStore state);
    void UpdateUI(eStore state);
    // What is there has changed, or the time has. Nothing happens while the store is closed.
    static void UpdateList();
    void UpdateUI_Mileage();

    // What this row of the list shows; none when it is empty.
    Row<CStoreData> GoodsAt(int nListIdx) const;

    Ref<CpUIList> m_CpUIList;
    Array<Ref<Sprite>, 9> m_aTab;
    Ref<Object> m_goGoods, m_goDraws; // the tabs of either kind
    Ref<Picture> m_utStoreGirl;
    Ref<Object> m_goMileage;
    Ref<CpUI_ItemSlot> m_mileageItem;
    Ref<Sprite> m_usMileageGage, m_usMileageIcon;
    Ref<Label> m_ulMileage; // his points
    FIELDS(m_CpUIList, m_aTab, m_goGoods, m_goDraws, m_utStoreGirl, m_goMileage, m_mileageItem,
           m_usMileageGage, m_usMileageIcon, m_ulMileage)

    void OnCreated() override;

private:
    void UpdateUI_Tab();

    Array<Ref<CpUI_Store_Item>, 8> m_aItem;
    List<Row<CStoreData>> m_aGoods;
};
