/*
 * Checks what replies of the server do to the player's data. Each test fills in a reply, hands it
 * to Come and looks at User and the message box, first for a refusal where there is one and then
 * for success.
 */
#include "battle/Stage.h"
#include "store/Store.h"
#include "support/Packets.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

class PossessionRepliesTest : public PlayerWindowTest {
protected:
    static void Add(int wIdx, std::int64_t serial) {
        ADD_UNIT_RES_S_TO_C res;
        res.Unit = MakeUnit(wIdx, serial);
        Come(res);
    }
};

}

TEST_F(PossessionRepliesTest, NewUnitsGoWhereTheyBelong) {
    Add(Knight, 1);
    Add(Cat, 2);
    // An index without a table entry must end up in neither list; the two exact comparisons below
    // cover that.
    Add(999, 3); // nobody knows it
    EXPECT_EQ(SerialsIn(User::m_aUnit), Serials({1}));
    EXPECT_EQ(SerialsIn(User::m_aPet), Serials({2}));
}

TEST_F(PossessionRepliesTest, RefusedPurchaseChangesNothing) {
    User::SetMoney(eMoneyType::Gem, 40);
    User::data.byItemSlotCnt = 50;
    ADD_ITEMSLOT_RES_S_TO_C res;
    // Any change to money or places has to wait for a result of 0. This result only brings up its
    // message.
    res.nResult = 28;
    Come(res);
    EXPECT_EQ(User::data.nGem, 40);
    EXPECT_EQ(User::data.byItemSlotCnt, 50);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MESSAGE_27_6"));

    res.nResult = 0;
    res.nGem = 30;
    // The reply carries new totals, not differences: 50 places become 60 and 40 gems become 30.
    res.wCount = 60;
    Come(res);
    EXPECT_EQ(User::data.nGem, 30);
    EXPECT_EQ(User::data.byItemSlotCnt, 60);
}

TEST_F(PossessionRepliesTest, PotionIsUsedUpWhenItWorks) {
    User::AddItem(MakeItem(Potion, 5, 2), false);
    USE_SP_POTION_RES_S_TO_C res;
    res.UseItem = 5;
    res.nSp = 80;
    // A failed use leaves both the stack and the points as they were.
    res.nResult = 1;
    Come(res);
    EXPECT_EQ(User::GetItem(5)->m_Data.nCount, 2);
    EXPECT_EQ(User::data.nSp, 0);

    res.nResult = 0;
    Come(res);
    EXPECT_EQ(User::GetItem(5)->m_Data.nCount, 1);
    EXPECT_EQ(User::data.nSp, 80);
    // The same reply again takes the second and last potion, and with it the item itself
    // disappears.
    Come(res);
    EXPECT_FALSE(User::GetItem(5));
}
