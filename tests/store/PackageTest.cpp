/*
 * Tests the offers that open by themselves in the lobby. Entering a stage may put an offer into
 * Package::m_PackageQueue, and Package::Update, called once a frame, opens the first one as soon
 * as nothing else claims the player. Closing or buying it changes its entry in
 * User::data.aStorePackage, which decides whether it comes again. Most tests put an offer into the
 * queue themselves, let time pass with Wait and see whether CpUI_Package is open.
 */
#include "store/Package.h"

#include "account/VideoAds.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "help/CpUI_HelpMsgBox.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "store/CpUI_Package.h"
#include "store/RefreshStore.h"
#include "store/Store.h"
#include "support/AnsweredTest.h"
#include "tour/Market.h"

namespace {

class PackageTest : public AnsweredTest {
protected:
    // Package keeps its state in statics, so queue, standby and the player's entries are cleared
    // here; otherwise an offer of one test could open in the next. The market must be open, since
    // offers are dropped without it.
    PackageTest() {
        UIMgr::Show(eUI::Lobby);
        User::data.aStorePackage = {};
        User::m_aPeriodTime = {};
        Package::Forget();
        Package::m_bStandby = false;
        OpenMarket();
    }
    static STORE_PACKAGE& State(eStorePackage kind) { return User::data.aStorePackage[kind]; }
    // Puts the player into a stage and lets Package decide about an offer. byState belongs to the
    // stage, not to the offer: 0 is a first visit.
    static void Enter(std::string_view strStage, int byState = 0) {
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = StageTbl::GetData(strStage);
        Stage::m_Stage->m_Data.byState = byState;
        Package::Set_StagePackage();
    }
    // The offers that wait, by their codes.
    static List<std::string_view> Waiting() {
        List<std::string_view> codes;
        // Reading empties the queue, so each call tells just what has been added since the last
        // one.
        for (int nIdx : std::exchange(Package::m_PackageQueue, {}))
            codes.push_back(StoreTbl::GetData(nIdx)->Code);
        return codes;
    }
    // Goes past the conditions that stages set and queues the offer directly. Those that Update
    // checks, such as level and market, still hold.
    static void Offer(std::string_view strCode) {
        Package::m_PackageQueue.push_back(StoreTbl::GetData(strCode)->nIdx);
    }
    // Frames pass as in the running game.
    void Wait(float fSeconds) {
        // Update has to run after each single frame. One long step would give it a single chance,
        // and waiting times that it counts would not pass.
        for (float fTime = 0; fTime < fSeconds; fTime += Playing::FrameLength) {
            AdvanceFrames(1);
            Package::Update();
        }
    }
};
using Codes = List<std::string_view>;
using enum eStorePackage;

}

TEST_F(PackageTest, FirstVisitsBringUpOffers) {
    State(FristLevelUp).byState = 1;
    // Both stages bring the same offer on a first visit, the second time although it has been
    // shown before.
    Enter("Stage1004");
    EXPECT_EQ(Waiting(), Codes{"PaStore00"});
    Enter("Stage1009");
    EXPECT_EQ(Waiting(), Codes{"PaStore00"});
    EXPECT_EQ(State(Start).byState, 2);
    // Two stages later once more, and then not again
    Enter("Stage1000", 1);
    EXPECT_EQ(Waiting(), Codes());
    // With byState 1 the visits are counted: the first brings nothing, the second the offer, the
    // third nothing more.
    Enter("Stage1009", 1);
    EXPECT_EQ(Waiting(), Codes{"PaStore00"});
    Enter("Stage1000", 1);
    EXPECT_EQ(Waiting(), Codes());
    // A first visit to this stage brings the other offer, even after the first one has had its
    // last turn.
    Enter("Stage2009");
    EXPECT_EQ(Waiting(), Codes{"PaStore01"});
}

TEST_F(PackageTest, NewDayBringsBackWhatWasntBought) {
    // Start falls from 4 back to 2 and Special from 1 to 0, so both can be offered again.
    // FristLevelUp has its second field filled as well and keeps its 1.
    State(Start) = {U8(4)};
    State(FristLevelUp) = {U8(1), U8(1)};
    State(Special) = {U8(1)};
    Package::Init_DailyPackage();
    EXPECT_EQ(State(Start).byState, 2);
    EXPECT_EQ(State(FristLevelUp).byState, 1);
    EXPECT_EQ(State(Special).byState, 0);
    // The new state goes to the server too; otherwise the next login would bring back the old one.
    EXPECT_EQ(server.Expect<UPDATE_STORE_PACKAGE_REQ_C_TO_S>().aPackage[0].byState, 2);
}

