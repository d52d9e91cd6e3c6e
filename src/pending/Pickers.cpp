/*
 * Keeps the card, unit and sorting pickers callable. Clicks, sales and most sort changes are
 * logged, and leave order and selection alone. Questions still get an answer: each sort is named
 * None, and whether the unit inventory is shown is asked of its screen class.
 */
#include "inventory/CardEquip.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_Inven_SoulStone_Popup.h"
#include "inventory/CpUI_TooltipItemSelect.h"
#include "inventory/InvenUnit.h"
#include "inventory/SortMenu.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void CardEquip::Init() { NotBuiltYet(); }
PENDING void CardEquip::ClickCardSlot(int) { NotBuiltYet(); }
PENDING void CardEquip::ProcUnlockCardSlot(int) { NotBuiltYet(); }

PENDING void CpUI_InvenUnit::UpdateUI() { NotBuiltYet(); }
PENDING void CpUI_InvenUnit::Update_Sort(eSortUnit) {}
PENDING void InvenUnit::Show(bool bShow, CpUI_InvenUnit::eState, bool) {
    if (bShow) NotBuiltYet();
}
// Passes the question on in place of giving a fixed answer, so it follows the screen class.
PENDING bool InvenUnit::IsShow() { return CpUI_InvenUnit::IsShow(); }
PENDING void InvenUnit::ProcClickUnitSlot(int) { NotBuiltYet(); }
PENDING void InvenUnit::SendSellUnit() { NotBuiltYet(); }

// Logs on hiding as well as on showing, since the bool isn't looked at.
PENDING void InvenSort::Show(bool, eInven) { NotBuiltYet(); }
// The view points to a string literal, so it stays valid for as long as the program runs. Each
// overload is a symbol of its own and can be built alone.
PENDING std::string_view InvenSort::GetString(eSortUnit) { return "None"; }
PENDING std::string_view InvenSort::GetString(eSortItem) { return "None"; }
PENDING std::string_view InvenSort::GetString(eSortCard) { return "None"; }
PENDING void InvenSort::ClickSortBtn(int) { NotBuiltYet(); }
PENDING void InvenSort::ToggleSortHighLow(eInven) { NotBuiltYet(); }

PENDING void Cmd_ClickUnitSlot(int) { NotBuiltYet(); }
PENDING void Cmd_SellUnit() { NotBuiltYet(); }
PENDING void Cmd_ToggleInvenSort(int) { NotBuiltYet(); }
PENDING void Cmd_ClickSortMenu(int) { NotBuiltYet(); }
PENDING void Cmd_ToggleSortHighLow(int) { NotBuiltYet(); }
PENDING void Cmd_ToggleSortHighLowInven(int) { NotBuiltYet(); }
PENDING void Cmd_IC_ClickCardSlot(int) { NotBuiltYet(); }
PENDING void Cmd_IC_EquipCard() { NotBuiltYet(); }
PENDING void Cmd_CE_ClickCardSlot(int) { NotBuiltYet(); }
PENDING void Cmd_CE_UnlockCardSlot(int) { NotBuiltYet(); }
