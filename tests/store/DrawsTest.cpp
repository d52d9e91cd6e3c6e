/*
 * Plays the server's replies to draws into the game and checks what becomes of them: cards and
 * money in User, the row of reveals, the notice for a player who is elsewhere, and the mileage bar
 * and red dots of the store. A reply given with ComeAwaited is one the player waits for and opens
 * the reveal; the same reply given with Come ends in a notice while the store shows another tab.
 * Further rewards queue up behind the open reveal, and closing it brings the next.
 */
#include "core/Language.h"
#include "data/KW.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Unit.h"
#include "platform/services/RewardedVideo.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/CpUI_Store.h"
#include "support/AnsweredTest.h"
#include "ui/CenterBox.h"
#include "ui/commands/Commands.h"

// What the game makes of the server's draws.

namespace {

using enum eStore;

class DrawRepliesTest : public AnsweredTest {
protected:
    // The number goes into the serial, so the cards of one draw are different possessions although
    // they share a table row.
    static REWARD Card(int i) {
        return {.byType = U8(int(eRewardType::Card)),
                .wIdx = U16(ItemTbl::GetData("CardHa002")->wIdx),
                .Serial = I64(900'000 + i),
                .nCnt = I32(1)};
    }
    // Entries of User::Card that aren't valid don't count, so the size of the list would be the
    // wrong measure.
    static int Cards() {
        return static_cast<int>(
            std::ranges::count_if(User::Card, [](auto& card) { return card->IsValid(); }));
    }
    static void Open(eStore tab) { Cmd_OpenStore(static_cast<int>(tab)); }
    static void CloseReveal() { Cmd_CloseStoreReward(); }
};

}

TEST_F(DrawRepliesTest, RefusedDrawChangesNothingAndSaysWhy) {
    Open(GCard);
    int nCards = Cards(), nGem = User::data.nGem, nMileage = User::data.nMileage;
    // The refusal carries a card all the same. If the result were not looked at first, the card
    // would land in the album and the count at the end would differ.
    USE_STORE_GACHA_RES_S_TO_C one{.Gacha = Card(0)};
    one.nResult = NET_RESULT::RES_CARD_INVEN_NEED_EMPTY_SLOT;
    Come(one);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_ERRUCARD"));
    // Besides two cards this one has a cost value and a mileage left at their defaults, which must
    // not overwrite the player's gems and mileage.
    USE_STORE_GACHA_11_RES_S_TO_C eleven{.byCostType = U8(int(eMoneyType::Gem)),
                                         .aGacha = {{Card(1), Card(2)}}};
    eleven.nResult = NET_RESULT::RES_STORE_PERIOD; // any code but success
    Come(eleven);
    EXPECT_EQ(Told(), KW::Get("STR_REFUSED"));
    EXPECT_FALSE(CpUI_Store_Reward::IsShow());
    EXPECT_EQ(std::tuple(Cards(), int(User::data.nGem), int(User::data.nMileage)),
              std::tuple(nCards, nGem, nMileage));
}

TEST_F(DrawRepliesTest, ElevenAreRevealedOneByOneWithoutGapsEvenWhenTheStoreCloses) {
    Open(GCard);
    int nCards = Cards();
    // nCostValue is what the player has left, not what he paid: his gems stand at 7 afterwards. A
    // mileage of 350 is past 300 and so reaches the first box.
    USE_STORE_GACHA_11_RES_S_TO_C recv{
        .byCostType = U8(int(eMoneyType::Gem)), .nCostValue = I32(7), .nMileage = I32(350)};
    // Places 3 and 7 stay empty, which leaves 9 of 11 cards. The gaps must neither count as cards
    // nor show up as empty reveals.
    for (int i = 0; i < 11; ++i)
        if (i != 3 && i != 7) recv.aGacha[i] = Card(i);
    ComeAwaited(recv);
    EXPECT_EQ(Cards(), nCards + 9);
    EXPECT_EQ(User::data.nGem, 7);
    EXPECT_EQ(Store::m_possibleMileageData->wIdx, 1);
    int nSeen = 0;
    // The limit of 20 ends the loop even if the reveal never closes for good; the count below then
    // fails instead of the test hanging.
    for (; CpUI_Store_Reward::IsShow() && nSeen < 20; ++nSeen) {
        // Five cards have been closed by now. The other four must still come after the store is
        // gone.
        if (nSeen == 5) Store::Show(false, 0);
        CloseReveal();
    }
    EXPECT_EQ(nSeen, 9);
}

TEST_F(DrawRepliesTest, WhoHasGoneOnIsNotDisturbed) {
    USE_STORE_GACHA_RES_S_TO_C recv{.Gacha = Card(0)};
    int nCards = Cards();
    // The reply is for a card, but the player looks at the heroes. He gets the card and a line
    // with its name, and no window opens over what he is doing.
    Open(GHero);
    Come(recv);
    EXPECT_FALSE(CpUI_Store_Reward::IsShow());
    EXPECT_FALSE(MsgBox::bShow());
    ASSERT_TRUE(CenterBox::bShow());
    EXPECT_NE(CenterBox::m_This->m_ulMsg->Text().find(ItemTbl::GetData("CardHa002")->aName[CurLanguage]),
              std::string::npos);
    EXPECT_GT(Cards(), nCards);
    // The same reply, now awaited, does open the reveal, though the tab hasn't changed.
    ComeAwaited(recv);
    EXPECT_TRUE(CpUI_Store_Reward::IsShow());
}

TEST_F(DrawRepliesTest, LessonEndsAlsoWhenItsFreeHeroComesLate) {
    using enum eTutorial_0;
    User::data.nTutorialQuater = 0;
    // The lesson's state has to stand before Store::Init and Open, as the first article of RandBox
    // is a gift only in this phase.
    User::data.nTutorialInfo = Tutorial::Bits(Gacha_Unit_0, Gacha_Unit_2);
    User::data.byGachaUnitFirst = 0;
    Store::Init();
    Open(RandBox);
    ASSERT_TRUE(Store::IsGivenAway(Store::m_aItem[RandBox].front()));
    // The reply comes unawaited. It must still use up the gift and report the next step of the
    // lesson, or the player would be stuck in it.
    Come(USE_STORE_GACHA_RES_S_TO_C{.Gacha = Card(0)});
    EXPECT_FALSE(Store::IsGivenAway(Store::m_aItem[RandBox].front()));
    EXPECT_TRUE(server.Expect<TUTORIAL_REQ_C_TO_S>().tutorialInfo & Tutorial::BitOf(Gacha_Unit_3));
}

TEST_F(DrawRepliesTest, HeroesOfAnEventAreRevealedOneAfterTheOther) {
    ADD_UNIT_RES_S_TO_C recv{.byType = U8(1)};
    for (std::string_view hero : {"Sivra0002", "Bexa000002", "Keld00002"}) {
        recv.Unit.wIdx = UnitTbl::GetData(hero)->wIdx;
        // A new serial for each hero, so the three count as different ones.
        recv.Unit.Serial = recv.Unit.Serial + 777;
        Come(recv);
        // The first hero stays in view while the others arrive; a later one must not replace her.
        EXPECT_EQ(Store::m_UnitTbl->Code, "Sivra0002");
    }
    CloseReveal();
    EXPECT_EQ(Store::m_UnitTbl->Code, "Bexa000002");
    CloseReveal();
    EXPECT_EQ(Store::m_UnitTbl->Code, "Keld00002");
    EXPECT_TRUE(CpUI_Store_Reward::IsShow());
    CloseReveal();
    EXPECT_FALSE(CpUI_Store_Reward::IsShow());

    Open(GHero); // here, too
    // The last hero comes twice with the same serial, and both times count: two reveals, then
    // none.
    for (int i = 0; i < 2; ++i) Come(recv);
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(CpUI_Store_Reward::IsShow());
        CloseReveal();
    }
    EXPECT_FALSE(CpUI_Store_Reward::IsShow());
}

