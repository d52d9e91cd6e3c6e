/*
 * Checks which panels stand beside each other in the profile: the hero, the worn item on the left,
 * another item on the right, and the picker. Each test starts with the hero alone, opens panels by
 * touches and compares the words that Open returns. The panels are closed by their own buttons, by
 * going back or by leaving the screen, and these ways do not all close the same things.
 */
#include "crafting/ItemUpgrade.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "player/Possessions.h"
#include "support/SampleTest.h"
#include "tooltips/TooltipUnit.h"
#include "ui/commands/Commands.h"

namespace {

using enum eTTSide;

// Beside the profile of a hero who wears a weapon, and another one lies in the bag.
class ProfilePanelsTest : public SampleTest {
protected:
    ProfilePanelsTest() {
        UnitProfile::m_UnitInfo = User::GetUnitAt(0);
        UIMgr::Show(eUI::UnitProfile);
    }
    // By the buttons of the panels: left, right and picker, or the hero himself.
    static std::string Open() {
        // The words come in a fixed order, whatever was opened first, and each ends with a space,
        // as the expected strings do.
        std::string open;
        if (TooltipUnit::m_This->m_Hero->m_Model->Owner().IsActive()) open += "hero ";
        if (TooltipItem::IsShow(Left)) open += "worn ";
        if (TooltipItem::IsShow(Right)) open += "other ";
        if (CpUI_InvenItemPopUp::IsShow()) open += "picker ";
        return open;
    }
    static void Close(eTTSide side) {
        for (const Ref<TooltipItem>& panel : UIMgr::UIClipping()->GetAllBelow<TooltipItem>())
            if (panel->m_eSide == side) return UnitProfile::ProcCloseTooltipItem(panel);
        // Reached only when no panel stands on that side. ADD_FAILURE fails the test but lets it
        // run on.
        ADD_FAILURE() << "there is no panel to close";
    }
    static int First() {
        // Rows without an item are passed over. The picker must be open and hold at least one
        // item, since the search ends only there.
        int nRow = 0;
        while (!CpUI_InvenItemPopUp::GetItemByUIIdx(nRow)) ++nRow;
        return nRow;
    }
};

}

TEST_F(ProfilePanelsTest, TakeTurns) {
    EXPECT_EQ(Open(), "hero ");
    Press(eCmd::TU_ClickEquipSlot, 0);
    EXPECT_EQ(Open(), "worn picker ");
    UnitProfile::ClickInvenPopUpItemSlot(First());
    EXPECT_TRUE(TooltipItem::IsShow(Right));
    Close(Right);
    EXPECT_EQ(Open(), "worn picker ");
    // This brings the hero back but leaves the picker, which has to be closed by itself.
    Close(Left);
    EXPECT_EQ(Open(), "hero picker ");
    AdvanceFor(0.5f);
    Press(eCmd::IIP_CloseInvenItemPopUp);
    EXPECT_EQ(Open(), "hero ");
}

TEST_F(ProfilePanelsTest, BackLeadsFromPanelToPanelAndToTheHero) {
    Press(eCmd::TU_ClickEquipSlot, 0);
    UnitProfile::ClickInvenPopUpItemSlot(First());
    Press(eCmd::Return);
    EXPECT_EQ(Open(), "worn picker ");
    AdvanceFor(0.5f);
    // Going back, unlike Close(Left), takes the worn item and the picker together.
    Press(eCmd::Return);
    EXPECT_EQ(Open(), "hero ");
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitProfile);
    AdvanceFor(0.5f);
    Press(eCmd::Return);
    EXPECT_NE(UIMgr::CurUIState(), eUI::UnitProfile);
}

TEST_F(ProfilePanelsTest, BackFromEnhancingShowsTheItem) {
    Press(eCmd::TU_ClickEquipSlot, 0);
    Press(eCmd::TI_ItemUpgrade);
    // ASSERT ends the test here, because without the enhancing window the next step would go back
    // from something else.
    ASSERT_TRUE(ItemUpgrade::IsShow());
    Cmd_Return();
    EXPECT_FALSE(ItemUpgrade::IsShow());
    EXPECT_EQ(Open(), "worn picker ");
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitProfile);
}

TEST_F(ProfilePanelsTest, WornItemComesBackAfterAnother) {
    Press(eCmd::TU_ClickEquipSlot, 0);
    // Noted now, since aItem[Left] holds the other hero's item after the next call.
    std::int64_t worn = TooltipItem::aItem[Left]->m_Data.Serial;
    TooltipItem::Show(User::GetUnitAt(1)->equip[1], TooltipItem::eUIState::Default, Left);
    Close(Left);
    // The side alone would not tell the two items apart, so the serial is compared as well.
    EXPECT_TRUE(TooltipItem::IsShow(Left, worn));
    EXPECT_EQ(CpUI_InvenItemPopUp::m_eTab, CpUI_InvenItemPopUp::eTab::Weapon);
    UIMgr::Show(eUI::Lobby);
    EXPECT_FALSE(TooltipItem::IsShow(Left));
    EXPECT_FALSE(CpUI_InvenItemPopUp::IsShow());
}

TEST_F(ProfilePanelsTest, WornItemIsEnhancedInTheHerosPlace) {
    Press(eCmd::TU_ClickEquipSlot, 0);
    AdvanceFor(0.5f);
    Press(eCmd::TI_ItemUpgrade);
    EXPECT_TRUE(ItemUpgrade::IsShow());
    AdvanceFor(0.5f);
    // This is the window's own close command, and it has to lead to the same panels as going back
    // does.
    Press(eCmd::IU_CloseItemUpgrade);
    EXPECT_FALSE(ItemUpgrade::IsShow());
    EXPECT_EQ(Open(), "worn picker ");
}

TEST_F(ProfilePanelsTest, HeroIsBackWhenNewRunesCloseWithTheItem) {
    Press(eCmd::TU_ClickEquipSlot, 0);
    AdvanceFor(0.5f);
    Press(eCmd::TI_ItemResetOption);
    // Open has no word for the runes window, so this says only that the worn item and the picker
    // stayed.
    EXPECT_EQ(Open(), "worn picker ");
    Close(Left);
    EXPECT_EQ(Open(), "hero picker ");
}
