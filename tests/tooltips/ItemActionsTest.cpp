/*
 * Presses the buttons of the item tooltip for the hero of the unit tooltip, and compares what
 * changed on the spot with what was sent. Putting on and taking off change the hero without
 * waiting for an answer, so these tests look at him and at the request side by side. The Peer
 * collects the requests; where an answer matters, the test puts it in with Come.
 */
#include "heroes/AbilitySources.h"
#include "net/protocol/NetResult.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using enum eTTSide;
using State = TooltipItem::eUIState;

class ItemActionsTest : public SampleTest {
protected:
    // What was sent on connecting is thrown away, so that TakeRest and Expect see the requests of
    // the test alone. The unit tooltip must be open, as the commands act for its hero.
    ItemActionsTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
        TooltipUnit::Show(true, hero, TooltipUnit::eState::Default);
    }
    static Shared<CItem> Owned(std::string_view strCode) {
        return *std::ranges::find_if(
            User::Item, [&](auto& item) { return item->IsValid() && item->m_Tbl->code == strCode; });
    }
    // As in the record that the server keeps, and as strong as that makes him.
    static void ExpectInOrder(const CUnitInfo& unit) {
        for (int i = 0; i < std::ssize(unit.equip); ++i)
            EXPECT_EQ(unit.data.Equip[i], unit.equip[i]->m_Data.Serial);
        // The copy is strengthened afresh. A bonus that was added twice or never taken away shows
        // as a difference in AD, and 0.1 leaves room for rounding.
        CUnitInfo anew = unit;
        Strengthen(anew);
        EXPECT_NEAR(anew.aAbility[eAbility::AD], unit.aAbility[eAbility::AD], 0.1f);
    }
    // Changes the number of slots and leaves the items alone. Of 60 slots with 20 free,
    // LeavePlaces(3) makes 60 - 20 + 3 = 43, of which 3 are free.
    static void LeavePlaces(int nFree) {
        User::data.byItemSlotCnt =
            static_cast<std::uint8_t>(User::data.byItemSlotCnt - User::GetEmptyItemSlotCnt() + nFree);
    }

    Peer server;
    Shared<CUnitInfo> hero = User::m_aUnit[0], other = User::m_aUnit[1];
};

}

TEST_F(ItemActionsTest, HeroesExchangeWhatOneTakesFromTheOther) {
    // Both serials are noted first, because the exchange changes what lies in the two ring slots.
    std::int64_t nOwn = hero->equip[eEquipSlot::Ring]->m_Data.Serial,
                 nWanted = other->equip[eEquipSlot::Ring]->m_Data.Serial;
    Cmd_TI_EquipItem(TooltipItem::Show(other->equip[eEquipSlot::Ring], State::Default, Right));
    EXPECT_EQ(hero->data.Equip[3], nWanted);
    EXPECT_EQ(other->data.Equip[3], nOwn);
    ExpectInOrder(*hero);
    ExpectInOrder(*other);
    auto req = server.Expect<EQUIP_ITEM_REQ_C_TO_S>();
    EXPECT_EQ(req.UnitSerial, hero->data.Serial);
    // The ring goes into slot 3, yet the request names it in its first entry.
    EXPECT_EQ(req.aItemSerial[0], nWanted);
}

TEST_F(ItemActionsTest, NobodyWearsWhatIsMadeForAnotherClass) {
    Cmd_TI_EquipItem(TooltipItem::Show(Owned("WeapM0000"), State::Default, Right));
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(ItemActionsTest, TakingOffNeedsRoom) {
    // The hero wears four items. Three free places are too few for all of them, so nothing at all
    // is taken off or sent.
    LeavePlaces(3);
    TooltipItem::SendUnequipItem({}, true);
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_TRUE(server.TakeRest().empty());
    EXPECT_TRUE(hero->equip[0]->IsValid());

    Cmd_TI_UnequipItem(TooltipItem::Show(hero->equip[0], State::UnitEquip, Left));
    EXPECT_FALSE(hero->equip[0]->IsValid());
    ExpectInOrder(*hero);
    EXPECT_EQ(server.Expect<UNEQUIP_ITEM_REQ_C_TO_S>().byUnequipSlot, 0);

    // The weapon has used up a place, so three are set again. The three items still worn fill them
    // exactly, which leaves 0.
    LeavePlaces(3);
    TooltipItem::SendUnequipItem({}, true);
    EXPECT_EQ(User::GetEmptyItemSlotCnt(), 0);
    ExpectInOrder(*hero);
    // One request with AllSlots stands for all the items together.
    EXPECT_EQ(server.Expect<UNEQUIP_ITEM_REQ_C_TO_S>().byUnequipSlot, TooltipUnit::AllSlots);
}

TEST_F(ItemActionsTest, LastBoxOfAStackTakesItsPanelAlong) {
    Shared<CItem> box = Owned("RandBox00");
    std::int64_t Serial = box->m_Data.Serial;
    Cmd_TI_UseItem(TooltipItem::Show(box, State::Default, Right));
    EXPECT_EQ(server.Expect<ITEM_USE_RANDOMBOX_REQ_C_TO_S>().ItemSerial, Serial);

    ITEM_USE_RANDOMBOX_RES_S_TO_C reply;
    // A refusal must leave the stack of five as it was.
    reply.nResult = NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT;
    Come(reply);
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_EQ(box->m_Data.nCount, 5);

    reply.nResult = NET_RESULT::RES_SUCCESS;
    // The count is taken from the reply and not counted down here: it goes from 5 to 1 at once.
    // With 1 left the panel stays open, with 0 the panel and the item are gone.
    for (int nLeft : {1, 0}) {
        reply.randomBox = {I64(Serial), I32(nLeft)};
        Come(reply);
        Advance();
        EXPECT_EQ(TooltipItem::IsShow(Right, Serial), nLeft > 0);
    }
    EXPECT_FALSE(User::GetItem(Serial));
}

TEST_F(ItemActionsTest, OnlyEnoughKeepsakesMakeAHero) {
    for (auto [strCode, bEnough] : {std::pair{"Piece0006", false}, {"Piece0030", true}}) {
        TooltipItem::Show(
            *std::ranges::find_if(
                User::Piece, [&](auto& piece) { return piece->IsValid() && piece->m_Tbl->code == strCode; }),
            State::Default, Right);
        Press(eCmd::TI_MakePiece);
        EXPECT_EQ(MsgBox::bShow(), !bEnough);
        // bEnough counts as 1 or 0 here: enough pieces send one request and show no box, too few
        // show a box and send none.
        EXPECT_EQ(std::ssize(server.TakeRest()), bEnough);
        // A box left over from the first round would spoil the check of bShow in the second.
        MsgBox::Close(true);
    }
}

TEST_F(ItemActionsTest, WhatIsPreciousIsSoldAfterAWarning) {
    TooltipItem::Show(Owned("ArmoD0002"), State::Default, Right);
    Press(eCmd::TI_SellItem_Direct);
    EXPECT_NE(MsgBox::m_This->m_Msg->Text().find(" ★★★\n"), std::string::npos);
    EXPECT_TRUE(server.TakeRest().empty());
    // Left is the button that agrees to the sale; up to here nothing has been sent.
    Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    server.Expect<SELL_ITEM_REQ_C_TO_S>();
}
