/*
 * Plays whole trips from the first scene to the lobby and on, while the server dies or another
 * device takes over the account. Server and game are forked processes, so a failure inside one
 * reaches the test as its exit status.
 */
#include "practice/Trip.h"
#include "practice/StageTrip.h"
#include "support/Packets.h"
#include "ui/LastWord.h"

TEST_F(TripTest, LeadsToTheLobbyFromEveryStartAndThroughTheServersDeath) {
    Program server(Serve);
    EXPECT_TRUE(Program([this] {
                    // TearDown is called by hand at the end, because Program leaves the child with
                    // _exit.
                    Start(Way::NewPlayer);
                    GoToLobby(Way::LogOutAndInAgain);
                    TearDown();
                }).HasSucceeded());
    server.Kill();

    Program dying(ServeUntil<ITEMINVEN_REQ_C_TO_S>);
    Program game([this] {
        Start(Way::SecondStart);
        TearDown();
    });
    EXPECT_TRUE(dying.HasSucceeded());
    // The game is still running here. The new server opens the same port, since the number was
    // fixed before the forks.
    Program restarted(Serve);
    EXPECT_TRUE(game.HasSucceeded());
    restarted.Kill();

    Program forBeginner(ServeBeginner);
    EXPECT_TRUE(Program([this] {
                    BeginAnew();
                    TearDown();
                }).HasSucceeded());
}

// In the middle of a battle, too, which goes on behind the news for as long as he doesn't read them.
TEST_F(StageTripTest, WhoeverWasLoggedOutByAnotherDeviceTouchesTheTitleAndPlaysOn) {
    static constexpr Step back[] = {{eCmd::Exp_AttrChange}, {eCmd::LI_OpenLogIn}};
    Program server(Serve);
    Start(Way::NewPlayer);
    for (bool bFights : {false, true}) {
        ASSERT_TRUE(!bFights || EnterBattle("Stage1000"));
        Come(USER_ACCOUNT_CHANGE_RES_S_TO_C());
        AdvanceFor(20);
        EXPECT_TRUE(LastWord::IsTold());
        EXPECT_EQ(Net::eConnectState(LINE::GAME), CONNECT_STATE::DISCONNECT);
        GoToLobby(back);
    }
}