TEST_F(DrawRepliesTest, MileageReachesOneBoxAfterTheOther) {
    // The boxes stand at 300, 900 and 1800. The bar measures the way between two of them: 600 is
    // (600 - 300) / (900 - 300) = 0.5. Reaching a box empties the bar, and after the last one it
    // stays full with no next box.
    struct {
        int nMileage, nReached, nNext;
        float fBar; // of the way from one to the other
    } cases[] = {{0, 0, 1, 0},      {150, 0, 1, 0.5f}, {299, 0, 1, 299 / 300.0f}, {300, 1, 2, 0},
                 {600, 1, 2, 0.5f}, {900, 2, 3, 0},    {1800, 3, 0, 1},           {90'000, 3, 0, 1}};
    // No row means that no box is reached, or that none is left; both are written as 0 in the
    // table above.
    auto tier = [](Row<CMileageData> row) { return row ? row->wIdx : 0; };
    Open(GHero);
    for (auto [nMileage, nReached, nNext, fBar] : cases) {
        User::data.nMileage = nMileage;
        // First the reached and the next box are worked out from the mileage, then the window
        // draws its bar from them.
        Store::UpdateMileageInfo();
        CpUI_Store::m_This->UpdateUI_Mileage();
        EXPECT_FLOAT_EQ(CpUI_Store::m_This->m_usMileageGage->FillAmount(), fBar) << nMileage;
        EXPECT_EQ(tier(Store::m_possibleMileageData), nReached) << nMileage;
        EXPECT_EQ(tier(Store::m_nextMileageData), nNext) << nMileage;
    }
}

TEST_F(DrawRepliesTest, RedDotsSayWhatIsFreeNow) {
    Store::Init();
    std::int64_t tNow = User::ServerTime();
    // Everything is set to a minute from now, so nothing is free at first and each dot can be lit
    // on its own.
    for (auto* due :
         {&User::data.tLastStoreFreeUnit, &User::data.tLastStoreFreeItem, &User::data.tLastStoreFreeCard})
        *due = tNow + 60;
    for (I64& rDue : User::data.tLastClickAd) rDue = tNow + 60;
    EXPECT_FALSE(Store::EnableFreeItem());
    EXPECT_FALSE(Store::IsAdAvailable());
    // A time equal to now is already due.
    User::data.tLastStoreFreeCard = tNow;
    User::data.tLastClickAd[4] = tNow;
    EXPECT_TRUE(Store::EnableFreeItem());
    EXPECT_FALSE(Store::IsAdAvailable()); // there is nothing to watch on this device
    // A video that has been answered for makes adverts available; the timer alone, due since the
    // lines above, was not enough.
    RewardedVideo::Answer(VideoEnd::Finished);
    EXPECT_TRUE(Store::IsAdAvailable());
}
