/*
 * Tests the store from the button to the reply. Pressing goods sets Store::m_StoreData and, when
 * money, room and time allow, opens a question; yes sends a request to the game server, or a
 * payment to the app market for goods that cost real money. The reply then brings the thanks, a
 * refusal or a changed list. The helpers of the fixture find slots by their place in the open
 * window, so a test opens a tab first. Clocks matter throughout: free draws, adverts and passes
 * are times in User that are compared with the server's time.
 */
#include "data/Table.h"
#include "help/CpUI_HelpMsgBox.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "party/Party.h"
#include "platform/scene/Collider.h"
#include "platform/services/RewardedVideo.h"
#include "platform/services/ServiceCalls.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/CpUI_Quest.h"
#include "store/CpUI_Store.h"
#include "store/CpUI_Store_Item.h"
#include "store/Goods.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipExplore.h"
#include "tour/Market.h"
#include "ui/commands/Commands.h"

namespace {

// All in seconds, like the times of the server.
constexpr int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
// The buttons of a slot, by the numbers that Cmd_SelectStore takes. The request carries the same
// number as nTimeType.
constexpr int Top = 0, Free = 1, Bottom = 2;

class StoreTest : public AnsweredTest {
protected:
    StoreTest() {
        // Clears what an earlier test has bought for a time, which would otherwise block goods
        // here.
        Store::Init();
        User::m_aPeriodTime = {};
    }

    static void Open(eStore tab) { Cmd_OpenStore(static_cast<int>(tab)); }
    // Inside the fixture this name hides the container of the same name, which is why the tests
    // write ::List for that one.
    static const CpUIList& List() { return *CpUI_Store::m_This->m_CpUIList; }
    // A place isn't the index of a child: GetListIdx translates it. The slot is reached through
    // the open window, so this fails before Open.
    static const CpUI_Store_Item& Slot(int nPlace) {
        return *List().Owner().Children()[List().GetListIdx(nPlace)]->Get<CpUI_Store_Item>();
    }
    static std::string_view FirstGoods() { return CpUI_Store::m_This->GoodsAt(List().GetListIdx(0))->Code; }
    // Calls the command itself, so it also reaches goods whose button isn't active.
    static void PressGoods(int nPlace, int nButton) { Cmd_SelectStore(List().GetListIdx(nPlace), nButton); }
};

}

TEST_F(StoreTest, QuestsThatAskForDrawsLeadThere) {
    // Static, so the lambda can fill it without capturing anything.
    static ::List<Row<CQuestData>> quests;
    DataTblMgr::Load<CQuestData>("_bin_QuestData", [](const CQuestData& quest) { quests.push_back(&quest); });
    for (Row<CQuestData> quest : quests) {
        EXPECT_NE(quest->eNaviType, eQuestNaviType::Make) << quest->Code << " leads nowhere";
        EXPECT_NE(quest->eNaviType, eQuestNaviType::CardMix) << quest->Code << " leads nowhere";
        // Only quests that ask for draws are followed. Their link must end on a tab that sells
        // draws, whichever one it is.
        if (quest->ePurpose != eQuestGoal::Use_Gacha) continue;
        TooltipExplore::MoveToStage(quest->eNaviType);
        EXPECT_TRUE(Store::IsDraw(CpUI_Store::m_UIState)) << quest->Code;
    }
}

TEST_F(StoreTest, OneTabIsLitWhereverItOpens) {
    for (eStore tab : {eStore::Gold, eStore::GHero, eStore::GPet}) {
        Open(tab);
        auto isLit = [](const Ref<Sprite>& each) { return each->PictureName() == "TabOn"; };
        // More than one would mean that the tab shown before hasn't been put out.
        EXPECT_EQ(std::ranges::count_if(CpUI_Store::m_This->m_aTab, isLit), 1);
    }
}

