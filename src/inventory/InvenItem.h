#pragma once

#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "player/model/CItem.h"

// What the player owns beside heroes.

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
void Show(bool bShow, eUISubState nUIState, int nUnitIdx, bool bDestroyImmediately);
void SendUseSpPotion(const Shared<CItem>& item);
void SendUseApPotion(const Shared<CItem>& item);

// The server's replies
void RecvSellItemRes(const SELL_ITEM_RES_S_TO_C& recv);
void RecvSellCardRes(const SELL_CARD_RES_S_TO_C& recv);
void RecvDismantleItemRes(const DISMANTLE_ITEM_RES_S_TO_C& recv);

}
