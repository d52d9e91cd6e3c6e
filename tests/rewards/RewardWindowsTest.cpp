/*
 * Shows the reward windows through their static entry points and reads back which cells are shown,
 * where they lie and what they say. Most tests first put rewards into static state, such as
 * RewardSys::m_aReward or m_aQBReward, then call the function that shows them, and let time run
 * where the window needs it. Indices such as 11 or 61 are rows of the built content that the
 * fixture opens. PlacesOf turns a row of slots into the x positions of the active ones, so one
 * comparison checks both number and layout.
 */
#include "battle/Stage.h"
#include "content/OpenContent.h"
#include "core/resources/ResourceMgr.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CGift.h"
#include "player/model/CQuest.h"
#include "rewards/CpUI_DefeatGuide.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "support/WindowTest.h"
#include "world/CpUI_WorldMap.h"

// What the player is given, apart from the reveal of one thing.

namespace {

using enum eRewardType;

class RewardWindowsTest : public GameTest {
protected:
    RewardWindowsTest() { OpenContent(BUILT_CONTENT, Tables::All); }

    static REWARD Reward(eRewardType type, int nIdx, int nCount = 1) {
        REWARD reward;
        reward.byType = static_cast<std::uint8_t>(type);
        reward.wIdx = static_cast<std::uint16_t>(nIdx);
        reward.nOverlapedCnt = nCount;
        return reward;
    }
    // Empties the array first, so that nothing of a longer list given earlier stays behind a
    // shorter one. The list has to fit into m_aReward, since the copy does not look at its length.
    static void Give(std::initializer_list<REWARD> rewards) {
        RewardSys::m_aReward = {};
        std::ranges::copy(rewards, RewardSys::m_aReward.begin());
    }
    // The x of those that are shown.
    template <class Slots> static List<int> PlacesOf(const Slots& slots) {
        List<int> places;
        // The order is that of the slots and not of the places, so {314, -314} means that the
        // earlier slot lies on the right. The cast drops fractions, which lets whole numbers be
        // compared exactly.
        for (const auto& slot : slots)
            if (slot->Owner().IsActiveSelf()) places.push_back(static_cast<int>(slot->Owner().Position().x));
        return places;
    }
};

}

TEST_F(RewardWindowsTest, CellShowsHeroesItemsAndMoney) {
    Ref<CpUI_RewardSlot> slot =
        ResourceMgr::Instantiate("UI", "RewardSlot", eLoadType::AssetBundle)->Get<CpUI_RewardSlot>();
    struct {
        REWARD reward;
        std::string_view hero, item; // their codes
    } cases[] = {
        {Reward(Unit, 11), "Sivra0005", ""},
        {Reward(Item, 61), "", "WeapD0000"},
        {Reward(Gold, 99, 500), "", "IGold0000"},
        {Reward(GCoin, 1, 20), "", "IGCoin000"},
        {Reward(Gacha, 1), "", ""},
        {Reward(Item, 65000), "", ""},
    };
    // One slot serves all the cases, so a case also shows that the parts of the one before are
    // hidden again: after the hero, the weapon needs m_goUnit switched off. The last two rows
    // expect false and an empty name. 65000 still fits the 16 bits to which Reward casts the
    // index.
    for (const auto& [reward, hero, item] : cases) {
        EXPECT_EQ(slot->UpdateData(reward), !hero.empty() || !item.empty());
        EXPECT_EQ(slot->m_goUnit->IsActiveSelf(), !hero.empty()) << hero;
        EXPECT_EQ(slot->m_goItem->IsActiveSelf(), !item.empty()) << item;
        EXPECT_EQ(slot->m_ulName->Text().empty(), hero.empty() && item.empty());
    }
    // The last case left the slot without an item, so the gold is put in again before its count is
    // read.
    slot->UpdateData(Reward(Gold, 99, 500));
    EXPECT_EQ(slot->m_cpItem->m_Count->Text(), "500");
}

