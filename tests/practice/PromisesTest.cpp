/*
 * Compares what the tables promise with what the player really gets. A test makes the client ask
 * for something, AnswerAll passes the waiting requests to the server's answers and the replies
 * back to the client, and the difference in possessions before and after must equal the promise
 * exactly. Client and server state live side by side here, as User and as player, gifts,
 * refreshStore and hall, so a test can prepare either. Open message boxes and reward displays are
 * closed after each check, since the next one reads the screen again.
 */
#include "battle/RewardSys.h"
#include "data/tables/AttendanceTbl.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "data/tables/QuestTbl.h"
#include "data/tables/RefreshStoreTbl.h"
#include "data/tables/RewTbl.h"
#include "data/tables/VipTbl.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "net/protocol/BattleRoom.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Enter.h"
#include "practice/Server.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/HallOfHeroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"
#include "practice/answers/RefreshStore.h"
#include "quests/Quest.h"
#include "rewards/ShownReward.h"
#include "social/CpUI_GiftNoteBox.h"
#include "store/RefreshStore.h"
#include "store/Store.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

namespace {

using Things = std::map<std::string, int, std::less<>>; // how many, by code

// Whatever the tables promise arrives in exactly that number, is named where the player is told of it, and
// the bar at the top shows it.
class PromisesTest : public AnsweredTest {
protected:
    PromisesTest() {
        OpenAllPlaces();
        // Set before the player enters. The store test pays its prices from these amounts, so they
        // have to outlast all its purchases.
        USER_DATA_S& data = player->data;
        data.nMoney = 5'000'000;
        data.nGem = data.nHCoin = data.nGuildCoin = 100'000;
        EnterAsPlayer();
        // Drops what entering has left waiting, so that the first check sees only its own requests
        // and news.
        server.TakeRest();
        Server::TakeTold();
        UIMgr::Show(eUI::Lobby);
    }

    // To everything that the game asks, with what the server says besides.
    void AnswerAll() {
        // News is heard after each request's replies, so the client knows of it before the next
        // request is answered.
        for (const PACKET& request : server.TakeRest()) {
            for (const PACKET& reply : Answers::To(request)) Net::Handle(LINE::GAME, reply);
            HearNews();
        }
    }
    static void HearNews() {
        for (const PACKET& news : Server::TakeTold()) Net::Handle(LINE::GAME, news);
    }

    // The position is the number of the eMoneyType, which Owned and the store test use as index,
    // so the order has to follow that enum.
    static constexpr std::string_view Money[] = {"IGold0000", "IHCoin000", "IGem00000",
                                                 "",          "IGP000000", "IGCoin000"}; // by eMoneyType
    static Things Owned() {
        Things owned;
        for (int i = 0; i < std::ssize(Money); ++i)
            owned[std::string(Money[i])] = User::GetMoney(eMoneyType(i)).value_or(0);
        // A valid item with a count of 0 still counts as one. Stacks with the same code are added
        // up: 3 and 0 make 4.
        for (const auto* places : {&User::Item, &User::Essence, &User::Piece, &User::Medal, &User::SoulStone})
            for (const Shared<CItem>& item : *places)
                if (item->IsValid())
                    owned[std::string(item->m_Tbl->code)] += std::max<int>(1, item->m_Data.nCount);
        for (const Shared<CCard>& card : User::Card)
            if (card->IsValid()) ++owned[std::string(card->m_Tbl->code)];
        for (const auto* heroes : {&User::m_aUnit, &User::m_aPet})
            for (const Shared<CUnitInfo>& hero : *heroes)
                if (hero->IsValid()) ++owned[std::string(hero->tbl->Code)];
        return owned;
    }
    // Starts from what is owned now and subtracts what was owned before. A thing that is gone is
    // created at 0 by the subscript and ends below it: 5 before and none now gives -5. Entries of
    // 0 are removed, so what remains is just what changed, wanted or not.
    static Things ChangeSince(const Things& before) {
        Things change = Owned();
        for (const auto& [strCode, nCount] : before) change[strCode] -= nCount;
        std::erase_if(change, [](const auto& thing) { return thing.second == 0; });
        return change;
    }
    // Skips inactive labels, so a text counts only if the player could see it. The bar between
    // texts keeps two neighbours from forming a word or number together.
    static std::string TextsOnScreen() {
        std::string strTexts;
        for (const Ref<Label>& label : UIMgr::Instance()->Owner().GetAllBelow<Label>(Inactive::Skip))
            strTexts += label->Text() + "|";
        return strTexts;
    }
    // Heroes are looked up first and items second. A code that is in neither table breaks the
    // second lookup, so only known codes may be passed.
    static std::string_view NameOf(std::string_view strCode) {
        Row<CUnitData> unit = UnitTbl::GetData(strCode);
        return unit ? unit->aName[CurLanguage] : ItemTbl::GetData(strCode)->aName[CurLanguage];
    }

