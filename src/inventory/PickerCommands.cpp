/*
 * Passes presses in the item and card pickers on to whoever has to answer them. When a picker is
 * closed, the inventory and the hero's profile run their own closing, and on other screens the
 * picker just closes itself.
 */
#include "crafting/ItemUpgrade.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/InvenItem.h"
#include "ui/commands/Commands.h"

// The buttons of the pickers. A screen that shares its place with a picker decides what else closes with it.

void Cmd_IIP_OpenInvenItemPopUp(int nTab) {
    using Picker = CpUI_InvenItemPopUp;
    // Opens the picker again in the state it already has, with only the tab chosen anew.
    Picker::Show(Picker::m_eUIState, Picker::eTab(nTab), eTTSide::Right);
}
void Cmd_IIP_CloseInvenItemPopUp() {
    switch (UIMgr::CurUIState()) {
    case eUI::Inven_Item: return InvenItem::ProcCloseInvenItemPopUp();
    case eUI::UnitProfile: return UnitProfile::ProcCloseInvenItemPopUp();
    default: CpUI_InvenItemPopUp::Close();
    }
}
void Cmd_IIP_ClickItemSlot(int nIdx) {
    // While one of these two windows is open the touch goes to the picker itself, even on the
    // profile screen, which otherwise handles it.
    bool bIsFed = ItemUpgrade::IsShow() || MedalUpgrade::IsShow();
    if (UIMgr::CurUIState() == eUI::UnitProfile && !bIsFed)
        UnitProfile::ClickInvenPopUpItemSlot(nIdx);
    else
        CpUI_InvenItemPopUp::ProcClickItemSlot(nIdx);
}

void Cmd_ICP_OpenInvenCardPopUp() {
    CpUI_InvenCardPopUp::Show(eTTSide::Right, CpUI_InvenCardPopUp::eUIState::Default);
}
void Cmd_ICP_CloseInvenCardPopUp() {
    switch (UIMgr::CurUIState()) {
    case eUI::Inven_Item: return InvenItem::ProcCloseInvenCardPopUp();
    case eUI::UnitProfile: return UnitProfile::ProcCloseInvenCardPopUp();
    default: CpUI_InvenCardPopUp::Close();
    }
}
void Cmd_ICP_ClickCardSlot(int nIdx) { CpUI_InvenCardPopUp::ProcClickCardSlot(nIdx); }
