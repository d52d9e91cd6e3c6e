/*
 * Fills a table of entries for the pages of the bag and what can be done on them: ordering,
 * selling, taking apart, exchanging, making and mixing. Each entry opens its page first, since the
 * later taps and presses act on the page that is open. Selling and taking apart are pages of their
 * own and not modes to be switched on later.
 */
#include "player/Possessions.h"
#include "tour/Windows.h"
#include "tour/windows/Bag.h"

namespace {

using enum InvenItem::eUISubState;
using Bag::Tap;

// Turns a page into a function without parameters that the table can hold by itself.
template <InvenItem::eUISubState Page> void Open() { Bag::Open(Page); }

// Gives the position of the first item of a kind, counted from 0: if the third one matches, the
// result is 2. The item is tested with IsValid before its table row is read, so an empty place is
// passed over.
int PlaceOf(eItemType type) {
    auto is = [&](const Shared<CItem>& item) { return item->IsValid() && item->m_Tbl->itemType == type; };
    return static_cast<int>(std::ranges::find_if(User::Item, is) - User::Item.begin());
}

}

static const Windows inventory{
    {"inventory-items", Open<Item>},
    {"inventory-cards", Open<Card>},
    {"inventory-essences", Open<Essence>},
    {"inventory-keepsakes", Open<Piece>},
    {"inventory-medals", Open<Medal>},
    {"inventory-soul-stones", Open<SoulStone>},
    {"inventory-items-orders",
     [] {
         Open<Item>();
         // The button is told which list it orders; the cards' entry below sends eCard with the
         // same command.
         Press(eCmd::ToggleInvenSort, static_cast<int>(eInven::eItem));
     }},
    {"inventory-cards-orders",
     [] {
         Open<Card>();
         Press(eCmd::ToggleInvenSort, static_cast<int>(eInven::eCard));
     }},
    {"inventory-sell",
     [] {
         Open<Sell_Item>();
         // Pressed without a number, unlike a tap on one item, so it leaves the choice of items to
         // the page.
         Press(eCmd::II_SelectItem);
     }},
    {"inventory-sell-question",
     [] {
         Open<Sell_Item>();
         Press(eCmd::II_SelectItem);
         // Asks about what the press before has selected, so the two can't change places.
         Press(eCmd::II_SellItem);
     }},
    {"inventory-sell-count",
     [] {
         Open<Sell_Piece>();
         // A tap on this page is what brings up the question of how many to sell.
         Tap(0);
     }},
    {"inventory-sell-cards", Open<Sell_Card>},
    {"inventory-sell-essences", Open<Sell_Essence>},
    {"inventory-sell-medals", Open<Sell_Medal>},
    {"inventory-sell-soul-stones", Open<Sell_SoulStone>},
    {"inventory-dismantle",
     [] {
         Open<Dismantle_Item>();
         Press(eCmd::II_SelectItem);
     }},
    {"inventory-dismantle-soul-stones",
     [] {
         Open<Dismantle_SoulStone>();
         Press(eCmd::II_SelectItem);
     }},
    {"inventory-exchange", Open<Exchange_Essence>},
    {"inventory-make", Open<Make_Piece>},
    {"inventory-more-room",
     [] {
         Open<Item>();
         Press(eCmd::InvenItem_AddSlot);
     }},
    {"inventory-item",
     [] {
         Open<Item>();
         Tap(0);
     }},
    {"inventory-item-picker", // for the place of an armour
     [] {
         Open<Item>();
         Tap(0);
         // The tap must come first, as it opens the hero's panel that has the equipment slots.
         Press(eCmd::TU_ClickEquipSlot, 1);
     }},
    {"inventory-potion",
     [] {
         Open<Item>();
         // Looked up by kind, because the potion's place depends on what else the player has.
         Tap(PlaceOf(eItemType::SpPotion));
     }},
    {"inventory-soul-stone",
     [] {
         Open<SoulStone>();
         Tap(0);
     }},
    {"inventory-essence",
     [] {
         Open<Essence>();
         Tap(5);
     }},
    {"inventory-mix",
     [] {
         Open<SoulStone>();
         Press(eCmd::II_ShowMixMenu);
     }},
    {"inventory-card",
     [] {
         Open<Card>();
         Tap(0);
     }},
};
