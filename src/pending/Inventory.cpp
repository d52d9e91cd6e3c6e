#include "inventory/CardEquip.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenUnit.h"
#include "inventory/CpUI_Inven_SoulStone_Popup.h"
#include "inventory/CpUI_RecommendItem.h"
#include "inventory/InvenItem.h"
#include "inventory/InvenUnit.h"
#include "inventory/SellBox.h"
#include "inventory/SoulScroll.h"
#include "pending/NotBuiltYet.h"
#include "player/sort/InvenSort.h"
#include "ui/commands/Commands.h"

PENDING void SoulScroll::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_ItemResetOptionClose() { NotBuiltYet(); }
PENDING void Cmd_ItemResetOp(int) { NotBuiltYet(); }
PENDING void Cmd_ResetItemOp() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceClose() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceSelect(int) { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceCountChange(int) { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceChange() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceChangeCheck() { NotBuiltYet(); }
PENDING void Cmd_TI_UnEquipCard(Ref<Component>, int) { NotBuiltYet(); }
PENDING void Cmd_TI_UnlockCardSlot(Ref<Component>, int) { NotBuiltYet(); }
PENDING void Cmd_TI_ItemDismantle(Ref<Component>) { NotBuiltYet(); }
PENDING void Cmd_TI_ItemResetOption(Ref<Component>) { NotBuiltYet(); }
PENDING void Cmd_TI_CloseExploreInfo() { NotBuiltYet(); }
PENDING void Cmd_TI_EquipSoulStone(Ref<Component>) { NotBuiltYet(); }
PENDING void Cmd_TI_UnequipSoulStone() { NotBuiltYet(); }
PENDING void Cmd_TI_UnlockSoulStoneSlot(int) { NotBuiltYet(); }
PENDING void Cmd_TI_SendUnlockSSSlot() { NotBuiltYet(); }
PENDING void Cmd_TE_ToStageInfo(int) { NotBuiltYet(); }
PENDING void Cmd_SS_OpenSoulScroll() { NotBuiltYet(); }
PENDING void Cmd_SS_CloseSoulScroll() { NotBuiltYet(); }
PENDING void Cmd_SS_ChangeSoulScroll(int) { NotBuiltYet(); }
PENDING void Cmd_SS_SelectStageType(int) { NotBuiltYet(); }
PENDING void Cmd_SS_ToggleStageType() { NotBuiltYet(); }
