#include "practice/Trip.h"
#include "data/ControlTbl.h"
#include "ui/MsgBox.h"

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

TEST_F(TripTest, WhoeverWasLoggedOutByAnotherDeviceTouchesTheTitleAndPlaysOn) {
    static constexpr Step back[] = {{eCmd::Exp_AttrChange}, {eCmd::LI_OpenLogIn}};
    Program server(Serve);
    Start(Way::NewPlayer);
    ControlTbl::nPort_Korea_Android = Net::m_nLogInPort;
    MsgBox::Open(eMsgBoxType::OneButton, "elsewhere", "default", eCmd::Exp_AttrChange);
    GoToLobby(back);
}