    // Who does this gets that, and is told so; prices are below 0.
    void Expect(Things promised, const std::function<void()>& act, bool isTold = true) {
        // ChangeSince drops zeros, so a promise of 0, such as the price of something free, has to
        // go as well or the maps would differ.
        std::erase_if(promised, [](const auto& thing) { return thing.second == 0; });
        const Things before = Owned();
        act();
        AnswerAll();
        std::string strTexts = TextsOnScreen();
        // The name must be on screen from a count of 1, the number only from 2, written with the
        // separators of \"n0\". Prices are negative and pass both checks: for {hero: 1, gold:
        // -300} only the hero's name is looked for.
        for (const auto& [strCode, nCount] : isTold ? promised : Things()) {
            EXPECT_TRUE(nCount < 1 || strTexts.find(NameOf(strCode)) != strTexts.npos) << strCode;
            EXPECT_TRUE(nCount < 2 || strTexts.find(ToText(nCount, "n0")) != strTexts.npos) << strCode;
        }
        // Compares whole maps, so something extra fails the test just as something missing does.
        EXPECT_EQ(ChangeSince(before), promised);
        const CpUI_TrayUserInfo& bar = *CpUI_TrayUserInfo::m_This;
        EXPECT_EQ(bar.m_ulMoney->Text(), ToText(User::data.nMoney, "n0"));
        EXPECT_EQ(bar.m_ulGem->Text(), ToText(User::data.nGem, "n0"));
        MsgBox::Close(true);
        // CNT means that no reward is being shown. A display still running would otherwise reach
        // into the next check.
        if (RewardSys::m_eType != RewardSys::eType::CNT) RewardSys::End();
    }
};

using Gift = std::tuple<eRewardType, std::string_view, int>;

// All that any table gives away.
std::set<Gift> AllGifts() {
    // A set, so a gift of the same kind, code and count that several tables give is tried only
    // once.
    std::set<Gift> gifts;
    auto add = [&](eRewardType type, std::string_view strCode, int nCount) {
        if (IsCode(strCode)) gifts.emplace(type, strCode, nCount);
    };
    // Days are numbered from 1, and the first one without a row ends the loop.
    for (int i = 1; Row<CAttendanceData> day = AttendanceTbl::GetData(i); ++i)
        add(day->rewardType, day->RewardCode, day->nRewardValue);
    for (int i = 1; i <= VipTbl::GetCount(); ++i)
        for (const CVipGift& gift : VipTbl::GetData(static_cast<std::uint16_t>(i))->aGift)
            add(gift.nKind, gift.Code, gift.nCount);
    // The rows are used without a check, so these four tables need a row for each number from 1 to
    // 15.
    for (auto table : {EndRewTbl::GetData, RaidRewTbl::GetData, RealRaidRewTbl::GetData, GWarRewTbl::GetData})
        for (int i = 1; i <= 15; ++i)
            for (const sRankRewardInfo& reward : table(i)->aReward)
                add(reward.nType, reward.Code, reward.nValue);
    // A chain ends at its first missing step, while a missing chain is merely passed over.
    for (int nChain = 0; nChain <= 80; ++nChain)
        for (int nStep = 0; Row<CQuestData> quest = QuestTbl::GetData(nChain, nStep); ++nStep)
            for (const sQuestRewardInfo& reward : quest->aReward) add(reward.nType, reward.Code, reward.nCnt);
    return gifts;
}

}

