/*
 * Checks how the player chooses the order of a list, by the wheel of CpUI_InvenSort or by the sort
 * buttons of a window. Keys and directions are globals of InvenSort, one pair for a kind of list,
 * and the tests read them after pressing. What the buttons act on depends on m_CurInven and on
 * UnitUpgrade::m_eUpGradeUnit, so these are set before the presses.
 */
#include "inventory/SortMenu.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenSort.h"
#include "inventory/InvenItem.h"
#include "platform/settings/Settings.h"
#include "support/PlayerWindowTest.h"

using namespace InvenSort;

using SortMenuTest = PlayerWindowTest;

TEST_F(SortMenuTest, OneTapBringsAnOrderToTheLineAndTheNextChoosesIt) {
    // Neither Atk nor Date is the order at the start, so the first tap would be caught if it
    // already chose one. Low has to survive all the choices that follow.
    m_Sort_Card = eSortCard::Def;
    m_Sort_Card_HighLow = eHighLow::Low;
    for (eSortCard order : {eSortCard::Atk, eSortCard::Date}) {
        CpUI_InvenSort::Show(true, eInven::eCard);
        AdvanceFor(1);
        Press(eCmd::ClickSortMenu, int(order));
        EXPECT_NE(m_Sort_Card, order);
        // The entry on the line is drawn at 1.1 of its size, which is how the tests tell it from
        // the others.
        EXPECT_NEAR(CpUI_InvenSort::m_This->m_aEntry[int(order)]->Owner().Scale().x, 1.1f, 0.01f);
        Press(eCmd::ClickSortMenu, int(order));
        EXPECT_EQ(m_Sort_Card, order);
        EXPECT_FALSE(CpUI_InvenSort::IsShow());
    }
    CpUI_InvenSort::Show(true, eInven::eCard);
    AdvanceFor(1);
    Press(eCmd::ClickSortMenu, 0); // the first one lies there from the start
    EXPECT_EQ(m_Sort_Card, eSortCard::Grade);
    EXPECT_EQ(m_Sort_Card_HighLow, eHighLow::Low) << "another order keeps the direction";
    // Choosing by the wheel stores nothing, unlike ClickSortBtn, after which the setting is there.
    EXPECT_FALSE(Settings::Has("NEW_INVEN_SORT"));
}

TEST_F(SortMenuTest, AnOrderThatIsDraggedOntoTheLineIsChosenByATap) {
    CpUI_InvenSort::Show(true, eInven::eUnit);
    AdvanceFor(1);
    Drag(&CpUI_InvenSort::m_This->m_aEntry[1]->Owner(), {0, 90});
    AdvanceFor(2);
    const auto& entries = CpUI_InvenSort::m_This->m_aEntry;
    // Which entry the drag brings to the line isn't fixed here, so it is found by its size, just
    // under the full 1.1.
    auto onLine = std::ranges::find_if(entries, [](auto& entry) { return entry->Owner().Scale().x > 1.09f; });
    ASSERT_GT(onLine - entries.begin(), 0);
    int nOrder = int(onLine - entries.begin());
    Press(eCmd::ClickSortMenu, nOrder);
    EXPECT_EQ(int(m_Sort_Unit), nOrder);
    EXPECT_FALSE(CpUI_InvenSort::IsShow());
}

TEST_F(SortMenuTest, TheWheelHasTheOrdersOfItsKind) {
    auto shown = [](eInven kind) {
        CpUI_InvenSort::Show(true, kind);
        // Entries that the kind doesn't need stay in m_aEntry but are inactive, so only active
        // ones are counted.
        return std::ranges::count_if(CpUI_InvenSort::m_This->m_aEntry,
                                     [](const Ref<Sprite>& entry) { return entry->Owner().IsActive(); });
    };
    EXPECT_EQ(shown(eInven::eUnit), 8);
    EXPECT_EQ(shown(eInven::eItem), 5);
    EXPECT_EQ(shown(eInven::eUnitUpgrade), 8);
    // The same kind has eight orders or two, depending on what is being upgraded.
    UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Pet;
    EXPECT_EQ(shown(eInven::eUnitUpgrade), 2);
    EXPECT_EQ(shown(eInven::CNT), 0);
}

TEST_F(SortMenuTest, ButtonsOrderWhatTheirWindowShowsAndAreRemembered) {
    m_CurInven = eInven::eSoulStone;
    ClickSortBtn(int(eSortItem::Grade));
    EXPECT_EQ(m_Sort_SoulStone, eSortItem::Grade);
    EXPECT_EQ(m_Sort_SoulStone_HighLow, eHighLow::High);
    // A second press of the same button turns the direction around.
    ClickSortBtn(int(eSortItem::Grade));
    EXPECT_EQ(m_Sort_SoulStone_HighLow, eHighLow::Low);
    EXPECT_TRUE(Settings::Text("NEW_INVEN_SORT").ends_with(",0,1"));

    // The wheel of another list doesn't make them order that one.
    CpUI_InvenSort::Show(true, eInven::eUnit);
    CpUI_InvenSort::Show(false, eInven::eUnit);
    ClickSortBtn(int(eSortItem::Date));
    EXPECT_EQ(m_Sort_SoulStone, eSortItem::Date);

    UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Pet;
    m_CurInven = eInven::eUnitUpgrade;
    // For pets the number of a button isn't its key: 1 and 7 both mean the grade, and the choice
    // goes to m_Sort_Item.
    for (auto [nButton, key] :
         {std::pair{0, eSortItem::PetUpgradeDate}, std::pair{1, eSortItem::PetUpgradeGrade},
          std::pair{7, eSortItem::PetUpgradeGrade}}) {
        ClickSortBtn(nButton);
        EXPECT_EQ(m_Sort_Item, key);
    }
}

TEST_F(SortMenuTest, AnotherOrderOfFoodBeginsTheChoiceAnewButNotAnotherDirection) {
    User::AddItem(MakeItem(Sword, 51), false);
    UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Pet;
    // Item 51 is chosen as material; turning the direction keeps that choice, another order
    // empties it.
    UnitUpgrade::m_MaterialItemList.Put(51);
    ToggleSortHighLow(eInven::eUnitUpgrade);
    EXPECT_FALSE(UnitUpgrade::m_MaterialItemList.IsEmpty());
    Choose(eInven::eUnitUpgrade, 1);
    EXPECT_TRUE(UnitUpgrade::m_MaterialItemList.IsEmpty());
}

TEST_F(SortMenuTest, KeepsakesBeginTurnedAround) {
    // The item tab comes first, because the direction is set on coming to the keepsakes from
    // elsewhere.
    for (auto tab : {InvenItem::eUISubState::Item, InvenItem::eUISubState::Piece})
        UIMgr::Show(eUI::Inven_Item, tab);
    EXPECT_EQ(m_Sort_Piece_HighLow, eHighLow::Low);
    ToggleSortHighLow(eInven::ePiece);
    Press(eCmd::II_ShowSellMenu);
    EXPECT_EQ(m_Sort_Piece_HighLow, eHighLow::High) << "until he comes from another tab";
}
