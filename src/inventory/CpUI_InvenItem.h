#pragma once

#include "inventory/Places.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the inventory.

class CpUI_InvenItem : public Window<CpUI_InvenItem> {
public:
    void UpdateUI();
    // Hides every mark on items and soul stones.
    void ReleaseSelect_Item();

    Ref<CpUIList> m_CpUIList_Item;
};
