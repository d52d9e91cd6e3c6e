/*
 * Checks the pickers for items and cards and the list of an item's copies. The fixture fills the
 * bag with eight things, the tests show a picker for a purpose, and Offered reads the list back in
 * its order. Rows come in two countings, the index in the data and the index in the list, and
 * RowOf leads from the first to the second; clicks and GetItemByUIIdx want the second.
 */
#include "crafting/ItemUpgrade.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_TooltipItemSelect.h"
#include "platform/ui/ScrollView.h"
#include "player/DB.h"
#include "player/User.h"
#include "support/PlayerWindowTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"

namespace {

using Picker = CpUI_InvenItemPopUp;
using eTab = Picker::eTab;

class ItemPickerTest : public PlayerWindowTest {
protected:
    // Serials are ten times the index.
    ItemPickerTest() {
        LoadTable("ItemData", "wIdx\tcode\titemType\tnSubType\tnGrade\teEquipType\n"
                              "101\tBlade\tWeapon\t0\tRare\tAttacker\n"
                              "102\tWand\tWeapon\t0\tLegend\tMage\n"
                              "103\tHelmet\tArmor\t0\tRare\t-1\n"
                              "104\tWhetstone\tUpgradeStone\t0\tNormal\t-1\n"
                              "105\tRuby\tSoulStone\t0\tNormal\t-1\n"
                              "106\tRuby2\tSoulStone\t0\tLegend\t-1\n"
                              "107\tSapphire\tSoulStone\t1\tNormal\t-1\n"
                              "108\tPotion2\tSpPotion\t0\tNormal\t-1\n");
        // Items come in stacks of three, so a piece can be taken without the stack vanishing,
        // unless a test lowers the count.
        for (int wIdx : {101, 102, 103, 104, 108}) User::AddItem(MakeItem(wIdx, wIdx * 10, 3), false);
        for (int wIdx : {105, 106, 107}) User::AddSoulStone(MakeItem(wIdx, wIdx * 10), false);
        User::data.byItemSlotCnt = 12;
        User::data.bySoulStoneSlotCnt = 200; // more than there can be
    }

    // From the first row on.
    static Serials Offered() {
        Serials serials;
        // Twelve is also the number of item places, and more than the eight things of the fixture.
        // Unlike a set of serials, the result keeps the order of the rows, which several tests
        // rely on.
        for (int nDataIdx = 0; nDataIdx < 12; ++nDataIdx)
            if (Shared<CItem> item = Picker::GetItemByUIIdx(RowOf(nDataIdx)))
                serials.push_back(item->m_Data.Serial);
        return serials;
    }
    static int RowOf(int nDataIdx) { return Picker::m_This->m_CpUIList_Item->GetListIdx(nDataIdx); }
    // The places are children of the list object, so the data index has to go through RowOf here,
    // too. The picker must have been shown before.
    static const CpUI_ItemSlot& Slot(int nDataIdx) {
        Object& list = Picker::m_This->m_CpUIList_Item->Owner();
        return *list.Child(RowOf(nDataIdx))->Get<CpUI_ItemSlot>();
    }
};

}

TEST_F(ItemPickerTest, EachPurposeOffersItsItems) {
    using enum Picker::eUIState;
    struct Case {
        Picker::eUIState state;
        eTab tab;
        Serials offered;
    };
    // The order of the cases matters: 255 is expected to keep Armor, which the case before has
    // opened. Upgrading mixes weapons, armor and the whetstone whatever the tab and leaves out the
    // potion. Mixing splits the stones by nSubType on their own tabs, 0 for FireSS and 1 for
    // WaterSS, but shows all three under Weapon.
    for (const Case& c : {
             Case{Default, eTab::Weapon, {1020, 1010}}, // by grade, as the player has chosen
             Case{Default, eTab::Armor, {1030}},
             Case{Default, eTab(255), {1030}}, // the tab stays
             Case{Default, eTab::Ring, {}},
             Case{ItemUpgrade, eTab::Weapon, {1020, 1010, 1030, 1040}},
             Case{SoulStoneMix, eTab::Weapon, {1060, 1050, 1070}},
             Case{SoulStoneMix, eTab::FireSS, {1050, 1060}},
             Case{SoulStoneMix, eTab::WaterSS, {1070}},
             Case{MedalUpgrade, eTab::Weapon, {}},
         }) {
        // Set again for each case, so that every list starts from the same order.
        InvenSort::m_Sort_Item = eSortItem::Grade;
        Picker::Show(c.state, c.tab, eTTSide::Right);
        EXPECT_EQ(Offered(), c.offered) << static_cast<int>(c.state) << ", tab " << static_cast<int>(c.tab);
    }
}

TEST_F(ItemPickerTest, WhatTheHeroCannotWearIsCovered) {
    User::AddUnit(MakeUnit(Archer, 1), false);
    TooltipUnit::m_UnitInfo = User::GetUnit(1);
    // By grade the Legend wand comes first and the Rare blade second, which fixes the places 0 and
    // 1 used below.
    InvenSort::m_Sort_Item = eSortItem::Grade;
    Picker::Show(Picker::eUIState::Default, eTab::Weapon, eTTSide::Right);
    EXPECT_TRUE(Slot(0).m_Mask->Owner().IsActive());  // the wand
    EXPECT_FALSE(Slot(1).m_Mask->Owner().IsActive()); // the blade
    // With 12 places in the bag, index 11 is the last that is shown and 12 the first that is not.
    EXPECT_TRUE(Slot(11).Owner().IsActive());         // an empty place, the last one
    EXPECT_FALSE(Slot(12).Owner().IsActive());

    Picker::Close();
    // On the left side the same wand is not covered, so the hero is taken into account for the
    // right side only.
    Picker::Show(Picker::eUIState::Default, eTab::Weapon, eTTSide::Left);
    EXPECT_FALSE(Slot(0).m_Mask->Owner().IsActive());
}