TEST_F(PackageTest, OffersComeAfterASessionThatEndedWhileSomebodyTalked) {
    CpUI_QuestMent::Show(true, {}, false);
    Offer("PaStore00");
    Wait(1.5f);
    EXPECT_FALSE(CpUI_Package::IsShow());
    // The window is destroyed, not closed by Show(false), as when a session ends. Whoever waits
    // for it to close must notice that it no longer exists.
    Destroy(&CpUI_QuestMent::m_This->Owner());
    Wait(1.5f);
    EXPECT_TRUE(CpUI_Package::IsShow());
}

TEST_F(PackageTest, OffersWaitUntilNobodyIsBusy) {
    Offer("PaStore00");
    // Standby, video, message box, help and a foreign screen hold the offer back in turn. No frame
    // passes between lifting one and setting the next, so the offer gets no gap to open in.
    Package::m_bStandby = true;
    Wait(1.5f);
    Package::m_bStandby = false;
    VideoAds::m_bPlaying = true;
    Wait(1.5f);
    VideoAds::m_bPlaying = false;
    MsgBox::Notice("Buy this?");
    Wait(1.5f);
    MsgBox::Close(true);
    CpUI_HelpMsgBox::Show(true, 0);
    Wait(1.5f);
    CpUI_HelpMsgBox::Show(false);
    UIMgr::Show(eUI::Inven_Item);
    Wait(1.5f);
    EXPECT_FALSE(CpUI_Package::IsShow());
    UIMgr::Show(eUI::Lobby);
    Wait(1.5f);
    EXPECT_TRUE(CpUI_Package::IsShow());
    // It makes room for another screen, and comes back.
    UIMgr::Show(eUI::Inven_Item);
    // A few frames are enough to put the offer away. It isn't used up by that and needs no new
    // entry in the queue to return.
    Wait(0.1f);
    EXPECT_FALSE(CpUI_Package::IsShow());
    UIMgr::Show(eUI::Lobby);
    Wait(1.5f);
    EXPECT_TRUE(CpUI_Package::IsShow());
}

TEST_F(PackageTest, OffersWaitUntilThePlayerHasSeenWhatHeGot) {
    Offer("PaStore00");
    // Two hindrances in a row: the rewards being shown, and the hero who is revealed after them.
    RewardSys::Begin(RewardSys::eType::Reward);
    Wait(1.5f);
    RewardSys::End();
    Store::RevealHero(UnitTbl::GetData("Sivra0005"));
    Wait(6); // also when she stands there
    Store::CloseStoreReward();
    // No frame has passed since the reveal was closed, so the offer can't be there yet; it comes
    // with the next Wait.
    EXPECT_FALSE(CpUI_Package::IsShow());
    Wait(1.5f);
    EXPECT_TRUE(CpUI_Package::IsShow());
}

TEST_F(PackageTest, OffersComeAfterTheArenasFirstLesson) {
    User::data.nTutorialQuater = 1;
    // All bits but one are set, so the arena's first lesson is the single one still to come.
    User::data.nTutorialInfo = ~Tutorial::BitOf(eTutorial_1::Battle_Arena_0);
    Offer("PaStore00");
    UIMgr::Show(eUI::Lobby);
    // Long enough for the lesson to start. It goes before the waiting offer, which must not be
    // lost by it.
    Wait(4);
    ASSERT_TRUE(CpUI_QuestMent::IsShow());
    while (CpUI_QuestMent::IsShow()) Tutorial::ProcTutorial();
    // The lesson may have led elsewhere, and offers open in the lobby only.
    UIMgr::Show(eUI::Lobby);
    Wait(1.5f);
    EXPECT_TRUE(CpUI_Package::IsShow());
}

TEST_F(PackageTest, OneOfferFollowsTheOther) {
    Offer("PaStore00");
    Offer("PaStore01");
    Wait(1.5f);
    // PackWind0 belongs to the second offer, which must wait its turn.
    EXPECT_NE(Package::m_PackageData->szCode, "PackWind0");
    Press(eCmd::ClosePackage);
    SayYes();
    // Closing doesn't pull up the next offer at once; it takes its time like the first.
    EXPECT_FALSE(CpUI_Package::IsShow());
    Wait(1.5f);
    EXPECT_EQ(Package::m_PackageData->szCode, "PackWind0");
}