TEST_F(RewardWindowsTest, QuestRewardsLieSideBySideUntilATouch) {
    Give({Reward(Gold, 1, 100), Reward(Period, 1), Reward(Unit, 11)});
    RewardSys::Begin(RewardSys::eType::Quest);
    Ref<CpUI_Reward_Quest> window = CpUI_Reward_Quest::m_This;
    // Three rewards were given but two cells are shown, 300 apart around the middle. Three cells,
    // as further down, lie 250 apart.
    EXPECT_EQ(PlacesOf(window->m_cpReward), (List<int>{-150, 150}));
    EXPECT_TRUE(window->m_QuestClear_Root->IsActive());

    Give({Reward(Gem, 3), Reward(Item, 61), Reward(Card, 97)});
    RewardSys::Begin(RewardSys::eType::Mission_Page);
    // The second Begin uses the window that is still open, so it has to move the cells and hide
    // the quest heading left from the first.
    EXPECT_EQ(CpUI_Reward_Quest::m_This, window);
    EXPECT_EQ(PlacesOf(window->m_cpReward), (List<int>{-250, 0, 250}));
    EXPECT_FALSE(window->m_QuestClear_Root->IsActiveSelf());
    AdvanceFor(1);
    Windows::Press(eCmd::CloseReward);
    EXPECT_FALSE(CpUI_Reward_Quest::IsPlay());
}

TEST_F(RewardWindowsTest, ExtractedItemsArePutTogetherAndFitTheirBox) {
    using Box = CpUI_Reward_ExtractUnit;
    // A row holds up to five cells, 150 apart. Six are split into 3 and 3, nine into 5 and 4, and
    // of twelve just ten are shown. The width goes by the longest row, 500 for three cells and 770
    // for five; the height is 400 for one row and 520 for two.
    struct {
        int nCount;
        List<int> places;
        int nWidth, nHeight;
    } cases[] = {{3, {-150, 0, 150}, 500, 400},
                 {5, {-300, -150, 0, 150, 300}, 770, 400},
                 {6, {-150, 0, 150, -150, 0, 150}, 500, 520},
                 {9, {-300, -150, 0, 150, 300, -225, -75, 75, 225}, 770, 520},
                 {12, {-300, -150, 0, 150, 300, -300, -150, 0, 150, 300}, 770, 520}};
    for (const auto& [nCount, places, nWidth, nHeight] : cases) {
        // Item 10 comes twice, with 4 here and 3 from the loop, so the first entry must add up to
        // 7 while the number of cells stays nCount.
        List<REWARD> rewards{Reward(Item, 10, 4)};
        for (int i = 0; i < nCount; ++i) rewards.push_back(Reward(Item, 10 + i, 3));
        Box::Fill(rewards);
        Box::Show(true);
        EXPECT_EQ(PlacesOf(Box::m_This->m_aItem), places);
        EXPECT_EQ(Box::m_This->m_usBg_0->Width(), nWidth);
        EXPECT_EQ(Box::m_This->m_usBg_0->Height(), nHeight);
        EXPECT_EQ(Box::m_aRewardItem[0]->m_Data.nCount, 7);
    }
    Box::Show(false);
    AdvanceFor(0.5f);
    EXPECT_EQ(UIMgr::UINormal()->ChildCount(), 0); // one box for all of them

    Store::m_ItemTbl = ItemTbl::GetData(std::uint16_t(10));
    CpUI_Store_Reward::Show(true, Item);
    Box::Show(true);
    AdvanceFor(0.5f);
    // Both windows are open, and this one command has to close the box while the store's window
    // stays.
    Windows::Press(eCmd::PT_CloseReward);
    EXPECT_FALSE(Box::m_This);
    EXPECT_TRUE(CpUI_Store_Reward::m_This);
}

TEST_F(RewardWindowsTest, QuickBattlesFillTenRows) {
    using Result = CpUI_Reward_QuickBattle;
    auto stage = Shared<CStage>::Make();
    stage->tbl = StageTbl::GetData("Stage1000");
    Stage::m_Stage = stage;
    Result::InitRewardList();
    // Row i is filled before the count becomes i, as if results came in one by one while the
    // window is shown again and again. Step 10 has no row of its own and just raises the count to
    // ten.
    for (int i = 0; i < 11; ++i) {
        // The money differs from row to row, so the check below can tell that row 7 says 107 and
        // not the sum of another battle.
        if (i < 10) Result::m_aQBReward[i] = {{Reward(Unit, 11), Reward(Gold, 1), Reward(Item, 61)}, 100 + i};
        CpUI_WorldMap::m_nQuickBattleRecvCnt = i;
        if (i == 3) AdvanceFor(1);
        if (i > 1) Result::Show(true); // the window was closed at first
    }
    AdvanceFor(2);
    for (int i = 0; i < 10; ++i) {
        const CpUI_QBRewardItem& row = *Result::m_This->m_aItem[i];
        EXPECT_TRUE(row.Owner().IsActive());
        EXPECT_EQ(row.m_ulRewardGold->Text(), std::to_string(100 + i));
    }
    EXPECT_EQ(PlacesOf(Result::m_This->m_aItem[9]->m_aReward).size(), 2); // money has no cell
}

