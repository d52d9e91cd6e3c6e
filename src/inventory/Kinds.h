#pragma once

#include "inventory/InvenItem.h"

// Each tab of the inventory shows one kind of possessions. What differs between the kinds is told here, once:
// where they are kept, how many places they have, and what can be done with them. Whoever sells, picks or
// takes apart asks for the kind and needs to know no more.

enum class eShowType { ITEM, CARD, ESSENCE, PIECE, MEDAL, SOULSTONE, CNT };

// One thing that the player owns, of whatever kind.
struct Possession {
    std::int64_t Serial = 0;
    int nCount = 0;
    Row<CItemData> tbl; // none in an empty place
};

struct Kind {
    eShowType tab;
    eInven order; // CNT: its ten places never change
    InvenItem::eUISubState browse, sell;
    int (*places)();
    Possession (*at)(int nDataIdx);
    Possession (*find)(std::int64_t Serial);
};
const Kind& KindOf(eShowType tab);
const Kind& KindOf(eItemType type);

// What the player does in a state of the inventory.
enum class eWork { Browse, Sell, Dismantle, Exchange, Make };
struct State {
    eShowType tab;
    eWork work;
};
State StateOf(InvenItem::eUISubState state);
