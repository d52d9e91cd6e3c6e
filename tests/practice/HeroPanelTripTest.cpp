/*
 * Dresses and enchants a hero through the inventory and the panel, then logs out and in to see
 * that both have lasted. The way goes from a weapon in the inventory to the hero's tooltip, from
 * there to his equipment and at last to the enchant window. Hero looks him up anew at each call,
 * so no reference has to outlive the login.
 */
#include "heroes/CpUI_UnitEnchant.h"
#include "inventory/CpUI_InvenItem.h"
#include "practice/Trip.h"
#include "tooltips/TooltipUnit.h"
#include "ui/commands/Commands.h"

namespace {

// The hero's panel and what its buttons lead to, against the practice server, by touch alone.
class HeroPanelTripTest : public TripTest {
protected:
    // Sivra, whose memories the player can wake
    static const CUnitInfo& Hero() {
        // The result is dereferenced unchecked: the new player must own this hero.
        return **std::ranges::find_if(User::m_aUnit,
                                      [](auto& unit) { return unit->tbl->Code == "Sivra0005"; });
    }
};

}

TEST_F(HeroPanelTripTest, WhatAHeroWearsAndRemembersIsThereAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenInven_Item(0);
    auto weapon = std::ranges::find_if(
        User::Item, [](auto& item) { return item->IsValid() && item->m_Tbl->itemType == eItemType::Weapon; });
    // The distance from the beginning is the weapon's index, which the list turns into the row to
    // press.
    int nPlace = static_cast<int>(weapon - User::Item.begin());
    Press(eCmd::ClickItemSlot, CpUI_InvenItem::m_This->m_CpUIList_Item->GetListIdx(nPlace));
    const Ref<CpUIList>& list = TooltipUnit::m_This->m_CpUIList_Unit;
    Press(eCmd::TU_ClickUnitSlot, list->GetListIdx(2));
    // Row 2 is a fixed choice. If the order of heroes changes, this stops the test before it
    // dresses somebody else.
    ASSERT_EQ(TooltipUnit::m_UnitInfo->data.Serial, Hero().data.Serial);

    constexpr int Best = 0, None = 1;
    Press(eCmd::TU_AutoEquip, None);
    // With everything taken off, the equipment must equal a freshly made value, so what he wears
    // later can't be left over from before.
    EXPECT_EQ(Hero().data.Equip, decltype(Hero().data.Equip)());
    Press(eCmd::TU_AutoEquip, Best);
    Press(eCmd::TU_SortToggle);
    Press(eCmd::TU_SetSortType, static_cast<int>(eSortBestItem::GainExp));
    Press(eCmd::TU_SetBestEquip);
    // A copy, to be compared after the login. A serial of 0 would mean a place left empty.
    auto worn = Hero().data.Equip;
    EXPECT_EQ(std::ranges::count(worn, I64(0)), 0);

    Press(eCmd::OpenUnitUpgrade, 1);
    Press(eCmd::UEN_OpenUnitEnchant);
    Press(eCmd::UEN_ClickUnitEnchant);
    Press(eCmd::UEN_ClickUnitEnchant); // "yes"
    ASSERT_TRUE(AdvanceUntil([] { return Hero().data.byEnchant == 8; }));
    AdvanceFor(2);
    Press(eCmd::UEN_OpenUnitEnchant); // anywhere
    // The name shows one more than the stored number: byEnchant 8 reads as +9.
    EXPECT_EQ(CpUI_UnitEnchant::m_This->m_ResultUnit->m_UnitName->Text(), "Sivra +9");

    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Hero().data.byEnchant, 8);
    EXPECT_EQ(Hero().data.Equip, worn);
}