TEST_F(PromisesTest, QuestsAndMissions) {
    // Claims whatever is ready and says whether there was anything. The inner loop walks a
    // separate list, because a claim may change the one in User::QuestInfo.
    auto claimAll = [&] {
        bool bAny = false;
        for (const auto& quests : User::QuestInfo)
            for (const Shared<CQuest>& quest : ::List(quests)) {
                if (!quest->m_Tbl || Quest::StateOf(*quest) != eQuestState::Reward) continue;
                SCOPED_TRACE(quest->m_Tbl->Code);
                // Rewards with the same code are added up, since Owned knows one number per code:
                // twice 100 gold is a promise of 200.
                Things promised;
                for (const sQuestRewardInfo& reward : quest->m_Tbl->aReward)
                    if (IsCode(reward.Code)) promised[std::string(reward.Code)] += reward.nCnt;
                Expect(promised, [&] { Quest::Claim(quest); });
                bAny = true;
            }
        return bAny;
    };
    // A claimed quest makes way for the next step of its chain, so the goals are raised and the
    // claims repeated until a round finds nothing to claim. HearNews has to come between them, as
    // claimAll goes by the client's quest states.
    do {
        for (int nGoal = 0; nGoal < static_cast<int>(eQuestGoal::CNT); ++nGoal)
            Happened(eQuestGoal(nGoal), 1'000'000);
        HearNews();
    } while (claimAll());
}

TEST_F(PromisesTest, Mail) {
    for (auto [type, strCode, nCount] : AllGifts()) {
        SCOPED_TRACE(strCode);
        // Emptied on the server and in the client, so that the new gift is the only one and index
        // 0 in the list means it.
        gifts->waiting.clear();
        User::GiftList.clear();
        Come(gifts->Add({eGiftType::Event, strCode, nCount, type, "Hearthmoor"}));
        CpUI_GiftNoteBox::Show(true, 0);
        int nRow = CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0);
        // The amount is checked for all gifts, but for this one code the texts on screen are not.
        Expect(
            {{std::string(strCode), nCount}}, [=] { Cmd_GI_ReceiveGift(nRow); }, strCode != "GiftTick0");
    }
}

// He would look for it in his bag.
TEST_F(PromisesTest, WhatIsAskedForAndComesByMailIsSaidTo) {
    // Puts the player in a state in which both wishes below are due, so that each has to bring a
    // letter.
    player->data.nMileage = 9999;
    player->data.tLastConnectReward = 0;
    auto get = [&](const auto& wish) {
        std::size_t nBefore = User::GiftList.size();
        Net::SendOnce(wish);
        AnswerAll();
        EXPECT_GT(User::GiftList.size(), nBefore);
        EXPECT_NE(TextsOnScreen().find("in your mailbox"), std::string::npos);
        // The box has to go before the second wish, or its text would still be on screen and
        // satisfy that check too.
        MsgBox::Close(true);
    };
    get(MILEAGE_GIFT_REQ_C_TO_S());
    get(CONNECTREWARD_TAKE_REQ_C_TO_S());
}

TEST_F(PromisesTest, DustSaysWhatItsEssenceCosts) {
    for (const Shared<CItem>& dust : User::Essence) {
        Row<CItemMakeData> recipe =
            dust->IsValid() ? ItemMakeDataTbl::GetData(dust->m_Tbl->makeCode) : nullptr;
        if (!recipe) continue;
        for (eLanguage language : {eLanguage::EN, eLanguage::KR, eLanguage::DE}) {
            // Only the digits are kept, so the separators of the languages don't matter: both
            // \"1,500\" and \"1.500\" become 1500. A second number in the text would be joined to
            // the first and fail.
            std::string strDigits;
            std::ranges::copy_if(dust->m_Tbl->desc[language], std::back_inserter(strDigits),
                                 [](unsigned char letter) { return isdigit(letter); });
            EXPECT_EQ(strDigits, std::to_string(recipe->aInfo.material.nGold)) << dust->m_Tbl->code;
        }
    }
}

