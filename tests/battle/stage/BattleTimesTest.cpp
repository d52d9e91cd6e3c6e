/*
 * Checks what time does to a battle: the verdict when it runs out, growth of a guild's boss,
 * pauses that end, the battle clock, and cooldowns during a wait for the server. Long fights are
 * directed in frames of one second to keep them short to run. The other tests call the stage's
 * functions directly and move the clock by hand between them.
 */
#include "battle/CpUI_Battle.h"
#include "battle/stage/Defense.h"
#include "battle/stage/DirectorTest.h"
#include "quests/Tutorial.h"

using BattleTimesTest = DirectorTest;

TEST_F(BattleTimesTest, WhoeverHasLessLeftLosesWhenTheTimeIsOver) {
    Ref<CUnit> others[] = {AddIdle(eUnitType::Ally, ePartyPos::BackLeft, "Hero"),
                           AddIdle(eUnitType::Enemy, ePartyPos::BackLeft, "Wolf")};
    // The number still standing weighs more than health: 1 and 1 beat 100000 and 0, since two
    // stand against one. With equal numbers the sum decides, so 5 + 5 beats 5 + 4.
    struct {
        int nHero, nOtherHero, nWolf, nOtherWolf; // health
        bool bAlliesLose;
    } cases[] = {
        {1, 1, 100000, 0, false}, {100000, 0, 1, 1, true},    {5, 5, 5, 4, false},
        {5, 4, 5, 5, true},       {500, 500, 500, 500, true}, // a tie goes against the player
    };
    for (auto [nHero, nOtherHero, nWolf, nOtherWolf, bAlliesLose] : cases) {
        hero->m_nCurHealth = nHero;
        others[0]->m_nCurHealth = nOtherHero;
        wolf->m_nCurHealth = nWolf;
        others[1]->m_nCurHealth = nOtherWolf;
        // Somebody stands on both sides, so the ordinary check finds no end and the verdict is
        // left to TimeOverJudgment.
        EXPECT_FALSE(Stage::CheckUnitCondition());
        Stage::TimeOverJudgment();
        EXPECT_EQ(Stage::m_eTimeOverState == Stage::eTimeOverState::ApplyDmgAlly, bAlliesLose)
            << nHero << " " << nOtherHero;
    }
}

TEST_F(BattleTimesTest, MatchEndsAfterThreeMinutes) {
    Begin(eStageType::BattleArena, Stage::eState::Battle);
    wolf->m_nCurHealth = 50000;
    hero->m_aStatistic[eStatistic::Kill] = 5; // in the set before
    Direct(180, 1);
    EXPECT_EQ(hero->m_aStatistic[eStatistic::Kill], 0);
    EXPECT_FALSE(hero->m_bPause);
    // This pause would run out after 1.5 seconds, within the three that follow. Both must still
    // stand still afterwards, so the pause at the end of the match has to outlast it.
    Stage::AllUnitPause(true, 1.5f); // the end of a close-up doesn't let them fight on
    Direct(3, 1);
    EXPECT_TRUE(hero->m_bPause && wolf->m_bPause);
    EXPECT_TRUE(wolf->CanBattle());
    // DirectUntil returns its limit of 30 when nothing happens, so the comparison also fails if
    // the wolf doesn't fall at all.
    EXPECT_LT(DirectUntil([&] { return !wolf->CanBattle(); }), 3.1f);
    EXPECT_FALSE(hero->m_bPause);
    EXPECT_TRUE(hero->CanBattle());
    EXPECT_LT(DirectUntil([] { return Stage::m_bWaitRecvBattleRewardRes; }), 5);
}

