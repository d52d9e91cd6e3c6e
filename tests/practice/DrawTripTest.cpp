/*
 * Goes shopping for draws and gifts by touch and compares what the windows reveal with what the
 * player then owns. CountReveals clicks through the result panels and returns their number, which
 * must equal the number of new heroes or cards. The remaining tests cover a rewarded advert, a
 * present for a friend and a jewel that is exchanged for a chosen thing. Balances are noted at the
 * start, so later sums contain everything spent or won up to then.
 */
#include "lobby/CpUI_Lobby.h"
#include "platform/services/RewardedVideo.h"
#include "practice/StoreTrip.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/CpUI_SelectGacha.h"
#include "store/CpUI_Store_FriendList.h"
#include "tooltips/TooltipItem.h"

namespace {

// Draws, and what else the store gives away, against the practice server and by touch alone.
class DrawTripTest : public StoreTripTest {
protected:
    // Looks at everything that was drawn, as fast as he can.
    int CountReveals() {
        // One round per panel: wait for it, skip the show, close it. If another follows at once it
        // must be a different panel; if none does, this was the last. The limit of 20 ends the
        // loop should panels keep coming, and 0 is returned when nothing appears in time.
        int nSeen = 0;
        for (; AdvanceUntil([] { return CpUI_Store_Reward::IsShow() || MsgBox::bShow(); }) && nSeen < 20;
             ++nSeen) {
            Ref<CpUI_Store_Reward> seen = CpUI_Store_Reward::m_This;
            AdvanceFor(0.5f);
            Press(eCmd::ST_SkipStoreResult);
            AdvanceFor(1.5f);
            Press(eCmd::CloseStoreReward);
            AdvanceFor(0.5f);
            if (!CpUI_Store_Reward::IsShow()) return nSeen + 1;
            EXPECT_NE(seen, CpUI_Store_Reward::m_This);
        }
        return nSeen;
    }
    // The list may hold cards that are not valid, so its size would not do as the count.
    static int Cards() {
        return static_cast<int>(
            std::ranges::count_if(User::Card, [](auto& card) { return card->IsValid(); }));
    }
};

}

TEST_F(DrawTripTest, FreeSingleAndElevenDrawsBringWhatIsRevealed) {
    Program server(Serve);
    Start(Way::NewPlayer);
    int nHeroes = User::GetUnitCnt(), nCards = Cards(), nGem = User::data.nGem;
    CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Store);
    AdvanceFor(1);
    Press(eCmd::OpenStore, static_cast<int>(eStore::GHero));
    // The free draw starts at once, while the paid one below asks first and needs a second press.
    Press("DrawHero01", eUseStore::Free);
    EXPECT_EQ(CountReveals(), 1);
    EXPECT_EQ(User::GetUnitCnt(), nHeroes + 1);
    Press("DrawHero01", eUseStore::Top);
    Press(eCmd::UseStore);
    EXPECT_EQ(CountReveals(), 1);
    // The free draw cost nothing, so just the 300 of the paid one are missing.
    EXPECT_EQ(User::data.nGem, nGem - 300);

    ExpectTooPoor(eMoneyType::Gem, 300, [&] { Press("DrawHero01", eUseStore::Top); });
    ExpectTooPoor(eMoneyType::HeroCoin, 500, [&] { Press("DrawHeroC", eUseStore::Bottom); });

    Press(eCmd::OpenStore, static_cast<int>(eStore::GCard));
    Press("DrawCard01", eUseStore::Bottom);
    Press(eCmd::UseStore);
    EXPECT_EQ(CountReveals(), 11);
    EXPECT_EQ(Cards(), nCards + 11);
    // 300 for the hero and 1000 for eleven cards make 1300. The attempts without enough money took
    // nothing.
    EXPECT_EQ(User::data.nGem, nGem - 1300);

    // He has earned a present by that.
    Press(eCmd::ML_GetGift);
    Press(eCmd::ML_GetGift);
    EXPECT_TRUE(AdvanceUntil([] { return User::data.nMileage == 0; }));
}

TEST_F(DrawTripTest, AdvertIsRewardedAndAFriendGetsAPresent) {
    Program server(Serve);
    Start(Way::NewPlayer);
    int nGem = User::data.nGem;
    // The video's outcome is set before the advert is opened, because the reward depends on it.
    RewardedVideo::Answer(VideoEnd::Finished);
    Cmd_OpenStore(static_cast<int>(eStore::Advertise));
    AdvanceFor(0.7f);
    Press("Advert000", eUseStore::Bottom);
    Press(eCmd::UseStore);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem + 5; }));
    AdvanceFor(1);
    Press(eCmd::CloseMsgBox);

    Press(eCmd::OpenStore, static_cast<int>(eStore::Potion));
    ExpectTooPoor(eMoneyType::Gem, 20, [&] { PressGiveAway("Potion000"); });
    PressGiveAway("Potion000");
    ASSERT_TRUE(CpUI_Store_FriendList::IsShow());
    Press(eCmd::SelectFriendFromFriendList, CpUI_Store_FriendList::m_This->m_CpUIList->GetListIdx(1));
    Press(eCmd::GI_SendGift);
    // 5 gems came from the advert and 20 went for the potion: 100 at the start would now be 85.
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem + 5 - 20; }));
    AdvanceFor(0.5f);
    ASSERT_TRUE(MsgBox::bShow());
    // The second friend in the window must also be the second in the player's list, whose name the
    // message has to contain.
    EXPECT_NE(MsgBox::m_This->m_Msg->Text().find(std::string(User::FriendList[1]->data.szFriendName)),
              std::string::npos);
}

TEST_F(DrawTripTest, JewelBecomesWhatWasChosen) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenInven_Item(0);
    // Used twice, to find the jewel and later to see that none is left.
    auto isJewel = [](const Shared<CItem>& it) { return it->IsValid() && it->m_Tbl->code == "Jewel0000"; };
    TooltipItem::Show(*std::ranges::find_if(User::Item, isJewel), TooltipItem::eUIState::Default,
                      eTTSide::Right);
    AdvanceFor(0.5f);
    int nSteel = User::GetEssenceCnt("Essence08");
    Press(eCmd::TI_UseItem);
    // The fourth choice is the one that gives 20 of Essence08.
    Press(eCmd::SelectGacha, CpUI_SelectGacha::m_This->m_CpUIList->GetListIdx(3));
    Press(eCmd::SelectGachaRequest);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetEssenceCnt("Essence08") == nSteel + 20; }));
    EXPECT_FALSE(CpUI_SelectGacha::IsShow());
    EXPECT_TRUE(std::ranges::none_of(User::Item, isJewel));
}
