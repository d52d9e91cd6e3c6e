/*
 * Takes the calls that open tooltips, equip cards and receive the server's answers about them, and
 * logs each through NotBuiltYet. The messages aren't read, so a successful answer and a refusal
 * are treated alike and the player's items stay as they were.
 */
#include "pending/NotBuiltYet.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipInfo.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"

// Hiding returns at once, and the row isn't read, so it may be empty.
PENDING void TooltipExplore::Show(bool bShow, Row<CItemData>) {
    if (bShow) NotBuiltYet();
}
PENDING void TooltipExplore::MoveToStage(eQuestNaviType) { NotBuiltYet(); }

// Reports whatever the first argument is, so hiding this one is logged too, unlike the two
// tooltips that test bShow.
PENDING void TooltipInfo::Show(bool, int, const Ref<Object>&) { NotBuiltYet(); }

PENDING void TooltipItem::RecvEquipItemCard(const EQUIP_CARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::RecvUnequipItemCard(const UNEQUIP_CARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::RecvAddItemCardSlot(const ADD_ITEM_CARDSLOT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::ProcClickCardSlot(const Ref<Component>&, int) { NotBuiltYet(); }
PENDING void TooltipItem::SendEquipCardToItem(const Ref<Component>&) { NotBuiltYet(); }
PENDING void TooltipItem::SendTu_EquipCardToItem(const Ref<Component>&) { NotBuiltYet(); }
PENDING void TooltipItem::SendUnequipItemCard(const Ref<Component>&, int) { NotBuiltYet(); }

PENDING void TooltipSoulScroll::Show(bool bShow, eState) {
    if (bShow) NotBuiltYet();
}
// False even straight after Show(true), since Show keeps no state.
PENDING bool TooltipSoulScroll::IsShow() { return false; }
// Also defined in TooltipSoulScroll.cpp with this body, so a change concerns both.
PENDING void TooltipSoulScroll::SoulScrollUnlockRefresh() { NotBuiltYet(); }
