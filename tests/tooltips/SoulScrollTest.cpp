/*
 * Works the soul scrolls through their commands and checks the requests, the messages and the
 * player's own data. Pages and places count from 0, and a lock of 1 means closed. Taking a stone
 * out is settled when the answer comes, while putting one in shows at once. Answers are sent here
 * with hardly any values in them, so the client has to remember which page and place it asked for.
 */
#include "inventory/CpUI_InvenItemPopUp.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "ui/commands/Commands.h"

namespace {

using enum eTTSide;

// The sample player is at level 52: his first scroll is full, and of the second one place is open.
class SoulScrollTest : public AnsweredTest {
protected:
    SoulScrollTest() {
        Cmd_SS_OpenSoulScroll();
        // The scroll gets half a second to open before a test presses anything.
        AdvanceFor(0.5f);
    }

    // Gives the lock itself and not a copy, so that a look at it after an answer shows the present
    // state.
    static U8& LockOf(int nPage, int nSlot) { return User::aSoulScroll[nPage]->m_Data.aLock[nSlot]; }
    static CItem& StoneIn(int nPage, int nSlot) { return *User::aSoulScroll[nPage]->m_aEquip[nSlot]; }
};

}

TEST_F(SoulScrollTest, PlacesOpenByLevelOrOneAfterTheOtherForGems) {
    User::data.byLevel = 24;
    // All places are closed first, so that whatever is open after the refresh was opened by level
    // 24 alone: the first place of the first scroll and no other.
    for (int nPage : {0, 1, 2, 3}) User::aSoulScroll[nPage]->m_Data.aLock = Each{1};
    TooltipSoulScroll::SoulScrollUnlockRefresh();
    EXPECT_EQ(User::aSoulScroll[0]->m_Data.aLock, (Array<U8, 5>{U8(0), U8(1), U8(1), U8(1), U8(1)}));
    EXPECT_EQ(LockOf(1, 0), 1);

    // Place 1 is still closed, so place 2 has to wait. The next scroll waits in the same way for
    // the whole of this one.
    Press(eCmd::TU_ClickSoulStoneEquipSlot, 2);
    EXPECT_EQ(Told(), "Open the slot before this one first.");
    Press(eCmd::SS_ChangeSoulScroll, 1);
    EXPECT_EQ(Told(), "Open all slots of the scroll before this one first.");
    // The price is 125 gems: 124 lead to the store, and of 130 there are 5 left.
    User::SetMoney(eMoneyType::Gem, 124);
    Press(eCmd::TU_ClickSoulStoneEquipSlot, 1);
    EXPECT_EQ(Told(), "Not enough gems.\nVisit the store?");

    User::SetMoney(eMoneyType::Gem, 130);
    Press(eCmd::TU_ClickSoulStoneEquipSlot, 1);
    SayYes();
    auto req = server.Expect<SOULSCROLL_UNLOCK_REQ_C_TO_S>();
    // The answer comes with its default values, so page 0 and place 1 must be known from the
    // request.
    Come(SOULSCORLL_UNLOCK_RES_S_TO_C());
    EXPECT_EQ(LockOf(0, 1), 0);
    EXPECT_EQ(User::data.nGem, 5);
    EXPECT_EQ(std::pair(int(req.byIdx), int(req.byUnlockSlot)), std::pair(0, 1));
}

TEST_F(SoulScrollTest, EachPageHelpsInAnotherKindOfStage) {
    // These are positions in the list that the toggle opens; the request has the eStageType that
    // belongs to them.
    constexpr int Arena = 2, Labyrinth = 3;
    Press(eCmd::SS_ToggleStageType);
    Press(eCmd::SS_SelectStageType, Arena);
    EXPECT_EQ(server.Expect<SOULSCROLL_STAGE_REQ_C_TO_S>().byType, int(eStageType::BattleArena));
    Press(eCmd::SS_ChangeSoulScroll, 1);
    Press(eCmd::SS_ToggleStageType);
    // Page 0 has the arena already, so page 1 sends nothing for it, and no message appears either.
    // The labyrinth is still free and is sent for page 1.
    Press(eCmd::SS_SelectStageType, Arena);
    EXPECT_TRUE(server.Rest().empty());
    EXPECT_EQ(Told(), "");
    Press(eCmd::SS_ToggleStageType);
    Press(eCmd::SS_SelectStageType, Labyrinth);
    EXPECT_EQ(server.Expect<SOULSCROLL_STAGE_REQ_C_TO_S>().byIdx, 1);
}

