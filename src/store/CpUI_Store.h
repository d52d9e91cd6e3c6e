#pragma once

#include "store/Store.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window of the store: its keeper, the tabs, and the goods of the open one.

class CpUI_Store : public Window<CpUI_Store> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Store",
                                     .strMissing = "CpUI_Store 없음 Prefabs/UI/pf_Store"};

    static inline eStore m_UIState = eStore::CNT; // its tab; none while it is closed
    static inline int m_nCurrDataIdx = 0;         // of the goods that are to be a gift

    static void Show(bool bShow, eStore state);
    // Nothing happens while it is closed.
    static void UpdateList();
    void UpdateUI(eStore state);
    void UpdateUI_Mileage();

    // What this row of the list shows; none when it is empty.
    Row<CStoreData> GoodsAt(int nListIdx) const;

    Ref<CpUIList> m_CpUIList;
    FIELDS(m_CpUIList)
};
