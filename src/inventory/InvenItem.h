#pragma once

#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "platform/scene/Component.h"
#include "player/model/CItem.h"
#include "player/sort/InvenSort.h"

// The inventory: what the player owns beside heroes, in six tabs. He looks through it, sells, takes apart,
// and goes from here to making, mixing and strengthening. Which tab is open, and what for, is one state.

namespace InvenItem {

enum class eUISubState {
    Item,
    Card,
    Essence,
    Sell_Item,
    Sell_Card,
    Sell_Essence,
    Dismantle_Item,
    Exchange_Essence,
    Piece,
    Sell_Piece,
    Make_Piece,
    Medal,
    Sell_Medal,
    SoulStone,
    Sell_SoulStone,
    Dismantle_SoulStone,
    CNT
};
eUISubState UISubState();
void Show(bool bShow, eUISubState nUIState = eUISubState::Item);
bool IsShow();
// Whose order the open tab is in. CNT when it has none, and while the inventory is closed.
eInven GetLeftUIState();

// False keeps every thing in its place for one refresh, while a stack of it grows smaller.
inline bool m_bSort = true;

void SendUseSpPotion(const Shared<CItem>& item);
void SendUseApPotion(const Shared<CItem>& item);

// Sells what an item's panel shows. A stack asks how many, anything else whether at all: "yes" runs
// TI_SellItem_Direct with the panel again. Nothing is asked while a message box is open, for then the panel
// has asked already.
void SendSellItem(const Shared<CItem>& item, const Ref<Component>& panel);
void SendSellCard(const Shared<CCard>& card, const Ref<Component>& panel);

// Asks whether the player wants more places, and buys them when it is run again by the box's "yes".
enum class eAddSlot { Item, Unit, Pet, Card, SoulStone, CNT };
void ProcAddSlot(eAddSlot kind);
// In gems, with so many places before.
int GetSlotPrice(eAddSlot kind, int nPlaces);

// While the inventory is open, panels and pickers share the screen with it. What is pressed in them is told
// here, which decides what else opens and closes. The component is the item's panel.
bool HasCompanions();
void CloseCompanions();
// From enhancing and mixing the player comes back to the panels from which he went there. False when he does
// neither.
bool LeaveWorkshop();
void ProcCloseTooltipItem(const Ref<Component>& component);
inline std::int64_t m_tTempEquipItemSerial = 0; // what a hero wears in the place that was touched last
void ProcClickToolTipUnitEquipSlot(int nIdx);
void PostEvent_EquipUnequipItem(int nEquipSlot); // 255 for several
void ProcCloseInvenItemPopUp();
void ProcCloseInvenCardPopUp();
void ProcShowItemUpgrade(const Ref<Component>& component);
void ProcClickItemUpgradeItemSlot(int nIdx);
void ProcShowCardMix();
void ProcClickCardMixCardSlot(int nIdx);
void ProcShowSoulStoneMix();
void ProcClickSoulStoneMixSoulStoneSlot(int nIdx);

// The server's replies
void RecvSellItemRes(const SELL_ITEM_RES_S_TO_C& recv);
void RecvSellCardRes(const SELL_CARD_RES_S_TO_C& recv);
void RecvDismantleItemRes(const DISMANTLE_ITEM_RES_S_TO_C& recv);

}
