#include "practice/Trip.h"
#include "store/CpUI_Store.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "ui/commands/CpCmd.h"

namespace {

// Shopping against the practice server, by touch alone.
class StoreTripTest : public TripTest {
protected:
    void PressGoods(int nPlace) {
        constexpr int Bottom = 2;
        const CpUIList& list = *CpUI_Store::m_This->m_CpUIList;
        Ref<Object> row = list.Owner().Children()[list.GetListIdx(nPlace)];
        for (const Ref<CpCmd>& button : row->GetAllBelow<CpCmd>())
            if (button->Cmd() == eCmd::SelectStore && button->Value[1] == Bottom) Tap(&button->Owner());
        AdvanceFor(1);
    }
    // What the box says, which closes.
    std::string Told() {
        std::string strText = MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
        MsgBox::Close(true);
        AdvanceFor(0.5f);
        return strText;
    }
    static int Tickets() { return User::GetItemCount(ItemTbl::GetData("RaidTick0")->wIdx); }
};

}

TEST_F(StoreTripTest, BuysForGemsAndGoesWithoutWhenPoorOrLaden) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenStore(static_cast<int>(eStore::Potion));
    AdvanceFor(0.5f);
    constexpr int Ticket = 3, Price = 30;
    int nGem = User::data.nGem, nTickets = Tickets();
    PressGoods(Ticket);
    Press(eCmd::UseStore);
    ASSERT_TRUE(AdvanceUntil([&] { return Tickets() == nTickets + 10 && User::data.nGem == nGem - Price; }));
    Press(eCmd::CloseMsgBox);

    Press(eCmd::OpenStore, static_cast<int>(eStore::Gold));
    int nGold = User::data.nMoney;
    PressGoods(0);
    Press(eCmd::UseStore);
    ASSERT_TRUE(AdvanceUntil([&] { return User::data.nMoney == nGold + 20'000; }));
    Press(eCmd::CloseMsgBox);

    // Too poor, and with a full bag
    Press(eCmd::OpenStore, static_cast<int>(eStore::Potion));
    nGem = std::exchange(User::data.nGem, Price - 1);
    PressGoods(Ticket);
    EXPECT_NE(Told(), "");
    User::data.nGem = nGem;
    U8 places = std::exchange(User::data.byItemSlotCnt, U8(0));
    PressGoods(Ticket);
    EXPECT_NE(Told(), "");
    User::data.byItemSlotCnt = places;

    // What the game doesn't know, the server does.
    Press(eCmd::OpenStore, static_cast<int>(eStore::Gold));
    for (int i = 0; i < 3; ++i) {
        PressGoods(3); // for 500 gems
        Press(eCmd::UseStore);
        ASSERT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem - 500 * (i + 1); }));
        Press(eCmd::CloseMsgBox);
    }
    nGem = std::exchange(User::data.nGem, 10'000);
    nGold = User::data.nMoney;
    PressGoods(3);
    Press(eCmd::UseStore);
    AdvanceFor(1);
    EXPECT_NE(Told(), "");
    EXPECT_EQ(User::data.nMoney, nGold);
}
