/*
 * Takes one new player through three stages in a row: won without any felling, lost by felling his
 * allies, and left midway. Each time he must arrive at the expected screen before the next stage
 * replaces the current one.
 */
#include "practice/StageTrip.h"

TEST_F(StageTripTest, StageIsWonLostAndLeft) {
    Program server(Serve);
    Start(Way::NewPlayer);

    // By the heroes' own strength.
    int nMoney = User::data.nMoney;
    ASSERT_TRUE(EnterBattle("Stage1000"));
    ASSERT_TRUE(PlayUntil([] { return RewardSys::m_eType == RewardSys::eType::Win; }));
    // Strictly more, since m_nGold alone would not show the finds.
    EXPECT_GT(User::data.nMoney, nMoney + RewardSys::m_nGold) << "he has found some on the way";
    EXPECT_EQ(RewardSys::m_aReward[0].byType, eRewardType::Item);
    Cmd_SC_ButtonCombine(3, 0);
    ASSERT_TRUE(ArriveAt(eUI::World));

    ASSERT_TRUE(EnterBattle("Stage1001"));
    EXPECT_EQ(Finish(eUnitType::Ally), RewardSys::eType::Lose);
    Cmd_SC_ButtonCombine(2, 0);
    ASSERT_TRUE(ArriveAt(eUI::Lobby));

    ASSERT_TRUE(EnterBattle("Stage1002"));
    Cmd_SC_Option_ToWorld();
    ASSERT_TRUE(ArriveAt(eUI::World));
    EXPECT_TRUE(UnitMgr::Units().empty());
}
