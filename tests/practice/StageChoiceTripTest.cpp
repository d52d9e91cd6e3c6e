/*
 * Presses buttons by command against the practice server's program, so what depends on an answer
 * is waited for with AdvanceUntil. One test spends quick battle tickets on a stage and then goes
 * on to the choice of a friend for an ordinary fight. The other loads two rankings and collects a
 * raid reward.
 */
#include "party/CpUI_Party.h"
#include "practice/Trip.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "world/BattleInfo.h"
#include "world/CpUI_StageEnter_Info.h"
#include "world/CpUI_WorldMap.h"

namespace {

// From the map into a stage and to the rankings, by touch alone.
class StageChoiceTripTest : public TripTest {
protected:
    static int Tickets() { return User::GetItemCnt(ItemTbl::GetData("RaidTick0")); }
};

}

TEST_F(StageChoiceTripTest, StageIsWonInNoTimeOrWithAParty) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Press(eCmd::ToArea);
    Press(eCmd::AM_ToggleDifficultLv);
    Press(eCmd::AM_SelectDifficultLv, 1);
    // The search has no bound of its own, so the new player's current area must hold a stage of
    // rank 3.
    int stage = 0; // one that has been won with three stars
    while (User::CurArea->aStage[stage]->m_Data.byRank != 3) ++stage;
    Press(eCmd::EnterMission, stage);
    ASSERT_TRUE(CpUI_WorldMap::m_This->m_goStageInfo->IsActive());

    int tickets = Tickets(), cost = User::CurArea->aStage[stage]->tbl->nBattleTicket;
    Press(eCmd::AM_UseQuickBattle_5);
    // Five battles at the stage's own price: with 20 tickets and a price of 2, exactly 10 must be
    // left.
    EXPECT_TRUE(AdvanceUntil([&] { return Tickets() == tickets - 5 * cost; }));
    EXPECT_TRUE(AdvanceUntil([] { return !CpUI_WorldMap::m_bDoingQuickBattle_5; }));
    Press(eCmd::AM_CloseQuickBattleReward);
    EXPECT_FALSE(CpUI_Reward_QuickBattle::IsShow());

    Press(eCmd::AM_ClickMission);
    EXPECT_TRUE(AdvanceUntil([] { return CpUI_Party::UIState == CpUI_Party::eState::SelectFriend; }));
}

TEST_F(StageChoiceTripTest, RankingLeadsToItsReward) {
    Program server(Serve);
    Start(Way::NewPlayer);
    UIMgr::Show(eUI::BattleInfo);
    using enum CpUI_BattleInfo::eUIState;
    EXPECT_TRUE(AdvanceUntil([] { return BattleInfo::RankList[Raid_Rank_Friend].size() > 1; }));
    Press(eCmd::OpenRaidInfo, Raid_Rank_Total);
    EXPECT_TRUE(AdvanceUntil([] { return BattleInfo::RankList[Raid_Rank_Total].size() == 10; }));
    int gems = User::data.nGem;
    Press(eCmd::ReceiveRaidReward);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem > gems; }));
    EXPECT_EQ(User::aRaid[0].byRewardState, 0);
}
