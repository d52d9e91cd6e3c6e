/*
 * Fills a table of entries for the panels that explain an item. Show opens a page of the bag and
 * taps an item by its code; where a comparison is wanted, a press on one of the hero's equipment
 * slots follows. One entry changes a worn item for the length of that press.
 */
#include "player/Possessions.h"
#include "tooltips/TooltipUnit.h"
#include "tour/Windows.h"
#include "tour/windows/Bag.h"

// The panels of items in the bag.

namespace {

using enum InvenItem::eUISubState;

template <InvenItem::eUISubState Page> void Show(std::string_view strCode) {
    Bag::Open(Page);
    Bag::Tap(strCode);
}

// Beside what the hero there wears.
void Compare(std::string_view strCode) {
    Show<Item>(strCode);
    Press(eCmd::TU_ClickEquipSlot, 0);
}

// Everything that there can be to say.
void ShowTheRichest() {
    Show<Item>("WeapA0002");
    // Read after Show, which opens the panel whose hero is meant here. The pointer is shared, so
    // the changes below reach the item he wears.
    Shared<CItem> item = TooltipUnit::m_UnitInfo->equip[1];
    auto before = Shared<CItem>::Make(*item);
    item->m_Data.byUpgrade = 15;
    item->m_fUpAddValue = 640;
    item->m_aUpExOption.fill({.eEffect = eContEff::ReduceDmgByFenlow, .fMultiValue = 0.025f});
    item->m_aOption.fill({.eEffect = eContEff::ReduceDmgByGorzan, .fMultiValue = 0.045f});
    item->m_Data.bLock = {};
    // The cards are filled in place, each with the contents of the player's first card.
    for (Own<CCard>& card : item->m_aCard) card->Copy(User::Card[0]);
    Press(eCmd::TU_ClickEquipSlot, 1);
    // Undoes the changes from the copy made above, only after the press has built the panel from
    // them.
    item->Copy(before);
}

}

static const Windows items{
    {"item-richest", ShowTheRichest},
    {"item-compared", [] { Compare("WeapA0002"); }},
    {"item-other-class",
     [] {
         Show<Item>("WeapM0000");
         Press(eCmd::TU_ClickEquipSlot, 0);
     }},
    {"item-keepsake", [] { Show<Piece>("Piece0030"); }},
    {"item-medal", [] { Show<Medal>("Medal0006"); }},
    {"item-soul-stone", [] { Show<SoulStone>("SoulT0004"); }},
};
