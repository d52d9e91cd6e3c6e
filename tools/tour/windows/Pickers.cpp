/*
 * Opens the windows in which the player picks a hero, pet, item, card or soul stone, and the full
 * list of heroes in several states. Three helpers share one pattern: bring up the inventory, then
 * lay the picker over it in the state asked for. Where a picker depends on more than its state,
 * the entry sets a static of another window or empties a list of the player's before the picker
 * opens.
 */
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "inventory/CpUI_Inven_SoulStone_Popup.h"
#include "inventory/CpUI_TooltipItemSelect.h"
#include "inventory/InvenItem.h"
#include "inventory/InvenUnit.h"
#include "player/Possessions.h"
#include "tour/Windows.h"

namespace {

// The inventory lies behind all of them.
void PickHero(CpUI_InvenUnitPopUp::eUIState state) {
    UIMgr::Show(eUI::Inven_Item);
    CpUI_InvenUnitPopUp::Show(true, state);
}

using ItemPicker = CpUI_InvenItemPopUp;
using enum ItemPicker::eUIState;
// The defaults serve entries that name only a state: PickItem(Default) opens the Weapon tab on the
// right side.
void PickItem(ItemPicker::eUIState state, ItemPicker::eTab tab = ItemPicker::eTab::Weapon,
              eTTSide side = eTTSide::Right) {
    UIMgr::Show(eUI::Inven_Item);
    ItemPicker::Show(state, tab, side);
}

// With two of them chosen.
void ShowHeroes(CpUI_InvenUnit::eState state) {
    UIMgr::Show(eUI::Inven_Item);
    InvenUnit::Show(true, state, false);
    // Select_PartyMember is left without clicks, so there nobody is chosen. In the other states
    // rows 22 and 23 are clicked once the list is up.
    if (state != CpUI_InvenUnit::eState::Select_PartyMember)
        for (int nRow : {22, 23}) InvenUnit::ProcClickUnitSlot(nRow);
}

}

static const Windows pickers{
    {"pick-hero", [] { PickHero(CpUI_InvenUnitPopUp::eUIState::LeaderUnitSelect); }},
    {"pick-hero-nobody",
     [] {
         CpUI_UnitEvolution::UIState = CpUI_UnitEvolution::eState::Change_BaseUnit;
         PickHero(CpUI_InvenUnitPopUp::eUIState::PromotionMaterialUnit);
     }},
    {"pick-pet",
     [] {
         // UnitUpgradeSelect is the same state for heroes and pets, and this static tells them
         // apart. Afterwards it is set to Unit, whatever it was before, so that later entries get
         // heroes.
         UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Pet;
         PickHero(CpUI_InvenUnitPopUp::eUIState::UnitUpgradeSelect);
         UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Unit;
     }},
    {"pick-item", [] { PickItem(Default); }},
    {"pick-item-armour", [] { PickItem(Default, ItemPicker::eTab::Armor, eTTSide::Left); }},
    {"pick-item-enhance", [] { PickItem(ItemUpgrade); }},
    {"pick-medal", [] { PickItem(MedalUpgrade); }},
    {"pick-soul-stone", [] { PickItem(SoulStoneMix); }},
    {"pick-soul-stone-water", [] { PickItem(SoulStoneMix, ItemPicker::eTab::WaterSS); }},
    {"pick-soul-stone-none",
     [] {
         // The stones may go back as soon as PickItem returns, which relies on the picker having
         // read the list by then.
         auto stones = std::exchange(User::SoulStone, {});
         PickItem(SoulStoneMix);
         User::SoulStone = stones;
     }},
    {"pick-card",
     [] {
         // The inventory opens on its cards here, which PickItem could not do, as it names no
         // sub-state.
         UIMgr::Show(eUI::Inven_Item, InvenItem::eUISubState::Card);
         CpUI_InvenCardPopUp::Show(eTTSide::Right, CpUI_InvenCardPopUp::eUIState::CardMix);
     }},
    {"pick-soul-stone-list",
     [] {
         UIMgr::Show(eUI::SoulScroll);
         CpUI_Inven_SoulStone_Popup::Show(true);
     }},
    {"pick-item-copy",
     [] {
         UIMgr::Show(eUI::Inven_Item);
         CpUI_TooltipItemSelect::Show(true, User::Item[0]);
     }},
    {"heroes-all", [] { ShowHeroes(CpUI_InvenUnit::eState::Default); }},
    {"heroes-all-sell", [] { ShowHeroes(CpUI_InvenUnit::eState::Sell); }},
    {"heroes-all-feed", [] { ShowHeroes(CpUI_InvenUnit::eState::Select_Up_Material); }},
    {"heroes-all-join", [] { ShowHeroes(CpUI_InvenUnit::eState::Select_PartyMember); }},
    {"pick-order",
     [] {
         ShowHeroes(CpUI_InvenUnit::eState::Default);
         Press(eCmd::ToggleInvenSort);
     }},
};