TEST_F(SoulScrollTest, StoneGoesFromOneScrollToAnother) {
    constexpr int Fire = 0;
    // Serial and price are worked out while the stone is in its place, for afterwards the place is
    // empty.
    std::int64_t nSerial = StoneIn(0, Fire).m_Data.Serial;
    int nPrice = TooltipSoulScroll::PriceOfTakingOut(StoneIn(0, Fire).m_Tbl->nGrade),
        nMoney = User::data.nMoney;
    Press(eCmd::TU_ClickSoulStoneEquipSlot, Fire);
    ASSERT_TRUE(TooltipItem::IsShow(Left, nSerial));
    CpCmd::ProcessCmd(eCmd::TI_UnequipItem, {}, {}, TooltipItem::GetThis(Left));
    SayYes();
    auto req = server.Expect<UNEQUIP_SOULSTONE_REQ_C_TO_S>();
    EXPECT_EQ(std::tuple(int(req.byIdx), int(req.byUnequipSlot), std::int64_t(req.aItemSerial)),
              std::tuple(0, Fire, nSerial));
    // The request alone costs nothing.
    EXPECT_EQ(User::data.nMoney, nMoney);
    // What he has sold before was paid for before, too.
    Come(SELL_ITEM_RES_S_TO_C{.nMoney = I32(nMoney + 100)});
    Come(UNEQUIP_SOULSTONE_RES_S_TO_C());
    // The price comes off the balance at the time of the answer. Had it been worked out when the
    // request was sent, the 100 from the sale would be lost.
    EXPECT_EQ(User::data.nMoney, nMoney + 100 - nPrice);
    EXPECT_FALSE(StoneIn(0, Fire).IsValid());
    EXPECT_TRUE(User::GetSoulStone(nSerial, eFromType::Inven));

    AdvanceFor(0.5f);
    Press(eCmd::SS_ChangeSoulScroll, 1);
    Press(eCmd::TU_ClickSoulStoneEquipSlot, Fire);
    EXPECT_EQ(CpUI_InvenItemPopUp::m_eTab, CpUI_InvenItemPopUp::eTab::FireSS);
    TooltipItem::Show(User::GetSoulStone(nSerial), TooltipItem::eUIState::Default, Right);
    CpCmd::ProcessCmd(eCmd::TI_EquipItem, {}, {}, TooltipItem::GetThis(Right));
    // The request has an entry for each place, and the stone stands in that of its own place.
    EXPECT_EQ(server.Expect<EQUIP_SOULSTONE_REQ_C_TO_S>().aItemSerial[Fire], nSerial);
    // No answer has come yet, but the stone is in the second scroll already.
    EXPECT_EQ(StoneIn(1, Fire).m_Data.Serial, nSerial);
}

TEST_F(SoulScrollTest, StoneStaysWhereThereIsNoRoomForIt) {
    // If place 12 is the first empty one, a count of 12 leaves the places 0 to 11, and all of
    // these are taken.
    User::data.bySoulStoneSlotCnt = U8(User::FindEmptySoulStoneSlot()); // he has bought no more
    // The stone is chosen directly, without its tooltip and the question, so the check for room
    // has to be made on sending.
    TooltipSoulScroll::ChooseStone(StoneIn(0, 1).m_Data.Serial);
    TooltipSoulScroll::ProcSendUnequipSoulStone();
    EXPECT_EQ(Told(), "Your soul stone pouch is full. Please make some room first.");
    EXPECT_TRUE(StoneIn(0, 1).IsValid());
    EXPECT_TRUE(server.Rest().empty());
}

TEST_F(SoulScrollTest, BackClosesWhatLiesOnTheScrollsFirst) {
    Press(eCmd::SS_ChangeSoulScroll, 1);
    // This place is open and empty, so the press lays the list of stones over the scrolls.
    Press(eCmd::TU_ClickSoulStoneEquipSlot, 0);
    UIMgr::Return();
    EXPECT_FALSE(CpUI_InvenItemPopUp::IsShow());
    EXPECT_TRUE(TooltipSoulScroll::IsShow());
    Press(eCmd::TU_ClickSoulStoneEquipSlot, 0);
    // Going back takes away the list alone, but another screen closes the list and the scrolls
    // together.
    UIMgr::Show(eUI::Inven_Item);
    EXPECT_FALSE(CpUI_InvenItemPopUp::IsShow());
    EXPECT_FALSE(TooltipSoulScroll::IsShow());
}
