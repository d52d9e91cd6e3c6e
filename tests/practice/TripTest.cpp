#include "practice/Trip.h"

TEST_F(TripTest, LeadsToTheLobbyFromEveryStartAndThroughTheServersDeath) {
    Program server(Serve);
    EXPECT_TRUE(Program([this] {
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
    Program restarted(Serve);
    EXPECT_TRUE(game.HasSucceeded());
    restarted.Kill();

    Program forBeginner(ServeBeginner);
    EXPECT_TRUE(Program([this] {
                    BeginAnew();
                    TearDown();
                }).HasSucceeded());
}
