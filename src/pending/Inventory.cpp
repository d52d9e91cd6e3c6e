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

PENDING void InvenItem::RecvSellItemRes(const SELL_ITEM_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void InvenItem::RecvSellCardRes(const SELL_CARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void InvenItem::RecvDismantleItemRes(const DISMANTLE_ITEM_RES_S_TO_C&) { NotBuiltYet(); }
static InvenItem::eUISubState tab{};
PENDING InvenItem::eUISubState InvenItem::UISubState() { return tab; }
PENDING void InvenItem::Show(bool bShow, eUISubState nUIState, int, bool) {
    if (bShow) tab = nUIState;
}
PENDING void InvenItem::SendUseSpPotion(const Shared<CItem>&) { NotBuiltYet(); }
PENDING void InvenItem::SendUseApPotion(const Shared<CItem>&) { NotBuiltYet(); }

PENDING void CpUI_InvenItem::UpdateUI() { NotBuiltYet(); }

PENDING void CpUI_RecommendItem::Show(bool bShow, const Shared<CUnitInfo>&, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void SoulScroll::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_OpenInven_Item(int) { NotBuiltYet(); }
PENDING void Cmd_ClickItemSlot(int) { NotBuiltYet(); }
PENDING void Cmd_II_ClickCardSlot(int) { NotBuiltYet(); }
PENDING void Cmd_II_ShowSellMenu() { NotBuiltYet(); }
PENDING void Cmd_II_ChangeEsence() { NotBuiltYet(); }
PENDING void Cmd_II_SellItem() { NotBuiltYet(); }
PENDING void Cmd_II_CancleSellItem() { NotBuiltYet(); }
PENDING void Cmd_II_DismantleItem() { NotBuiltYet(); }
PENDING void Cmd_InvenItem_AddSlot() { NotBuiltYet(); }
PENDING void Cmd_II_ClickEssenceSlot(int) { NotBuiltYet(); }
PENDING void Cmd_ItemResetOptionClose() { NotBuiltYet(); }
PENDING void Cmd_ItemResetOp(int) { NotBuiltYet(); }
PENDING void Cmd_ResetItemOp() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceClose() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceSelect(int) { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceCountChange(int) { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceChange() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceChangeCheck() { NotBuiltYet(); }
PENDING void Cmd_II_SelectItem() { NotBuiltYet(); }
PENDING void Cmd_II_ClickPieceSlot(int) { NotBuiltYet(); }
PENDING void Cmd_II_ShowMakePieceMenu() { NotBuiltYet(); }
PENDING void Cmd_II_ClickMedalSlot(int) { NotBuiltYet(); }
PENDING void Cmd_II_ShowMixMenu() { NotBuiltYet(); }
PENDING void Cmd_TI_UnEquipCard(Ref<Component>, int) { NotBuiltYet(); }
PENDING void Cmd_TI_UnlockCardSlot(Ref<Component>, int) { NotBuiltYet(); }
PENDING void Cmd_TI_MakeItem() { NotBuiltYet(); }
PENDING void Cmd_TI_ItemDismantle(Ref<Component>) { NotBuiltYet(); }
PENDING void Cmd_TI_ItemResetOption(Ref<Component>) { NotBuiltYet(); }
PENDING void Cmd_TI_CloseExploreInfo() { NotBuiltYet(); }
PENDING void Cmd_TI_EquipSoulStone(Ref<Component>) { NotBuiltYet(); }
PENDING void Cmd_TI_UnequipSoulStone() { NotBuiltYet(); }
PENDING void Cmd_TI_UnlockSoulStoneSlot(int) { NotBuiltYet(); }
PENDING void Cmd_TI_SendUnlockSSSlot() { NotBuiltYet(); }
PENDING void Cmd_TE_ToStageInfo(int) { NotBuiltYet(); }
PENDING void Cmd_IU_CloseItemUpgrade() { NotBuiltYet(); }
PENDING void Cmd_IU_ClickItemSlot(int) { NotBuiltYet(); }
PENDING void Cmd_IU_SendUpgradeItem() { NotBuiltYet(); }
PENDING void Cmd_IU_InitUI() { NotBuiltYet(); }
PENDING void Cmd_IM_ClickMaterialItem(int, int) { NotBuiltYet(); }
PENDING void Cmd_ClickResultItem(int) { NotBuiltYet(); }
PENDING void Cmd_ClickSendItemMake(int) { NotBuiltYet(); }
PENDING void Cmd_ProcSendItemMake() { NotBuiltYet(); }
PENDING void Cmd_UpdateItemList(int) { NotBuiltYet(); }
PENDING void Cmd_ClickItemListTree(int) { NotBuiltYet(); }
PENDING void Cmd_RevertItemList() { NotBuiltYet(); }
PENDING void Cmd_IM_CheckUnit() { NotBuiltYet(); }
PENDING void Cmd_SS_OpenSoulScroll() { NotBuiltYet(); }
PENDING void Cmd_SS_CloseSoulScroll() { NotBuiltYet(); }
PENDING void Cmd_SS_ChangeSoulScroll(int) { NotBuiltYet(); }
PENDING void Cmd_SS_SelectStageType(int) { NotBuiltYet(); }
PENDING void Cmd_SS_ToggleStageType() { NotBuiltYet(); }
PENDING void Cmd_CM_OpenCardMix() { NotBuiltYet(); }
PENDING void Cmd_CM_CloseCardMix() { NotBuiltYet(); }
PENDING void Cmd_CM_ProcCardMix() { NotBuiltYet(); }
PENDING void Cmd_CM_ClickCardSlot(int) { NotBuiltYet(); }
PENDING void Cmd_SSM_OpenSoulStoneMix() { NotBuiltYet(); }
PENDING void Cmd_SSM_CloseSoulStoneMix() { NotBuiltYet(); }
PENDING void Cmd_SSM_ProcSoulStoneMix() { NotBuiltYet(); }
PENDING void Cmd_SSM_ClickSoulStoneSlot(int) { NotBuiltYet(); }
PENDING void Cmd_ClickSellBox(int) { NotBuiltYet(); }
PENDING bool InvenItem::IsShow() { return false; }
PENDING eInven InvenItem::GetLeftUIState() { return eInven::CNT; }
PENDING void InvenItem::ForgetLastSelect() { NotBuiltYet(); }
PENDING void InvenItem::SendSellItem(const Shared<CItem>&, const Ref<Component>&) { NotBuiltYet(); }
PENDING void InvenItem::SendSellCard(const Shared<CCard>&, const Ref<Component>&) { NotBuiltYet(); }
PENDING void InvenItem::ProcAddSlot(eAddSlot) { NotBuiltYet(); }
PENDING void InvenItem::ProcCloseTooltipItem(const Ref<Component>&) { NotBuiltYet(); }
PENDING void InvenItem::ProcClickToolTipUnitEquipSlot(int) { NotBuiltYet(); }
PENDING void InvenItem::PostEvent_EquipUnequipItem(int) { NotBuiltYet(); }
PENDING void InvenItem::ProcCloseInvenItemPopUp() { NotBuiltYet(); }
PENDING void InvenItem::ProcCloseInvenCardPopUp() { NotBuiltYet(); }
PENDING void InvenItem::ProcShowItemUpgrade(const Ref<Component>&) { NotBuiltYet(); }
PENDING void InvenItem::ProcClickItemUpgradeItemSlot(int) { NotBuiltYet(); }
PENDING void InvenItem::ProcCloseItemUpgradePopUp() { NotBuiltYet(); }
PENDING void InvenItem::ProcCloseItemUpgradePopUp_Unit() { NotBuiltYet(); }
PENDING void InvenItem::ProcShowMixMenu() { NotBuiltYet(); }
PENDING void InvenItem::ProcShowCardMix() { NotBuiltYet(); }
PENDING void InvenItem::ProcClickCardMixCardSlot(int) { NotBuiltYet(); }
PENDING void InvenItem::ProcCloseCardMix() { NotBuiltYet(); }
PENDING void InvenItem::ProcShowSoulStoneMix() { NotBuiltYet(); }
PENDING void InvenItem::ProcClickSoulStoneMixSoulStoneSlot(int) { NotBuiltYet(); }
PENDING void CpUI_InvenItem::ReleaseSelect_Item() { NotBuiltYet(); }
PENDING void SellBox::Open(const Shared<CItem>&, TakeCount) { NotBuiltYet(); }
PENDING void SellBox::Close() { NotBuiltYet(); }
