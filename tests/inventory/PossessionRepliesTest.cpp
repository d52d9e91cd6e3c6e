#include "battle/Stage.h"
#include "crafting/CpResetItemOption.h"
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
    Add(999, 3); // nobody knows it
    EXPECT_EQ(SerialsIn(User::m_aUnit), Serials({1}));
    EXPECT_EQ(SerialsIn(User::m_aPet), Serials({2}));
}

TEST_F(PossessionRepliesTest, RefusedPurchaseChangesNothing) {
    User::data.nGem = 40;
    User::data.byItemSlotCnt = 50;
    ADD_ITEMSLOT_RES_S_TO_C res;
    res.nResult = 28;
    Come(res);
    EXPECT_EQ(User::data.nGem, 40);
    EXPECT_EQ(User::data.byItemSlotCnt, 50);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MESSAGE_27_6"));

    res.nResult = 0;
    res.nGem = 30;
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
    res.nResult = 1;
    Come(res);
    EXPECT_EQ(User::GetItem(5)->m_Data.nCount, 2);
    EXPECT_EQ(User::data.nSp, 0);

    res.nResult = 0;
    Come(res);
    EXPECT_EQ(User::GetItem(5)->m_Data.nCount, 1);
    EXPECT_EQ(User::data.nSp, 80);
    Come(res);
    EXPECT_FALSE(User::GetItem(5));
}

// The player has a sword and two kinds of tickets, and has paid with the second.
class ResetOptionTest : public PossessionRepliesTest {
protected:
    static constexpr int Ticket = 11;

    ResetOptionTest() {
        LoadTable("ItemData", "wIdx\tcode\titemType\n11\tTicket\tResetOptionTicket\n");
        User::AddItem(MakeItem(Ticket, 6, 3), false);
        User::AddItem(MakeItem(Ticket, 7, 1), false);
        User::AddItem(MakeItem(Sword, 70), false);
        CpResetItemOption::m_eResetCostkind = CpResetItemOption::eResetCostKind::Ticket;
        CpResetItemOption::m_ResetTicketSerial = 7;
        CpResetItemOption::m_nTicketIndex = 1;
    }
    static void ComeNewOptions(int nResult = 0) {
        ITEM_RESET_OPTION_RES_S_TO_C res;
        res.nResult = nResult;
        res.ItemData = MakeItem(Sword, 70);
        res.ItemData.aOptionType[0] = 0;
        res.ItemData.aOptionValue[0] = 12;
        res.nMoney = 500;
        Come(res);
    }
};

TEST_F(ResetOptionTest, ItemChangesAndTheTicketIsTaken) {
    std::swap(User::Item[0], User::Item[1]); // sorted meanwhile
    ComeNewOptions();
    Shared<CItem> sword = User::GetItem(70);
    EXPECT_EQ(sword->m_Data.aOptionType[0], 0);
    EXPECT_EQ(Store::m_ResetItem, sword);
    EXPECT_EQ(Store::m_BaseItem->m_Data.aOptionType[0], 255);
    EXPECT_EQ(User::data.nMoney, 500);
    EXPECT_FALSE(User::GetItem(7));
    EXPECT_EQ(User::GetItem(6)->m_Data.nCount, 3);
}

TEST_F(ResetOptionTest, NotedPlaceCountsOnlyWhileItHoldsATicket) {
    CpResetItemOption::m_ResetTicketSerial = 99;
    CpResetItemOption::m_nTicketIndex = 0;
    ComeNewOptions();
    EXPECT_EQ(User::GetItem(6)->m_Data.nCount, 2);
    CpResetItemOption::m_nTicketIndex = 2;
    ComeNewOptions();
    EXPECT_EQ(User::GetItem(70)->m_Data.nCount, 1);
}

TEST_F(ResetOptionTest, RefusalKeepsOptionsGoldAndTicket) {
    ComeNewOptions(3);
    EXPECT_EQ(User::GetItem(70)->m_Data.aOptionType[0], 255);
    EXPECT_TRUE(User::GetItem(7));
    EXPECT_EQ(User::data.nMoney, 0);
}
