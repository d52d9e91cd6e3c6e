/*
 * Tests two card windows through their static members, which the tests set by hand. One opens a
 * locked socket of an item after a question to the player; the other lays out the cards and brings
 * the touched one to the middle.
 */
#include "inventory/CardEquip.h"
#include "inventory/InvenCard.h"
#include "player/User.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

using CardEquipTest = PlayerWindowTest;

TEST_F(CardEquipTest, LockedSocketOpensWhenThePlayerAgrees) {
    ITEM_DATA sword = MakeItem(Sword, 70);
    // Only socket 1 is locked, so it is the only one whose touch may raise the question.
    sword.bLock[1] = 1;
    User::AddItem(sword, false);
    CardEquip::ClickCardSlot(1); // of nothing
    CardEquip::Item = User::GetItem(70);
    CardEquip::ClickCardSlot(0); // open already
    CardEquip::ClickCardSlot(2);
    EXPECT_FALSE(MsgBox::bShow());
    CardEquip::ClickCardSlot(1);
    // The question alone changes nothing; the lock stays until the left button is tapped.
    EXPECT_EQ(CardEquip::Item->m_Data.bLock[1], 1);
    AdvanceFor(1);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    EXPECT_EQ(CardEquip::Item->m_Data.bLock[1], 0);
}

TEST_F(CardEquipTest, CardsStandSideBySideInTheirOrder) {
    for (std::int64_t serial : {1, 2}) User::AddCard(MakeCard(serial), false);
    // Stands in for the real window: three slots for two cards, so one must stay hidden. The grid
    // is child 0 and the label child 1.
    Ref<Object> strip = Make(R"(<Panel name="view" clip="0 0 600 300" ScrollView.direction="Horizontal">
        <CpGridCard Panel="view"><CardSlot at="0 0"/><CardSlot at="220 0"/><CardSlot at="440 0"/></CpGridCard>
        <Label/></Panel>)");
    InvenCard::m_GridCard = strip->GetBelow<CpGridCard>();
    InvenCard::m_SlotCnt = strip->Child(1)->Get<Label>();
    InvenCard::m_aSlot = strip->GetAllBelow<CpUI_CardSlot>();
    InvenCard::UpdateUI();
    EXPECT_EQ(InvenCard::m_SlotCnt->Text(), fmt::format("2 / {}", User::data.byCardSlotCnt));
    EXPECT_TRUE(InvenCard::m_aSlot[1]->Owner().IsActive());
    EXPECT_FALSE(InvenCard::m_aSlot[2]->Owner().IsActive());
    InvenCard::ClickCardSlot(1);
    // There is no slot 7, so this touch must leave the second card in the middle.
    InvenCard::ClickCardSlot(7);
    EXPECT_EQ(InvenCard::m_GridCard->centeredObject(), Ref(&InvenCard::m_aSlot[1]->Owner()));
}