TEST_F(StoreTest, AsksForThePriceAndSellsWhatItAskedFor) {
    Open(eStore::Potion);
    PressGoods(3, Bottom);
    EXPECT_EQ(MsgBox::m_This->m_Title->Text(), "Quick Battle Ticket\u00a0×10");
    EXPECT_TRUE(MsgBox::m_This->m_Msg->Text().ends_with("\nBuy this for 30 gems?"));
    // The question was asked for Potion003. Its answer must go by what was asked, not by the
    // shared m_StoreData, or the player would pay for something else.
    Store::m_StoreData = StoreTbl::GetData("Potion006"); // whoever has chosen that meanwhile
    SayYes();
    auto req = Answer<USE_STORE_REQ_C_TO_S>();
    EXPECT_EQ(req.wStoreIdx, StoreTbl::GetData("Potion003")->nIdx);
    EXPECT_EQ(MsgBox::m_This->m_Title->Text(), "Quick Battle Ticket\u00a0×10");
    EXPECT_EQ(Told(), "Thank you! It's yours.");
}

TEST_F(StoreTest, ThanksNameWhatHasComeWhateverIsChosenMeanwhile) {
    Open(eStore::Potion);
    PressGoods(0, Bottom);
    SayYes();
    // Pressed between the order and its reply. The thanks have to name the first article, so the
    // order must remember its goods by itself.
    PressGoods(6, Bottom);
    Answer<USE_STORE_REQ_C_TO_S>();
    EXPECT_EQ(MsgBox::m_This->m_Title->Text(), "Stamina Tonic");
}

TEST_F(StoreTest, WhoeverIsTooPoorIsTold) {
    // One article for each kind of money, so a check against the wrong purse shows up.
    const std::pair<std::string_view, eMoneyType> cases[] = {{"Potion000", eMoneyType::Gem},
                                                             {"DrawHeroC", eMoneyType::HeroCoin},
                                                             {"Change090", eMoneyType::Gold},
                                                             {"GuildGo00", eMoneyType::GuildCoin}};
    for (auto [strCode, money] : cases) {
        Row<CStoreData> goods = StoreTbl::GetData(strCode);
        // Exactly the price is enough; one less is refused with a message.
        User::SetMoney(money, static_cast<int>(goods->fCost));
        EXPECT_TRUE(Store::CheckMoney(goods)) << strCode;
        User::SetMoney(money, static_cast<int>(goods->fCost) - 1);
        EXPECT_FALSE(Store::CheckMoney(goods)) << strCode;
        EXPECT_TRUE(Told().starts_with("Not enough")) << strCode;
    }
    Open(eStore::GHero);
    // The gems were left one short of a price by the loop, which must not stop a free draw.
    PressGoods(0, Free); // costs nothing
    EXPECT_EQ(server.Expect<USE_STORE_REQ_C_TO_S>().nTimeType, Free);
}

