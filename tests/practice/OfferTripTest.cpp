/*
 * Goods are bought in the changing store and in an offer, and each purchase is checked by the
 * exact sum it costs. Before paying, ExpectTooPoor tries the same step without enough money. It
 * has to leave the balance as it found it, because the later comparison uses the sum noted before.
 * At the end of the first test, the tabs and the money must be the same after a new login.
 */
#include "practice/StoreTrip.h"
#include "store/CpUI_Package.h"
#include "store/CpUI_RefreshStore.h"
#include "store/Package.h"
#include "store/RefreshStore.h"
#include "tour/Market.h"

namespace {

// The changing store and the offers against the practice server, by touch alone.
class OfferTripTest : public StoreTripTest {
protected:
    void PressGoods(int nPlace) {
        Press(eCmd::RE_Store_SelectSlot, CpUI_RefreshStore::m_This->m_CpUIList->GetListIdx(nPlace));
    }
    // What the tabs show; a login must bring it back.
    static auto Shelves() {
        // Copies, not references, so that the tuple taken before the logout still holds the old
        // values when it is compared.
        List<std::pair<int, std::int64_t>> shelves;
        for (const REFRESH_STORE& tab : User::m_RefeshStore.refreshInfo)
            shelves.emplace_back(tab.nIdx, tab.info);
        return std::tuple(shelves, User::data.nGem, User::data.nMoney);
    }
};

}

TEST_F(OfferTripTest, GoodsThatChangeAreBoughtOnceWithAnyMoney) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_ToRefreshStore(0);
    ASSERT_TRUE(AdvanceUntil(CpUI_RefreshStore::IsShow));
    for (int nTab = 0; nTab < 5; ++nTab) {
        Press(eCmd::RE_SelectTab, nTab);
        // Each tab may ask for another kind of money, so balance and price follow the article's
        // own emoney.
        Row<CStoreData> article = RefreshStore::GoodsOfTab()[0];
        int nBefore = *User::GetMoney(article->emoney), nPrice = RefreshStore::PriceOf(*article);
        ExpectTooPoor(article->emoney, nPrice, [&] { PressGoods(0); });
        PressGoods(0);
        Press(eCmd::UseStore);
        ASSERT_TRUE(AdvanceUntil([] { return RefreshStore::IsBought(0); })) << article->Code;
        AdvanceFor(0.5f);
        EXPECT_EQ(*User::GetMoney(article->emoney), nBefore - nPrice) << article->Code;
        MsgBox::Close(true);
        // What is bought can't be bought again: the press must not open the question any more.
        PressGoods(0);
        EXPECT_FALSE(MsgBox::bShow());
    }
    // The loop has left tab 4 open, and this is the one that gets renewed. A changed number means
    // another set, in which place 0 is not yet bought.
    int nSet = User::m_RefeshStore.refreshInfo[4].nIdx;
    auto renew = [&] {
        Press(eCmd::RE_Product_Renewal);
        Press(eCmd::RE_Product_Renewal); // yes
    };
    ExpectTooPoor(eMoneyType::Gem, RefreshStore::PriceOfRenewal(0), renew, "STR_MESSAGE_27_13");
    renew();
    ASSERT_TRUE(AdvanceUntil([&] { return User::m_RefeshStore.refreshInfo[4].nIdx != nSet; }));
    EXPECT_FALSE(RefreshStore::IsBought(0));
    Press(eCmd::CloseMsgBox);

    auto shelves = Shelves();
    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Shelves(), shelves);
}

TEST_F(OfferTripTest, OfferIsRefusedAndAnotherTaken) {
    Program server(Serve);
    Start(Way::NewPlayer);
    OpenMarket();
    auto offer = [&](std::string_view strCode) {
        // The queue is replaced, not extended, so that no other offer can come first.
        Package::m_PackageQueue = {StoreTbl::GetData(strCode)->nIdx};
        ASSERT_TRUE(AdvanceUntil(CpUI_Package::IsShow));
        AdvanceFor(0.5f);
    };
    offer("PeStore08");
    Press(eCmd::ClosePackage);
    Press(eCmd::ClosePackage);
    EXPECT_FALSE(CpUI_Package::IsShow());

    // Noted only now, so the refused offer has no part in the sum. Just the 150 of the second one
    // may be missing at the end.
    int nGem = User::data.nGem;
    offer("PaStore01");
    ExpectTooPoor(eMoneyType::Gem, 150, [&] { Press(eCmd::SelectStore, 0); });
    Press(eCmd::SelectStore, 0);
    Press(eCmd::UseStore);
    EXPECT_TRUE(AdvanceUntil([] { return !CpUI_Package::IsShow(); }));
    EXPECT_EQ(User::data.nGem, nGem - 150);
}
