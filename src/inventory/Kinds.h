#pragma once

#include "inventory/GivingAway.h"
#include "inventory/InvenItem.h"

// Each tab of the inventory shows one kind of possessions. What differs between the kinds is told here, once:
// where they are kept, how many places they have, and what can be done with them. Whoever shows, picks, sells
// or takes apart asks for the kind and needs to know no more.

enum class eShowType { ITEM, CARD, ESSENCE, PIECE, MEDAL, SOULSTONE, CNT };

// One thing that the player owns, of whatever kind. False for none and for an empty place.
struct Possession {
    Shared<CItem> item;
    Shared<CCard> card;

    explicit operator bool() const { return (item && item->IsValid()) || (card && card->IsValid()); }
    std::int64_t Serial() const { return card ? card->m_Data.Serial : item->m_Data.Serial; }
    int Count() const { return card ? 1 : item->m_Data.nCount; }
    Row<CItemData> Tbl() const { return card ? card->m_Tbl : item->m_Tbl; }
    // Also when one of them is a copy. What the player doesn't have is never the same.
    bool IsSame(const Possession& other) const;
    // Below 1 its place is empty.
    void SetCount(int nCount) const;
};
// What the panel on the right shows; none when it is closed.
Possession InPanel();
constexpr bool CanBeDismantled(const CItemData& tbl) {
    return IsEquipment(tbl) || tbl.itemType == eItemType::SoulStone;
}

struct Kind {
    InvenItem::eUISubState browse, sell;
    eInven order; // CNT: everything has its own place
    int (*places)();
    List<Shared<CItem>>* aItem; // none for cards, which are in User::Card
    Shared<CItem> (*find)(std::int64_t Serial);
    std::span<const std::string_view> aCode; // what belongs in each place

    // What lies in a place. Where everything has its own, also what the player doesn't have.
    Possession At(int nPlace) const;
    Possession Find(std::int64_t Serial) const;
    int CountOwned() const;
};
const Kind& KindOf(eShowType tab);
eShowType TabOf(eItemType type);

// What a state of the inventory is for.
enum class eWork { Browse, Sell, Dismantle, Exchange, Make };
struct State {
    eShowType tab;
    eWork work;
};
State StateOf(InvenItem::eUISubState state);
inline State OpenState() { return StateOf(InvenItem::UISubState()); }

// What the player has picked in the open state.
struct ListSlot {
    std::int64_t m_nSerial = 0;
    int m_nCnt = 1;
};
inline List<ListSlot> m_SelectList;
// The server has been asked to take it.
void ForgetSelection();
// The server has taken all but nLeft of it, even from a hero who was given it meanwhile. True when the player
// looks at it.
bool TakeAway(const Kind& kind, std::int64_t Serial, int nLeft = 0);
int GetSellCost(); // the gold that it brings
PreciousThings PreciousPicks();