TEST_F(BattleTimesTest, GuildsBossGrowsAndNeverFalls) {
    Begin(eStageType::GuildRaid, Stage::eState::Battle);
    // Two levels are enough for the boss to rise once, from 1 to 2.
    LoadTable("CharExpData", "nLv\taNeedTotalExp\n1\t\n2\t\n");
    wolf->m_UnitInfo->data.byLevel = 1;
    Direct();
    // With a single point left, full health after the rise can only come from the growth itself.
    wolf->m_nCurHealth = 1;
    Direct(31, 1);
    EXPECT_EQ(int(wolf->m_UnitInfo->data.byLevel), 2);
    EXPECT_EQ(wolf->m_nCurHealth, wolf->MaxHealth());
    // Together with the first frame and the 31 seconds before, this is just over 179 seconds, so
    // the fight is still on. The three seconds further down carry it past 180.
    Direct(148, 1);
    EXPECT_TRUE(Stage::m_bBattle);
    DMG_INFO hit;
    hit.byDmgType = eDmgType::Dmg;
    hit.nDmg = 100;
    Stage::AccuMulateDamage(hero, hit);
    Direct(3, 1);
    EXPECT_TRUE(Stage::m_bWaitRecvBattleRewardRes);
    int nReported = Stage::m_nAllyAccuDamage;
    // A lower bound, because the hero may have dealt damage of his own during the fight.
    EXPECT_GE(nReported, 100);
    Stage::AccuMulateDamage(hero, hit); // the result shows what the server has heard of
    EXPECT_EQ(Stage::m_nAllyAccuDamage, nReported);
}

TEST_F(BattleTimesTest, NothingOutlastsAFightThatIsLeft) {
    // One unit stands in for all three, as the test is about the references being dropped and not
    // about who they point to.
    Stage::RaidBoss = Stage::Balista = Stage::Blocker = wolf;
    Stage::AllUnitPause(true, 0.3f);
    Stage::Leave();
    EXPECT_FALSE(Stage::RaidBoss || Stage::Balista || Stage::Blocker);
    EXPECT_FALSE(Stage::m_bAllUnitPause);
}

TEST_F(BattleTimesTest, ClockCountsOnlyWhileItRuns) {
    BattleClock clock;
    auto pass = [&](float fSeconds) { Advance(fSeconds); };
    clock.Start();
    pass(2);
    // Starting a running clock must not lose the 2 seconds it has, and stopping a stopped one must
    // not add the 4 that passed: 2 + 1 = 3. After the next start, 2 more give 5, read while it
    // runs.
    clock.Start();
    pass(1);
    clock.Stop();
    pass(4);
    clock.Stop();
    EXPECT_FLOAT_EQ(clock.Seconds(), 3);
    clock.Start();
    pass(2);
    EXPECT_FLOAT_EQ(clock.Seconds(), 5);
}

TEST_F(BattleTimesTest, SkillsDontGetReadyWhileTheServerThinks) {
    LoadTable("SkillData", "nIdx\tcode\n1\tBlow\n");
    for (int i : {0, 1}) hero->Skill()[i].tbl = SkillTbl::GetData("Blow");
    for (bool bStory : {false, true}) {
        Tutorial::m_bStoryTutorial = bStory;
        // A cooldown is stored as the time at which the skill is ready. With 9 seconds to go and 5
        // spent waiting, it has to move 5 later so that 9 are still left. The ready skill's 0 must
        // stay 0 and not become 5.
        hero->Skill()[0].fCooltime = Clock::Time() + 9;
        hero->Skill()[1].fCooltime = 0;
        Stage::SavePrevSkillCoolTimeForNetworkDelay();
        EXPECT_FALSE(CpUI_Battle::m_bCanUpdateSkillCoolTime);
        if (bStory)
            Stage::ProcSendBattleReward(true, false); // nobody answers the story
        else {
            Advance(5);
            Stage::AdjustSkillCoolTimeForNetworkDelay();
        }
        EXPECT_TRUE(CpUI_Battle::m_bCanUpdateSkillCoolTime);
        EXPECT_FLOAT_EQ(hero->Skill()[0].fCooltime, Clock::Time() + 9);
        EXPECT_EQ(hero->Skill()[1].fCooltime, 0);
    }
}

TEST_F(BattleTimesTest, PauseOfAllEndsByItself) {
    Direct();
    Stage::AllUnitPause(true, 0.3f);
    // The pause lasts 0.3 seconds, so it still holds after 0.2 and is over after 0.4.
    Direct(0.2f);
    EXPECT_TRUE(hero->m_bPause && wolf->m_bPause);
    Direct(0.2f);
    EXPECT_FALSE(hero->m_bPause || wolf->m_bPause);
}