TEST_F(StoreTest, LowerButtonOfADrawBuysEleven) {
    // Enough for the dearest draw, so that a lack of gems can't get in the way of the question.
    User::SetMoney(eMoneyType::Gem, 100'000);
    for (eStore tab : {eStore::GHero, eStore::GItem, eStore::GCard}) {
        Open(tab);
        // The slot holds the single draw, and the lower button stands for its partner of eleven:
        // both price and order must come from there.
        EXPECT_EQ(Slot(0).m_Bottom.m_ulCost->Text(),
                  ToText(Goods::OfLowerButton(Store::m_aItem[tab][0])->fCost, "n0"));
        PressGoods(0, Bottom);
        EXPECT_EQ(Store::m_StoreData->itemType, eRewardType::Gacha_11);
        MsgBox::Close(true);
    }
    Open(eStore::GPet);
    // Pets have a slot of their own for eleven, so here the lower button buys the article of the
    // slot itself.
    PressGoods(1, Bottom);
    EXPECT_EQ(Store::m_StoreData->Code, "DrawPets11");
}

TEST_F(StoreTest, NothingIsSoldWithoutRoomForIt) {
    // Ties an article to the room it needs: how many places, which field of the player holds their
    // number and who counts the empty ones.
    struct Case {
        std::string_view strCode;
        int nNeeded;
        U8 USER_DATA::*places;
        int (*CountEmpty)();
        std::string_view strTold;
    };
    constexpr std::string_view Heroes = "Please make room for new heroes first.",
                               Pets = "Please make room for new pets first.",
                               Items = "Please make room in your item bag first.",
                               Cards = "Please make room in your card album first.";
    const Case cases[] = {
        {"DrawHero01", 1, &USER_DATA::byUnitSlotCnt, User::GetEmptyUnitSlotCnt, Heroes},
        {"DrawHero11", 11, &USER_DATA::byUnitSlotCnt, User::GetEmptyUnitSlotCnt, Heroes},
        {"Change099", 1, &USER_DATA::byUnitSlotCnt, User::GetEmptyUnitSlotCnt, Heroes},
        {"DrawPets00", 1, &USER_DATA::byPetSlotCnt, User::GetEmptyPetSlotCnt, Pets},
        {"DrawPets11", 11, &USER_DATA::byPetSlotCnt, User::GetEmptyPetSlotCnt, Pets},
        {"Potion000", 1, &USER_DATA::byItemSlotCnt, User::GetEmptyItemSlotCnt, Items},
        {"DrawItem11", 11, &USER_DATA::byItemSlotCnt, User::GetEmptyItemSlotCnt, Items},
        {"Change121", 1, &USER_DATA::byCardSlotCnt, User::GetEmptySlotCnt, Cards},
    };
    for (const Case& c : cases) {
        Row<CStoreData> goods = StoreTbl::GetData(c.strCode);
        // Makes the empty places equal to the need. With 20 empty and 11 needed, 11 - 20 = -9 is
        // added and 11 remain. The count is taken anew each time, so cases that share a field
        // don't disturb one another.
        User::data.*c.places += c.nNeeded - c.CountEmpty();
        EXPECT_TRUE(Store::InvenCheck(goods)) << c.strCode << Told();
        // One place less, and the same article is refused with the text for its kind.
        User::data.*c.places -= 1;
        EXPECT_FALSE(Store::InvenCheck(goods)) << c.strCode;
        EXPECT_EQ(Told(), c.strTold);
    }
    EXPECT_TRUE(Store::InvenCheck(StoreTbl::GetData("GoldSto00"))); // gold needs none
}

TEST_F(StoreTest, RefusedPurchaseChangesNothingAndSaysWhy) {
    Open(eStore::Potion);
    PressGoods(0, Bottom);
    SayYes();
    using enum NET_RESULT;
    for (auto [result, strTold] :
         {std::pair(RES_ITEM_INVEN_NEED_EMPTY_SLOT, "Please make room in your item bag first."),
          std::pair(RES_WANT_FOR_GEM, "Not enough gems. Quests, victories and the store bring more."),
          std::pair(RES_BREAK, "That didn't work. Please try again.")}) {
        // The refusal carries a time as well. It must not be taken over, or the player would own a
        // pass that he never got.
        USE_STORE_RES_S_TO_C res{.aPeriodTime = {I64(1)}};
        res.nResult = static_cast<int>(result);
        Come(res);
        EXPECT_EQ(Told(), strTold);
        EXPECT_EQ(User::m_aPeriodTime[0], 0);
    }
}

TEST_F(StoreTest, WhatLastsCanBeHadAgainWhenItEnds) {
    // Each row gives a kind of article, the pass it depends on, the seconds left, whether it can
    // be bought, and what its button says.
    struct Case {
        int nTimeType;
        eStorePeriod period;
        std::int64_t nLeft;
        bool bSold;
        std::string_view strButton;
    };
    using enum eStorePeriod;
    const Case cases[] = {
        {5, Period, 2 * Day + 1, false, "2 d left"}, {5, PremiumPeriod, 2 * Day, false, "2 d left"},
        {17, Period, 2 * Day - 1, true, "US$ 0.99"}, {8, PowerUp, 3 * Hour, false, "3 h left"},
        {11, Month, 1, false, "US$ 0.99"},           {11, Month, 0, true, "US$ 0.99"},
        {18, UpdatePack, Day, true, "US$ 0.99"},
    };
    OpenMarket("US$ 0.99");
    // A copy, so that changing its type leaves the table's own row as it is.
    CStoreData goods = *StoreTbl::GetData("Period000");
    Open(eStore::Package);
    for (const Case& c : cases) {
        goods.nTimeType = c.nTimeType;
        User::m_aPeriodTime = {};
        User::m_aPeriodTime[c.period] = User::ServerTime() + c.nLeft;
        EXPECT_EQ(Store::TimeCheck(&goods), c.bSold) << c.nTimeType;
        // The check speaks up itself when it refuses and stays silent otherwise.
        EXPECT_EQ(Told(), c.bSold ? "" : KW::Get("STR_MSG_PACKAGE03"));
        Ref<CpUI_Store_Item> slot = List().Owner().Children()[0]->Get<CpUI_Store_Item>();
        slot->UpdateUI(&goods);
        EXPECT_EQ(slot->m_Bottom.m_ulCost->Text(), c.strButton);
    }
}

TEST_F(StoreTest, WhatIsSoldOnceIsGoneAfterwards) {
    Open(eStore::Package);
    EXPECT_EQ(FirstGoods(), "PaStore00");
    USE_STORE_RES_S_TO_C res;
    // For a purchase this code is a success: it says that the times of the passes have changed and
    // are to be taken over.
    res.nResult = static_cast<int>(NET_RESULT::RES_STORE_PERIOD);
    // As a time, 5 is long past. The article goes because the entry is filled at all, not because
    // it is still running.
    res.aPeriodTime[eStorePeriod::UpdatePack] = 5;
    Come(res);
    EXPECT_EQ(FirstGoods(), "PaStore01");
}

TEST_F(StoreTest, MoneyIsForTheAppMarketWhenThereIsOne) {
    constexpr int Handful = 2; // behind the two that last a month
    Open(eStore::Gem);
    // Without prices from the market the slot must not promise anything, and pressing it ends in a
    // message instead of a question.
    EXPECT_EQ(Slot(Handful).m_Bottom.m_ulCost->Text(), "Not for sale");
    PressGoods(Handful, Bottom);
    EXPECT_EQ(Told(), "The app store has nothing for sale at the moment. Please try again later.");

    OpenMarket("US$ 0.99");
    // The list was drawn before the market opened, so it has to be filled again to show prices.
    CpUI_Store::UpdateList();
    EXPECT_EQ(Slot(Handful).m_Bottom.m_ulCost->Text(), "US$ 0.99");
    PressGoods(Handful, Bottom);
    // Reading also empties the record, so that after the answer only the payment is left in it.
    ServiceCalls::Read();
    SayYes();
    EXPECT_EQ(ServiceCalls::Read(), ::List<std::string>{"Payment.Buy umbrick.1"});
    // Real money goes to the app market alone; the game server hears nothing of it at this point.
    EXPECT_TRUE(server.TakeRest().empty());

    // A level-up pack is asked about as well, and only where its quests are shown.
    User::data.byLvUpPack_1 = 0;
    // The command takes the pack from the tab that is shown, so the tab has to be set first.
    CpUI_Quest::m_UIState = CpUI_Quest::LvUpPack_1;
    Cmd_QU_BuyLvUpPackage();
    EXPECT_TRUE(ServiceCalls::Read().empty() || MsgBox::bShow());
    SayYes();
    EXPECT_EQ(ServiceCalls::Read(), ::List<std::string>{"Payment.Buy umbrick.18"});
    USE_STORE_RES_S_TO_C res;
    res.nResult = static_cast<int>(NET_RESULT::RES_STORE_LV_UP_PACK_1);
    // Marks the pack as owned, after which the same command must not even ask.
    Come(res);
    EXPECT_EQ(User::data.byLvUpPack_1, 1);
    MsgBox::Close(true);
    Cmd_QU_BuyLvUpPackage();
    EXPECT_FALSE(MsgBox::bShow());
}

TEST_F(StoreTest, NoButtonOffersWhatTheMarketDoesNotSell) {
    User::data.byLvUpPack_0 = 0;
    // The closed market comes first, since nothing in the loop closes it again.
    for (bool bSold : {false, true}) {
        if (bSold) OpenMarket("US$ 0.99");
        UIMgr::Show(eUI::Quest, CpUI_Quest::LvUpPack_0);
        EXPECT_EQ(CpUI_Quest::m_This->m_usBuy->Owner().Get<Collider>()->IsEnabled(), bSold);
        EXPECT_EQ(CpUI_Quest::m_This->m_ulBuy->Text(), bSold ? "Buy" : "Not for sale");
        // Leaving for the lobby also brings up the tray, whose button for passes follows the
        // market in the same way.
        UIMgr::Show(eUI::Lobby);
        EXPECT_EQ(CpUI_TrayUserInfo::m_This->m_usPeriod->Owner().IsActive(), bSold);
    }
}

TEST_F(StoreTest, FreeDrawsComeByThemselves) {
    Open(eStore::GHero);
    // The two largest units are shown: from 2 days, 1 hour and 5 minutes the minutes are dropped,
    // and 61 seconds become 1 minute and 1 second.
    const std::pair<int, std::string_view> cases[] = {{2 * Day + Hour + 5 * Minute, "Free in 2 d 1 h"},
                                                      {61, "Free in 1 min 1 s"}};
    for (auto [nLeft, strText] : cases) {
        User::data.tLastStoreFreeUnit = User::ServerTime() + nLeft;
        CpUI_Store::UpdateList();
        EXPECT_EQ(Slot(0).m_ulTimeText->Text(), strText);
        EXPECT_FALSE(Slot(0).m_goBtnFree->IsActive());
    }
    User::data.tLastStoreFreeUnit = User::ServerTime() + 3;
    CpUI_Store::UpdateList();
    // The list isn't filled again after this. The slot has to notice by itself that its time has
    // come and swap the paid button for the free one.
    AdvanceFor(5);
    EXPECT_TRUE(Slot(0).m_goBtnFree->IsActive());
    EXPECT_FALSE(Slot(0).m_Top.m_usBtn->Owner().IsActive());
}

TEST_F(StoreTest, DrawThatHasBecomeFreeBehindTheQuestionIsFree) {
    Open(eStore::GHero);
    User::data.tLastStoreFreeUnit = User::ServerTime() + 2;
    // Two seconds are left, so this asks about the paid draw.
    PressGoods(0, Top);
    AdvanceFor(3);
    SayYes();
    // The time is looked at once more on yes. By then the draw is free, and the request must say
    // so rather than charge gems.
    EXPECT_EQ(server.Expect<USE_STORE_REQ_C_TO_S>().nTimeType, Free);
}

TEST_F(StoreTest, AdvertsTakeTheirTimeAndPromiseNothingWhereThereAreNone) {
    User::data.tLastClickAd = {};
    // The first advert has two seconds to go; the others have a time of 0 and are due.
    User::data.tLastClickAd[0] = User::ServerTime() + 2;
    Open(eStore::Advertise);
    // Due or not, an advert isn't offered while there is no video to show.
    EXPECT_EQ(Slot(1).m_Bottom.m_ulCost->Text(), KW::Get("STR_VIDEOADS_NONE"));
    RewardedVideo::Answer(VideoEnd::Finished);
    CpUI_Store::UpdateList();
    const auto& button = Slot(0).m_Bottom;
    // Two seconds are rounded up to a minute, so the button never shows 0 while there is still
    // time to wait.
    EXPECT_EQ(button.m_ulCost->Text(), "1 min");
    EXPECT_EQ(Slot(1).m_Bottom.m_ulCost->Text(), "Free");
    AdvanceFor(4);
    // The countdown ends without the list being filled again.
    EXPECT_EQ(button.m_ulCost->Text(), "Free");
}

TEST_F(StoreTest, SubscriptionsAreKnownFromTheServer) {
    // The third product is entry 2 of the array. The awaited reply also takes the player to the
    // tab of subscriptions.
    CHECK_SUBSCRIBE_RES_S_TO_C active{.byThirdProduct = U8(2)};
    ComeAwaited(active);
    EXPECT_EQ(Store::m_aProduct, (Array<bool, 5>{false, false, true, false, false}));
    EXPECT_EQ(CpUI_Store::m_UIState, eStore::Subscrible);
    // Type 16 belongs to entry 4. The purchase adds to what is known: entry 2 has to stay set.
    USE_STORE_RES_S_TO_C res{.nGachaType = I32(16)};
    res.nResult = static_cast<int>(NET_RESULT::RES_STORE_SUBSCRIBE);
    Come(res);
    EXPECT_EQ(Store::m_aProduct, (Array<bool, 5>{false, false, true, false, true}));
    MsgBox::Close(true);
    // Place 4 is the product just bought, so it is refused before any question about payment.
    PressGoods(4, Bottom);
    EXPECT_EQ(Told(), "You already have this.");
}
