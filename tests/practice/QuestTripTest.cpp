/*
 * Takes the gold of the tree, claims the daily quest for it, and checks that it pays once and
 * stays claimed after a new start. The first session runs in a Program of its own inside the
 * server's lifetime, so the second has to learn the quest's state from the server.
 */
#include "practice/Trip.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "ui/commands/CpCmd.h"

// Quests against the practice server.

using QuestTripTest = TripTest;

TEST_F(QuestTripTest, WhatThePlayerDoesCountsAndIsPaidForOnce) {
    // Searches by goal, because each session has its own quest objects and a pointer from the
    // first is of no use in the second.
    auto pickGold = [] {
        return std::ranges::find_if(User::QuestInfo[eQuestType::Daily], [](auto& quest) {
            return quest->m_Tbl->ePurpose == eQuestGoal::GoldTree;
        });
    };
    Program server(Serve);
    EXPECT_TRUE(Program([&, this] {
                    Start(Way::NewPlayer);
                    Shared<CQuest> quest = *pickGold();
                    ASSERT_EQ(Quest::StateOf(*quest), eQuestState::Play);
                    CpCmd::ProcessCmd(eCmd::GT_GoldTreeTake);
                    ASSERT_TRUE(AdvanceUntil([&] { return Quest::StateOf(*quest) == eQuestState::Reward; }));

                    int nMoney = User::data.nMoney;
                    Quest::Claim(quest);
                    // Sent before the first claim is answered, as by a quick double tap. The money
                    // below must have grown by one reward only.
                    Quest::Claim(quest);
                    ASSERT_TRUE(AdvanceUntil(CpUI_Reward_Quest::IsPlay));
                    // Leaves time for a second payment to arrive, which the check of the money
                    // would then catch.
                    AdvanceFor(1);
                    EXPECT_EQ(Quest::StateOf(*quest), eQuestState::Clear);
                    EXPECT_EQ(User::data.nMoney, nMoney + quest->m_Tbl->aReward[0].nCnt);
                    // Called by hand, since the test framework does so only for the test itself
                    // and not for this inner program.
                    TearDown();
                }).HasSucceeded());
    Start(Way::SecondStart);
    EXPECT_EQ(Quest::StateOf(**pickGold()), eQuestState::Clear);
}
