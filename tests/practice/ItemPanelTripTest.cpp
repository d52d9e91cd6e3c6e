/*
 * Uses a box and a token and puts on armour from an item's panel, then checks after a new login
 * that the counts and the armour are as they were left. Open shows the panel for an item found by
 * its code, and the buttons pressed next act on that item. Nothing else tells them which one is
 * meant.
 */
#include "practice/Trip.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

// What an item's panel does, against the practice server, by touch alone.
class ItemPanelTripTest : public TripTest {
protected:
    void Open(std::string_view code) {
        // IsValid comes first, so the table entry is not touched for an empty place. An item with
        // this code must exist, as the result is dereferenced unchecked.
        auto has = [&](const Shared<CItem>& it) { return it->IsValid() && it->m_Tbl->code == code; };
        TooltipItem::Show(*std::ranges::find_if(User::Item, has), TooltipItem::eUIState::Default,
                          eTTSide::Right);
        AdvanceFor(0.5f);
    }
    static int Count(std::string_view code) { return User::GetItemCnt(ItemTbl::GetData(code)); }
};

}

TEST_F(ItemPanelTripTest, WhatFingersUseAndPutOnStaysSoAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenInven_Item(0);

    int nBoxes = Count("RandBox00");
    Open("RandBox00");
    Press(eCmd::TI_UseItem);
    ASSERT_TRUE(AdvanceUntil([&] { return Count("RandBox00") == nBoxes - 1; }));
    AdvanceFor(3);
    Press(eCmd::CloseReward);

    float fVip = User::data.fVipExp;
    Open("VipToken0");
    Press(eCmd::TI_UseItem);
    ASSERT_TRUE(AdvanceUntil(MsgBox::bShow));
    // One press uses the whole stack: two tokens of 100 each give 200, and none is left.
    EXPECT_EQ(User::data.fVipExp, fVip + 200); // both
    EXPECT_EQ(Count("VipToken0"), 0);
    Press(eCmd::CloseMsgBox);

    // What the hero has worn lies where the new armour was.
    const Shared<CUnitInfo>& hero = User::m_aUnit[0];
    // The hero's panel is opened before the item's, for TI_EquipItem names no hero itself.
    TooltipUnit::Show(true, hero, TooltipUnit::eState::Inventory);
    Open("ArmoD0002");
    // Both serials are noted before the change, since place 1 holds the new armour afterwards.
    std::int64_t nNew = TooltipItem::aItem[eTTSide::Right]->m_Data.Serial,
                 nOld = hero->equip[1]->m_Data.Serial;
    Press(eCmd::TI_EquipItem);
    EXPECT_EQ(hero->equip[1]->m_Data.Serial, nNew);
    EXPECT_TRUE(User::GetItem(nOld, eFromType::Inven));
    std::int64_t nHero = hero->data.Serial;

    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Count("RandBox00"), nBoxes - 1);
    EXPECT_EQ(Count("VipToken0"), 0);
    // Looked up by serial: after the login the first place in the list need not be the same hero.
    EXPECT_EQ(User::GetUnit(nHero)->equip[1]->m_Data.Serial, nNew);
}
