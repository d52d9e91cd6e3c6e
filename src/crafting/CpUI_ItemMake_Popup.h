#pragma once

#include "net/protocol/Item.h"
#include "ui/Window.h"

// Makes an item from a design that the player owns.

class CpUI_ItemMake_Popup : public Window<CpUI_ItemMake_Popup> {
public:
    // In the collection book it shows what makes Book::m_SelectedItemData.
    static void Show(bool bShow);
    // Back to a level of the tree of materials, the item itself for 0.
    static void SelectTreeList(int nLevel);
    static void RecvItemMake(const ITEM_MAKE_RES_S_TO_C& recv);
};