TEST_F(PackageTest, NobodyIsOfferedWhatIsntForHim) {
    User::data.byLevel = 4; // from 5 on
    Offer("PeStore08");
    // A goal of 1 marks the offer as bought.
    State(Start).byGoal = 1;
    Offer("PaStore00");
    // Time for both offers to be taken up, one after the other.
    Wait(3);
    OpenMarket(""); // the market has closed
    Offer("PaStore09");
    Wait(1.5f);
    EXPECT_FALSE(CpUI_Package::IsShow());
    // Offers that don't fit are thrown away, not kept for later.
    EXPECT_EQ(Waiting(), Codes());
}

TEST_F(PackageTest, RefusingAsksAndGivesBackWhatWasToBeBought) {
    // Store::m_StoreData is shared by all that sells something, so an offer has to leave it alone
    // when it opens and put it back when it is refused.
    Row<CStoreData> before = Store::m_StoreData = StoreTbl::GetData("Potion000");
    Offer("PaStore00");
    Wait(1.5f);
    EXPECT_EQ(Store::m_StoreData, before); // an advert that is still to be paid pays for the right thing
    // Stands for the player having chosen to buy, which puts the offer in the place of the potion.
    Store::m_StoreData = StoreTbl::GetData("PaStore00");
    Press(eCmd::ClosePackage);
    ASSERT_TRUE(CpUI_Package::IsShow());
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "Close this offer?\nIt will come back another time.");
    SayYes();
    EXPECT_FALSE(CpUI_Package::IsShow());
    EXPECT_EQ(Store::m_StoreData, before);
    // The refusal is reported, so the server knows the state of the offer.
    server.Expect<UPDATE_STORE_PACKAGE_REQ_C_TO_S>();
}

TEST_F(PackageTest, OfferPaidAtTheAppMarketIsOverWhateverWasOrderedBefore) {
    // One whole purchase: the offer opens, is ordered and paid, and must then be marked as bought
    // and closed. The entry is cleared first, since a bought offer would not open again.
    auto buyAtMarket = [&](eMoneyType named) {
        State(Start) = {};
        Offer("PaStore00");
        Wait(1.5f);
        Press(eCmd::SelectStore);
        SayYes();
        USE_STORE_RES_S_TO_C paid{{I32(NET_RESULT::RES_STORE_PERIOD)}};
        paid.byCostType = U8(int(named));
        Come(paid);
        MsgBox::Close(true);
        EXPECT_EQ(State(Start).byGoal, 1);
        EXPECT_FALSE(CpUI_Package::IsShow());
    };
    constexpr eMoneyType None{}; // which is gold as well
    buyAtMarket(None);

    Row<CStoreData> forGold = StoreTbl::GetData("Change090");
    RefreshStore::m_Type = eRefreshStore::Tab0;
    RefreshStore::m_aStoreData[RefreshStore::m_Type] = {forGold};
    // This order is refused but was the last one sent. Gold has the value 0, so a market reply
    // that names no money looks like one for this order, and must still be taken for the offer.
    Store::SendUseStore(forGold, 0);
    Come(USE_STORE_RES_S_TO_C{{I32(NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT)}});
    MsgBox::Close(true);
    buyAtMarket(None);

    // The same after a draw, with a reply that names gems.
    Store::SendUseStore(StoreTbl::GetData("DrawHero01"), 0);
    Come(USE_STORE_GACHA_RES_S_TO_C());
    MsgBox::Close(true);
    buyAtMarket(eMoneyType::Gem);
}

TEST_F(PackageTest, EachOfThreeButtonsBuysItsOwn) {
    Offer("PaStore09");
    Wait(1.5f);
    constexpr std::string_view codes[] = {"PaStore09", "PaStore10", "PaStore11"};
    for (int k = 0; k < 3; ++k) {
        // The second argument is the button: 0, 1 and 2 choose PaStore09, 10 and 11.
        Press(eCmd::SelectStore, k);
        EXPECT_EQ(Store::m_StoreData->Code, codes[k]);
        MsgBox::Close(true);
    }
    // Another purchase doesn't use it up.
    Package::Bought(StoreTbl::GetData("Potion000"));
    EXPECT_TRUE(CpUI_Package::IsShow());
    // One of the three is enough to end the whole offer.
    Package::Bought(StoreTbl::GetData("PaStore10"));
    EXPECT_FALSE(CpUI_Package::IsShow());
    EXPECT_EQ(State(Special).byGoal, 1);
}