TEST_F(RewardWindowsTest, NextQuickBattleShowsNoFindsOfTheOneBefore) {
    using Result = CpUI_Reward_QuickBattle;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData("Stage1000");
    // Three finds and then one: cells 2 and 3 of the first run must be hidden in the second. The
    // window is not closed in between.
    for (int nFinds : {3, 1}) {
        Result::InitRewardList();
        CpUI_WorldMap::m_nQuickBattleRecvCnt = 0;
        for (int i = 0; i < nFinds; ++i) Result::m_aQBReward[0].m_aReward[i] = Reward(Item, 61);
        Result::Show(true);
        AdvanceFor(0.3f);
    }
    AdvanceFor(1);
    EXPECT_EQ(PlacesOf(Result::m_This->m_aItem[0]->m_aReward).size(), 1);
}

TEST_F(RewardWindowsTest, DefeatGivesTheTwoBestPiecesOfAdvice) {
    using enum eDefeat;
    Ref<Object> advice = ResourceMgr::Instantiate("UI", "DefeatAdvice", eLoadType::AssetBundle);
    advice->SetParent(UIMgr::UINormal());
    // Makes quests that differ from new ones just in their state, which says that a reward is
    // waiting.
    auto claimable = [](int nCount) {
        List<Shared<CQuest>> quests;
        for (int i = 0; i < nCount; ++i) {
            quests.push_back(Shared<CQuest>::Make());
            quests.back()->m_Data.byState = static_cast<std::uint8_t>(eQuestState::Reward);
        }
        return quests;
    };
    // A first defeat outranks whatever else is there. In the second row three story quests and two
    // gifts give no advice, while in the third and fourth the gifts come second, after daily
    // quests or an upgrade. In the last row upgrade and quests fill both places, so the gifts drop
    // out.
    struct {
        int byFirstDefeat, nHeroes, nStory, nDaily, nGifts;
        Array<eDefeat, 2> advice;
    } cases[] = {{0, 3, 0, 3, 2, {eFirstDefeat, eFirstDefeat}},
                 {1, 0, 3, 0, 2, {eNothing, eNothing}},
                 {1, 0, 0, 3, 2, {eQuestReward, eReceiveGift}},
                 {1, 2, 0, 0, 2, {eUnitUpgrade, eReceiveGift}},
                 {1, 2, 0, 3, 2, {eUnitUpgrade, eQuestReward}}};
    for (const auto& [byFirstDefeat, nHeroes, nStory, nDaily, nGifts, expected] : cases) {
        // The rows share the static player, and their heroes start from serial 100 again, so what
        // the row before left has to go first.
        User::Init();
        User::data.byFirstDefeat = static_cast<std::uint8_t>(byFirstDefeat);
        User::data.byUnitSlotCnt = 50;
        for (int i = 0; i < nHeroes; ++i) {
            UNIT_DATA hero;
            hero.wIdx = 6;
            hero.Serial = 100 + i;
            User::AddUnit(hero, false);
        }
        User::QuestInfo[eQuestType::Story] = claimable(nStory);
        User::QuestInfo[eQuestType::Daily] = claimable(nDaily);
        // Puts the same gift into the list nGifts times; the entries are not gifts of their own.
        User::GiftList.assign(nGifts, Shared<CGift>::Make());
        CpUI_Reward::CheckDefeatGuide();
        EXPECT_EQ(CpUI_Reward::m_eDefeat, expected);
    }

    // A present takes the place of the second piece.
    const Array<Ref<CpUI_DefeatGuide>, 3>& cards = CpUI_DefeatAdvice::m_This->m_goBtn;
    // The advice of the last row, upgrade and quests, is still set, so without a present cards 0
    // and 1 are shown.
    Give({});
    CpUI_Reward::UpdateUI_DefeatGuide();
    EXPECT_EQ(PlacesOf(cards), (List<int>{-314, 314}));
    EXPECT_FALSE(cards[2]->Owner().IsActive());
    Give({Reward(Item, 10)});
    CpUI_Reward::UpdateUI_DefeatGuide();
    // With card 1 hidden, the places belong to cards 0 and 2: the present lies on the left and the
    // first piece of advice has moved to the right.
    EXPECT_EQ(PlacesOf(cards), (List<int>{314, -314}));
    EXPECT_FALSE(cards[1]->Owner().IsActive());
}
