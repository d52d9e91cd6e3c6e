#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/CpUI_Reset_Item_Option.h"
#include "crafting/ItemDismantle.h"
#include "crafting/ItemMake.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "pending/NotBuiltYet.h"

PENDING void CardMix::RecvCardMix(const CARD_MIX_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CardMix::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING bool CardMix::IsShow() { return false; }
PENDING bool CardMix::IsInSelectedCards(std::int64_t) { return false; }
PENDING void CardMix::ProcSelectCardInInvenCardPopUp(const Shared<CCard>&) { NotBuiltYet(); }
PENDING void CardMix::ClickCardSlot(int) { NotBuiltYet(); }
PENDING void CardMix::SendCardMix() { NotBuiltYet(); }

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

PENDING void ItemUpgrade::RecvItemUpgrade(const ITEM_UPGRADE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void ItemUpgrade::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING bool ItemUpgrade::IsShow() { return false; }
PENDING void ItemUpgrade::Begin(const Shared<CItem>&) { NotBuiltYet(); }
PENDING void ItemUpgrade::UpdateUI() { NotBuiltYet(); }
PENDING void ItemUpgrade::UpgradeCancel() {}
PENDING bool ItemUpgrade::IsInSelectedItems(std::int64_t) { return false; }
PENDING void ItemUpgrade::ProcSelectItemInInvenItemPopUp(const Shared<CItem>&) { NotBuiltYet(); }
PENDING Shared<CItem> ItemUpgrade::Target() { return nullptr; }
PENDING void ItemUpgrade::ClickItemSlot(int) { NotBuiltYet(); }
PENDING void ItemUpgrade::SendUpgradeItem() { NotBuiltYet(); }

PENDING void CpUI_Reset_Item_Option::show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void SoulStoneMix::RecvSoulStoneMix(const SOUL_STONE_MIX_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void SoulStoneMix::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING bool SoulStoneMix::IsShow() { return false; }
PENDING bool SoulStoneMix::IsInSelectedSoulStones(std::int64_t) { return false; }
PENDING void SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(const Shared<CItem>&) { NotBuiltYet(); }
PENDING void SoulStoneMix::ClickSoulStoneSlot(int) { NotBuiltYet(); }
PENDING void SoulStoneMix::SendSoulStoneMix() { NotBuiltYet(); }
