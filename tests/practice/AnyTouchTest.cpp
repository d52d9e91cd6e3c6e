#include "practice/AnyTouch.h"

// Somebody touches whatever there is and goes back from wherever he is, while the server has a bad day. No
// error may come of it, there is always a way home, and nothing that he sees is wrong.

// tests --gtest_also_run_disabled_tests --gtest_filter=AnyTouch* --gtest_random_seed=1
TEST_F(AnyTouchTest, DISABLED_FindsNoErrorAndNoDeadEnd) {
    Program server(ServeBadly<Serve>);
    Start(Way::NewPlayer);
    PlayFor(20 * Minute);
}

TEST_F(AnyTouchTest, DISABLED_NeitherDoesABeginner) {
    Program server(ServeBadly<ServeBeginner>);
    Main::OpenFirstScene();
    ASSERT_TRUE(Way::Go(Way::Beginner));
    PlayFor(20 * Minute);
}

// Where a stroll through the town seldom leads
TEST_F(AnyTouchTest, DISABLED_NorDoesTheWayThroughAllGameModes) {
    constexpr eCmd doors[] = {
        eCmd::BR_OpenBattleRecord, eCmd::ToWanted,       eCmd::ToTrialTower,
        eCmd::ToLabyrinth,         eCmd::ToEventDungeon, eCmd::ED_OpenEndlessDungeonInfo,
        eCmd::RD_SelectRaid,       eCmd::OpenStrongHold, eCmd::BK_Open};
    Program server(ServeBadly<Serve>);
    Start(Way::NewPlayer);
    for (int nRound = 0; nRound < 4; ++nRound)
        for (eCmd door : doors) {
            Remember(fmt::format("{}", NameOf(door)));
            CpCmd::ProcessCmd(door);
            Let(1);
            TouchThings(25);
            ASSERT_NO_FATAL_FAILURE(LookForTheWayHome());
        }
}

TEST_F(AnyTouchTest, DISABLED_GoesOnWhileServersDieAndComeBack) {
    std::optional<Program> server(Serve);
    Start(Way::NewPlayer);
    for (int nDeath = 0; nDeath < 25; ++nDeath) {
        TouchThings(20);
        server.reset();
        TouchThings(5);
        server.emplace(Serve);
        TouchThings(10);
        ASSERT_NO_FATAL_FAILURE(LookForTheWayHome());
    }
}

TEST_F(AnyTouchTest, DISABLED_BattlesLeadHomeWhateverIsTouched) {
    constexpr std::string_view stages[] = {"Stage1000", "EventD101", "DefDg0000", "Stage1004", "TowerN000"};
    Program server(ServeBadly<Serve>);
    Start(Way::NewPlayer);
    int nBegun = 0;
    for (int nBattle = 0; nBattle < 40; ++nBattle) {
        std::string_view strStage = stages[nBattle % std::size(stages)];
        Remember(strStage);
        Choose(StageTbl::GetData(strStage));
        Stage::SendEnterStage();
        Let(20);
        nBegun += Stage::m_bBattle;
        TouchThings(25);
        Fell(nBattle % 3 == 0 ? eUnitType::Ally : eUnitType::Enemy);
        TouchThings(15);
        ASSERT_NO_FATAL_FAILURE(LookForTheWayHome());
    }
    EXPECT_GT(nBegun, 5); // stamina and entries run out
}

// Whatever was done, refused or late, the game shows what the server has written down.
TEST_F(AnyTouchTest, DISABLED_KnowsWhatTheServerKnows) {
    Program server(ServeBadly<Serve, Server::Trouble::Late>);
    Start(Way::NewPlayer);
    ASSERT_NO_FATAL_FAILURE(PlayFor(20 * Minute));
    Let(5); // for answers that are still on their way
    Owned shown = Count();
    EXPECT_EQ(shown, CountAnew());
}