TEST_F(PromisesTest, GoodsOfTheStores) {
    // The changing store has them on some shelf.
    auto putOnShelf = [](const CStoreData& goods) {
        Row<CRefreshStoreData> set;
        // Searches the sets from 1 up to the first missing row and takes the first that holds the
        // goods. If none does, nothing is changed.
        for (std::uint16_t i = 1; (set = RefreshStoreTbl::GetData(i)); ++i) {
            auto place = std::ranges::find(set->strCode, goods.Code);
            if (place == set->strCode.end()) continue;
            // The set goes to the server's record first and from there to the client, so both
            // agree on what the shelf offers. The position within the set then becomes the index
            // to buy.
            refreshStore->info.refreshInfo[static_cast<int>(set->eType)] = {.nIdx = I32(set->wIdx)};
            Come(REFRESH_STORE_INFO_RES_S_TO_C{.refreshStore = refreshStore->info});
            UIMgr::Show(eUI::RefreshStore);
            RefreshStore::m_Type = set->eType;
            RefreshStore::m_nBuyIdx = static_cast<int>(place - set->strCode.begin());
            return;
        }
    };
    for (Row<CStoreData> goods : StoreTbl::m_mapData.Rows()) {
        // These kinds don't simply hand over one code in a fixed number, so there is no single
        // promise to compare. Goods for Cash or guild points are left out as well.
        constexpr eRewardType others[] = {eRewardType::Gacha, eRewardType::Gacha_11, eRewardType::Package};
        bool bPlain = std::ranges::find(others, goods->itemType) == std::end(others);
        if (!bPlain || goods->emoney == eMoneyType::Cash || goods->nGuildPoint > 0) continue;
        SCOPED_TRACE(goods->Code);
        bool bChanging = goods->estore == eStore::Refresh;
        if (bChanging) putOnShelf(*goods);
        Things promised{{std::string(goods->GachaCode), static_cast<int>(goods->fValue)}};
        // Subtracted rather than assigned, because goods can be money too: 500 bought for 300 of
        // the same kind is a promise of 200. The changing store has its own price.
        promised[std::string(Money[static_cast<int>(goods->emoney)])] -=
            bChanging ? RefreshStore::PriceOf(*goods) : static_cast<int>(goods->fCost);
        Expect(promised, [=] {
            constexpr int Watched = static_cast<int>(eUseStore::Watched);
            Store::SendUseStore(goods, goods->estore == eStore::Advertise ? Watched : 0);
        });
    }
}

TEST_F(PromisesTest, RewardsOfRankingsAndOfTheHall) {
    // Here the promise is read from the rewards on display and not from a table, so this compares
    // what the player is shown with what he gets.
    auto expectShown = [&](const std::function<void()>& act) {
        const Things before = Owned();
        act();
        AnswerAll();
        Things promised;
        for (const REWARD& reward : RewardSys::m_aReward)
            if (ShownReward shown = ShownReward::Of(reward))
                promised[std::string(shown.hero ? shown.hero->tbl->Code : shown.item->m_Tbl->code)] +=
                    reward.nOverlapedCnt;
        // Without this, nothing shown and nothing received would count as a match.
        EXPECT_FALSE(promised.empty());
        EXPECT_EQ(ChangeSince(before), promised);
        RewardSys::End();
    };
    expectShown([] { Cmd_ReceiveRaidReward(); });
    expectShown([] {
        BATTLE_RECORD_REWARD_REQ_C_TO_S req;
        req.RoomSerial = hall->rooms[0].data.RoomSerial;
        Net::SendOnce(req);
    });
    // Client and server each hold this value, and both are set so that they agree.
    User::m_HeroStone.wHeroStoneExp = hall->summons.wHeroStoneExp = 10;
    Cmd_BR_ShowSummonHeroReward(0);
    // Showing is answered on its own, so that whatever it changes is over before expectShown takes
    // its first count.
    AnswerAll();
    expectShown([] { Cmd_BR_ReceiveReward(0); });
}
