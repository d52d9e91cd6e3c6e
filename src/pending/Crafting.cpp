#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/CpUI_Reset_Item_Option.h"
#include "crafting/ItemDismantle.h"
#include "crafting/ItemMake.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_Exchange_Essence::Show(bool bShow, int, int) {
    if (bShow) NotBuiltYet();
}

PENDING void ItemDismantle::RecvItemDismantle(const ITEM_DISMANTLE_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void ItemMake::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void ItemMake::Init() { NotBuiltYet(); }

PENDING void CpUI_ItemMake_Popup::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_ItemMake_Popup::SelectTreeList(int) { NotBuiltYet(); }
PENDING void CpUI_ItemMake_Popup::RecvItemMake(const ITEM_MAKE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CpUI_ItemMake_Popup::RevertItemList() { NotBuiltYet(); }
PENDING bool CpUI_ItemMake_Popup::IsMaterial(const CUnitInfo&) { return false; }
PENDING void CpUI_ItemMake_Popup::OpenInvenUnitPopUp(int, int) { NotBuiltYet(); }
PENDING void CpUI_ItemMake_Popup::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
PENDING void CpUI_ItemMake_Popup::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void CpUI_ItemMake_Popup::SendItemMake() { NotBuiltYet(); }

PENDING void CpUI_Reset_Item_Option::show(bool bShow) {
    if (bShow) NotBuiltYet();
}
