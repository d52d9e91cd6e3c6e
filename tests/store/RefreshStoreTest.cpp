/*
 * Tests the counter whose goods change every three hours. Each of five tabs keeps in
 * User::m_RefeshStore which goods lie there and when they were drawn. When a tab is due, the store
 * asks the server, and the reply updates the tab and opens or refills the window. The tests set
 * back the time of a tab, look at the request, feed in a reply and read the slots. The fixture
 * makes all tabs fresh, so nothing is asked for until a test ages one.
 */
#include "store/RefreshStore.h"
#include "player/User.h"
#include "store/CpUI_RefreshStore.h"
#include "store/Store.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

namespace {

// Seconds for which drawn goods stay. A tab is due as soon as its age equals this.
constexpr int Fresh = 3 * 3600;

class RefreshStoreTest : public AnsweredTest {
protected:
    RefreshStoreTest() {
        // The tabs get the goods 1, 4, 7, 10 and 13, so a mix-up of tabs would show.
        for (int nTab = 0; nTab < 5; ++nTab)
            Tab(nTab) = {.nIdx = I32(1 + 3 * nTab), .tTime = I64(User::ServerTime())};
    }
    static REFRESH_STORE& Tab(int nTab) { return User::m_RefeshStore.refreshInfo[nTab]; }
    static CpUI_RefreshStore& Open(int nTab = 0) {
        Cmd_ToRefreshStore(nTab);
        return *CpUI_RefreshStore::m_This;
    }
    // Goes from the place on the counter to the slot behind it. The window must be open.
    static CpUI_RefreshStore_Slot& Slot(int nPlace) {
        const CpUI_RefreshStore& window = *CpUI_RefreshStore::m_This;
        return *window.m_aItem[window.m_CpUIList->GetListIdx(nPlace)];
    }
    static void PressGoods(int nPlace) {
        Press(eCmd::RE_Store_SelectSlot, CpUI_RefreshStore::m_This->m_CpUIList->GetListIdx(nPlace));
    }
};

}

TEST_F(RefreshStoreTest, GoodsAreDrawnWhereTheyAreDue) {
    Tab(1).tTime = Tab(1).tTime - Fresh;
    Cmd_ToRefreshStore(1);
    EXPECT_FALSE(CpUI_RefreshStore::IsShow()); // the reply opens it
    // A due tab sends its own number, here 1 and not its goods' number 4; tabs that aren't due
    // send -1.
    EXPECT_EQ(server.Expect<REFRESH_STORE_GACHA_REQ_C_TO_S>().aIdx,
              (Array<I32, 5>{I32(-1), I32(1), I32(-1), I32(-1), I32(-1)}));
    REFRESH_STORE_GACHA_RES_S_TO_C res{.refreshStore = User::m_RefeshStore.refreshInfo};
    // Without a new time the tab would still be due when the reply arrives.
    res.refreshStore[1].tTime = User::ServerTime();
    // Marks the tab as having new goods. Its sign stays on until the player selects the tab.
    res.aRefresh[1] = 1;
    Come(res);
    const CpUI_RefreshStore& window = *CpUI_RefreshStore::m_This;
    EXPECT_TRUE(window.m_usAlram[1]->IsActive());
    EXPECT_FALSE(window.m_usAlram[0]->IsActive());
    AdvanceFor(0.5f); // the waiting indicator fades
    Press(eCmd::RE_SelectTab, 1);
    EXPECT_FALSE(window.m_usAlram[1]->IsActive());
}

