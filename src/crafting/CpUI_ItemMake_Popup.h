#pragma once

#include "net/protocol/Item.h"
#include "ui/Window.h"

// Makes an item from a design that the player owns.

class CpUI_ItemMake_Popup : public Window<CpUI_ItemMake_Popup> {
public:
    static void RecvItemMake(const ITEM_MAKE_RES_S_TO_C& recv);
};