TEST_F(ItemPickerTest, WhatIsTakenLeavesTheListWithItsLastPiece) {
    // One blade and two whetstones: the blade must leave the list at the first click, the
    // whetstone at the second.
    User::GetItem(1010)->m_Data.nCount = 1;
    User::GetItem(1040)->m_Data.nCount = 2;
    InvenSort::m_Sort_Item = eSortItem::Grade;
    ItemUpgrade::Show(true);
    Picker::Show(Picker::eUIState::ItemUpgrade, eTab::Weapon, eTTSide::Right);
    Picker::ProcClickItemSlot(RowOf(3)); // a whetstone alone is no use
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_FALSE(ItemUpgrade::Target());

    // The list is 1020, 1010, 1030, 1040, so row 1 is the blade. It becomes the target and its
    // only piece is taken, which moves the whetstone from row 3 to row 2.
    Picker::ProcClickItemSlot(RowOf(1));
    EXPECT_EQ(Offered(), (Serials{1020, 1030, 1040}));
    Picker::ProcClickItemSlot(RowOf(2));
    EXPECT_EQ(Offered(), (Serials{1020, 1030, 1040}));
    // The first whetstone left one in the stack, so the row stayed. This click takes the last one.
    Picker::ProcClickItemSlot(RowOf(2));
    EXPECT_EQ(Offered(), (Serials{1020, 1030}));
    ItemUpgrade::Show(false);
    // With the upgrade closed nothing is held back any more, and the refreshed list has its four
    // rows again.
    Picker::UpdateUI_ItemList(false);
    EXPECT_EQ(Offered().size(), 4U);
}

TEST_F(ItemPickerTest, NothingMovesUnderTheFingerOfWhoChooses) {
    User::AddItem(MakeItem(101, 5), false);
    ItemUpgrade::Begin(User::GetItem(1030));
    Picker::Show(Picker::eUIState::ItemUpgrade, eTab::Weapon, eTTSide::Right);
    // Each round is compared with this first order, not with the round before, so even small
    // shifts would add up and show.
    Serials before = Offered();
    // Each of the first ones is the newest in turn, and the bag behind is put in order.
    for (std::int64_t serial : {1010, 5, 1020}) {
        User::GetItem(serial)->m_Data.tDate += serial;
        InvenSort::Sort(eInven::eItem);
        // A refresh after the bag was sorted is the moment at which rows could change places.
        Picker::UpdateUI_ItemList(false);
        EXPECT_EQ(Offered(), before);
    }
}

TEST_F(ItemPickerTest, LookingAtSomethingNewKeepsThePlace) {
    // The fixture's 12 places are too few for this test; 200 make a list that can be scrolled well
    // away from its start.
    User::data.byItemSlotCnt = 200;
    User::AddItem(MakeItem(101, 5), true);
    Picker::Show(Picker::eUIState::Default, eTab::Weapon, eTTSide::Right);
    Object& list = Picker::m_This->m_CpUIList_Item->Owner();
    list.GetAbove<ScrollView>()->MoveBy({0, 300});
    // Noted after scrolling. Showing the tooltip clears the mark of the new item, and that must
    // not put the list back to its start.
    Vec3 place = list.WorldPosition();
    TooltipItem::Show(User::GetItem(5), TooltipItem::eUIState::Default, eTTSide::Left);
    EXPECT_FALSE(DB::IsNew("5"));
    EXPECT_EQ(list.WorldPosition(), place);
}

TEST_F(ItemPickerTest, CardsStandInTheirOrderWithEmptyPlacesBehind) {
    for (std::int64_t serial : {1, 2}) User::AddCard(MakeCard(serial), false);
    // Two cards and five places: index 4 is an empty place that is shown, index 5 is hidden.
    User::data.byCardSlotCnt = 5;
    CpUI_InvenCardPopUp::Show(eTTSide::Right, CpUI_InvenCardPopUp::eUIState::Default);
    const Ref<CpUIList>& list = CpUI_InvenCardPopUp::m_This->m_CpUIList_Card;
    auto isThere = [&](int nDataIdx) { return list->Owner().Child(list->GetListIdx(nDataIdx))->IsActive(); };
    EXPECT_TRUE(isThere(4));
    EXPECT_FALSE(isThere(5));
    CpUI_InvenCardPopUp::ProcClickCardSlot(list->GetListIdx(4)); // nothing lies there
    CpUI_InvenCardPopUp::Close();
    // CNT is the state of a closed picker, so Close has to reset it and not merely hide the
    // window.
    EXPECT_EQ(CpUI_InvenCardPopUp::m_eUIState, CpUI_InvenCardPopUp::eUIState::CNT);
}

TEST_F(ItemPickerTest, AllCopiesOfAnItemAreListed) {
    for (std::int64_t serial : {5, 6}) User::AddItem(MakeItem(101, serial), false);
    CpUI_TooltipItemSelect::Show(true, User::GetItem(5));
    // The two blades added here and the one of the fixture, serial 1010, share index 101.
    EXPECT_EQ(CpUI_TooltipItemSelect::m_This->m_CpUIList->m_nItemCnt, 3);
    CpUI_TooltipItemSelect::Show(false, {});
    EXPECT_FALSE(CpUI_TooltipItemSelect::IsShow());
    // Without an item there is nothing to list copies of, so the window does not open even when
    // told to.
    CpUI_TooltipItemSelect::Show(true, {});
    EXPECT_FALSE(CpUI_TooltipItemSelect::IsShow());
}