TEST_F(RefreshStoreTest, CountdownEndsWithOneRequest) {
    CpUI_RefreshStore& window = Open();
    // Leaves 12345 seconds: the draw time plus 10800 minus now. That is 3 hours (10800), 25
    // minutes (1500) and 45 seconds.
    Tab(0).tTime = User::ServerTime() + 12'345 - Fresh;
    window.OnUpdate();
    EXPECT_EQ(window.m_ulRemainTime->Text(), "03:25:45");
    Tab(0).tTime = User::ServerTime() - Fresh;
    // An open message box holds the request back, while the clock already stands at zero.
    MsgBox::Notice("Wait!");
    AdvanceFor(0.1f);
    EXPECT_EQ(window.m_ulRemainTime->Text(), "00:00:00");
    EXPECT_TRUE(server.TakeRest().empty());
    MsgBox::Close(true);
    AdvanceFor(0.1f);
    // Several frames have passed with the tab still due, yet just one request went out: the window
    // remembers that it is waiting for a reply.
    EXPECT_EQ(server.TakeRest().size(), 1u);
    // Whoever has left meanwhile isn't called back.
    UIMgr::Show(eUI::Lobby);
    Come(REFRESH_STORE_GACHA_RES_S_TO_C());
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

// The goods were drawn, but their reply went with the line. What is loaded after it says which ones they are.
TEST_F(RefreshStoreTest, GoodsThatCameWhileTheLineWasLostLieOnTheCounter) {
    CpUI_RefreshStore& window = Open();
    Tab(0).tTime = User::ServerTime() - Fresh;
    window.OnUpdate();
    // This request gets no reply of its own. The general information below has to stand in for it.
    server.Expect<REFRESH_STORE_GACHA_REQ_C_TO_S>();
    REFRESH_STORE_INFO_RES_S_TO_C info{.refreshStore = User::m_RefeshStore};
    // The goods change from 1 to 2 and their time is fresh, as after a draw.
    info.refreshStore.refreshInfo[0] = {.nIdx = I32(2), .tTime = I64(User::ServerTime())};
    Come(info);
    Row<CStoreData> article = StoreTbl::GetData(RefreshStoreTbl::GetData(std::uint16_t(2))->strCode[0]);
    EXPECT_EQ(Slot(0).m_ulName->Text(), article->Name[CurLanguage]);

    // The next ones are asked for in their time.
    Tab(0).tTime = User::ServerTime() - Fresh;
    // If the lost request still counted as under way, the counter would never ask again.
    window.OnUpdate();
    server.Expect<REFRESH_STORE_GACHA_REQ_C_TO_S>();
}

TEST_F(RefreshStoreTest, PatronsPayLess) {
    constexpr int Vip6 = 7;
    User::data.nVipGrade = Vip6;
    Open(3); // a slime for 200 gems
    // This grade takes a tenth off: 200 becomes 180.
    EXPECT_EQ(Slot(0).m_ulMoney->Text(), "180");
    EXPECT_TRUE(CpUI_RefreshStore::m_This->m_usVip->IsActive());
    // One gem less than the lower price is too little, and exactly 180 is enough. A check against
    // the full 200 would refuse the second purchase too.
    User::SetMoney(eMoneyType::Gem, 179);
    PressGoods(0);
    EXPECT_EQ(Told(), "Not enough gems. Quests, victories and the store bring more.");
    User::SetMoney(eMoneyType::Gem, 180);
    PressGoods(0);
    EXPECT_EQ(Told(), "Buy this for 180 gems?");
}

TEST_F(RefreshStoreTest, NothingIsSoldTwice) {
    Open();
    // Each bit of info is a place on the counter: 1 << 2 marks place 2 as sold.
    Come(REFRESH_STORE_BUY_RES_S_TO_C{.nStoreIdx = I32(0), .refreshStore = {.info = I64(1 << 2)}});
    EXPECT_TRUE(Slot(2).m_goLock->IsActive());
    PressGoods(2);
    EXPECT_FALSE(MsgBox::bShow());
    // Tabs run from 0 to 4. A reply for 5 must be dropped without touching the list of tabs.
    Come(REFRESH_STORE_BUY_RES_S_TO_C{.nStoreIdx = I32(5)}); // there is no such tab
}

TEST_F(RefreshStoreTest, RenewalCostsMoreEachTimeAndKeepsTheHours) {
    Open();
    // The time is kept to compare: a renewal brings new goods but doesn't move the hour at which
    // they change by themselves.
    I64 tTime = Tab(0).tTime;
    User::SetMoney(eMoneyType::Gem, 50);
    Press(eCmd::RE_Product_Renewal);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "Have new goods brought in now for 20 gems?");
    SayYes();
    server.Expect<REFRESH_STORE_RENEWAL_REQ_C_TO_S>();
    // The box is cleared away so that what is read next comes from the refusal.
    MsgBox::Close(true);
    REFRESH_STORE_RENEWAL_RES_S_TO_C refusal;
    // A refusal must leave the renewal open for another try at the same price.
    refusal.nResult = static_cast<int>(NET_RESULT::RES_WANT_FOR_GEM);
    Come(refusal);
    EXPECT_EQ(Told(), "Not enough gems. Quests, victories and the store bring more.");
    AdvanceFor(0.5f);
    Press(eCmd::RE_Product_Renewal);
    SayYes();
    server.Expect<REFRESH_STORE_RENEWAL_REQ_C_TO_S>();
    // The reply has a time of 1, which must not be taken over; the goods, the 30 gems left of 50
    // and the number of renewals are.
    Come(REFRESH_STORE_RENEWAL_RES_S_TO_C{
        .refreshStore = {.nIdx = I32(2), .tTime = I64(1)}, .nGem = I32(30), .byRefreshCnt = U8(1)});
    EXPECT_EQ(Told(), "The counter is full of new goods!");
    EXPECT_EQ(User::data.nGem, 30);
    EXPECT_EQ(Tab(0).tTime, tTime);
    EXPECT_EQ(RefreshStore::GoodsOfTab().front()->Code, "Change096");

    AdvanceFor(0.5f);
    // The second renewal costs more than the 30 gems left, so yes leads to the question about the
    // store and no request is sent.
    Press(eCmd::RE_Product_Renewal); // 40 now
    SayYes();
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "Not enough gems.\nVisit the store?");
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(RefreshStoreTest, WhoeverHasNeverBeenThereMissesNothing) {
    // A cleared tab has the time 0, which is long past three hours. It still raises no alarm,
    // since no goods were ever drawn for it.
    User::m_RefeshStore = {};
    EXPECT_FALSE(RefreshStore::RefreshStoreAlram());
    Tab(3) = {.nIdx = I32(7), .tTime = I64(User::ServerTime() - Fresh)};
    EXPECT_TRUE(RefreshStore::RefreshStoreAlram());
    // A minute younger, the tab isn't due, and the four empty ones add nothing.
    Tab(3).tTime += 60;
    EXPECT_FALSE(RefreshStore::RefreshStoreAlram());
}
