#pragma once

#include "net/protocol/Item.h"
#include "player/model/CUnitInfo.h"
#include "ui/Window.h"

// Makes an item or a hero from a design that the player owns: what it takes, what of it he has, and where to
// get the rest. It opens beside the tooltip of the design, and in the collection book, where it only shows.

class CpUI_ItemMake_Popup : public Window<CpUI_ItemMake_Popup> {
public:
    // In the collection book it shows what makes Book::m_SelectedItemData.
    static void Show(bool bShow);
    // Back to a level of the tree of materials, the item itself for 0.
    static void SelectTreeList(int nLevel);
    // One step back, and from the item itself out of the window.
    static void RevertItemList();

    // Heroes that are used up are chosen in the hero picker. It offers those for whom this is true.
    static bool IsMaterial(const CUnitInfo& unit);
    static void OpenInvenUnitPopUp(int nUIState, int nSlot);
    static void ProcClickInvenUnitPopUpSlot(int nUIIdx);
    static void CloseInvenUnitPopUp();

    static void SendItemMake();
    // Also answers the essences that are made or exchanged elsewhere.
    static void RecvItemMake(const ITEM_MAKE_RES_S_TO_C& recv);
};
