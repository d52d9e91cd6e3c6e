#pragma once

#include "inventory/model/CItem.h"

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

}
