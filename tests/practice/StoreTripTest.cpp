/*
 * Buys two articles through their buttons from a forked practice server and checks what becomes of
 * gems, gold and tickets. The game refuses the first purchases by itself, for want of gems or of
 * room; the last refusal has to come from the server.
 */
#include "practice/StoreTrip.h"

static int Tickets() { return User::GetItemCount(ItemTbl::GetData("RaidTick0")->wIdx); }

TEST_F(StoreTripTest, BuysForGemsAndGoesWithoutWhenPoorOrLaden) {
    constexpr std::string_view strTickets = "Potion003", strVault = "GoldSto03";
    constexpr int Price = 30, PriceOfVault = 500;
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenStore(static_cast<int>(eStore::Potion));
    AdvanceFor(0.5f);
    int nGem = User::data.nGem, nTickets = Tickets();
    Press(strTickets, eUseStore::Bottom);
    Press(eCmd::UseStore);
    ASSERT_TRUE(AdvanceUntil([&] { return Tickets() == nTickets + 10 && User::data.nGem == nGem - Price; }));
    Press(eCmd::CloseMsgBox);

    ExpectTooPoor(eMoneyType::Gem, Price, [&] { Press(strTickets, eUseStore::Bottom); });
    // With no slots the bag counts as full, whatever is in it.
    U8 places = std::exchange(User::data.byItemSlotCnt, U8(0));
    Press(strTickets, eUseStore::Bottom);
    ExpectTold("STR_MSG_ERRUNEQUIP");
    User::data.byItemSlotCnt = places;

    // What the game doesn't know, the server does.
    Press(eCmd::OpenStore, static_cast<int>(eStore::Gold));
    auto buyVault = [&] {
        Press(strVault, eUseStore::Bottom);
        Press(eCmd::UseStore);
    };
    int nGold = User::data.nMoney;
    for (nGem = User::data.nGem; nGem >= PriceOfVault; Press(eCmd::CloseMsgBox)) {
        buyVault();
        // The expected balance, lowered before the wait: 1200 gems would buy twice and leave 200.
        nGem -= PriceOfVault;
        ASSERT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem; }));
    }
    EXPECT_GT(User::data.nMoney, nGold);
    nGold = User::data.nMoney;
    // Only this process gets the gems. The server, a process of its own, still counts fewer than
    // 500.
    User::SetMoney(eMoneyType::Gem, PriceOfVault);
    buyVault();
    ExpectTold(Goods::ShortageText(eMoneyType::Gem));
    EXPECT_EQ(User::data.nMoney, nGold);
}
