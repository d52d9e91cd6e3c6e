/*
 * Plays the opening that shows a raid's boss and checks its length, where it leaves boss and
 * camera, and the ways to cut it short. Begin starts a battle with the boss hidden, and Play then
 * steps frames until Update_MeetEnemy_Opening returns false or the given time is over. A test can
 * therefore stop midway, skip or change something, and call Play again to measure what is left.
 */
#include "battle/stage/Opening.h"

#include "account/Option.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"
#include "support/Peer.h"
#include "ui/MsgBox.h"

namespace {

// A raid has just been entered; its boss waits unseen.
class OpeningTest : public DuelTest {
protected:
    void Begin(eStageType type, bool bBoss = true) {
        Option::Set_Option(eOptionType::OPT_BOSS_OPENING_SKIP, 1);
        StartBattle(type);
        Stage::Enter_SetCamera();
        Stage::RaidBoss = bBoss ? wolf : nullptr;
        wolf->m_GameObject->SetActive(false);
        Stage::StartOpening();
    }
    // How long it takes, in seconds of the player's.
    float Play(float fLongest = 60) {
        // Real time, so that the result does not depend on Clock::Scale.
        float fBegan = Clock::RealTime();
        while (Stage::Update_MeetEnemy_Opening() && Clock::RealTime() < fBegan + fLongest) Advance();
        return Clock::RealTime() - fBegan;
    }
    static Vec3 At() { return Stage::m_ActorCamera.root->WorldPosition(); }
};

}

TEST_F(OpeningTest, BossLandsBeforeTheParty) {
    Begin(eStageType::Raid);
    EXPECT_NEAR(Play(), 16.5f, 0.2f);
    EXPECT_TRUE(wolf->m_GameObject->IsActive());
    EXPECT_EQ(Clock::Scale(), 1);
    Vec3 played = At();

    // Skipped at each of these moments, the end must match the opening watched in full. With 0 the
    // update runs once and no frame is advanced.
    for (float fSeconds : {0.0f, 3.5f, 6.0f, 12.0f}) {
        Begin(eStageType::Raid);
        Play(fSeconds);
        Stage::ProcSkipOpening_Raid();
        EXPECT_LT(Play(), 0.1f) << fSeconds;
        EXPECT_TRUE(wolf->m_GameObject->IsActive() && Clock::Scale() == 1) << fSeconds;
        EXPECT_EQ(At(), played) << fSeconds;
        EXPECT_FALSE(Stage::m_goDirectCam->IsActive()) << fSeconds;
    }
}

TEST_F(OpeningTest, WaitsForItsBoss) {
    Begin(eStageType::Raid, false);
    Play(10);
    // Without a boss a skip must leave the opening running; it ends once he is there.
    Stage::ProcSkipOpening_Raid();
    EXPECT_TRUE(Stage::m_bOpening);
    Stage::RaidBoss = wolf;
    Play();
    EXPECT_FALSE(Stage::m_bOpening);
}

TEST_F(OpeningTest, RaidWithoutABossCanBeLeft) {
    Begin(eStageType::Raid, false);
    Play(18);
    EXPECT_FALSE(MsgBox::bShow());
    // 18 + 5 seconds: the box has to appear between the 18th and the 23rd.
    Play(5);
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_EQ(MsgBox::Btn()[MsgBox::eButton::Middle].cmd, eCmd::ToLobby);
}

TEST_F(OpeningTest, PartyRunsInAndIsReady) {
    Peer server;
    server.Connect(LINE::BATTLE);
    RealTimeRaid::m_nIndunIdx = 42;
    Begin(eStageType::RealTimeRaid);
    EXPECT_NEAR(Play(), 15.15f, 0.3f);
    EXPECT_EQ(wolf->Position(), Vec3(0, 0, 2));
    EXPECT_EQ(server.Expect<INDUN_READY_COMPLETE_REQ_C_TO_S>().nInDunIdx, 42);

    Begin(eStageType::RealTimeRaid);
    Play(1);
    Input::FingerDown(0, {600, 300});
    Advance();
    Input::FingerUp(0);
    EXPECT_LT(Play(), 0.1f) << "a tap skips it";

    Begin(eStageType::RealTimeRaid);
    // After Begin, which turns the option on.
    Option::Set_Option(eOptionType::OPT_BOSS_OPENING_SKIP, 0);
    EXPECT_LT(Play(), 0.1f) << "the player never wants it";
}
