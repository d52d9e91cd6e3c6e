/*
 * Drives the actor camera of the stage through timed moves, highlight close-ups and the boss shot,
 * and checks what it sees along the way. The fixture has the stage set up its camera first, since
 * Ctrl() and Cam() reach it through Stage::m_ActorCamera. Moves progress as the clock is advanced,
 * so the tests start one, let time pass and compare place, turn and field of view.
 */
#include "battle/presentation/CpCameraCtrl.h"

#include "battle/Stage.h"
#include "battle/stage/Camera.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

class CpCameraCtrlTest : public DuelTest {
protected:
    CpCameraCtrlTest() {
        Stage::Enter_SetCamera();
        hero->SetPosition({1, 0, 0});
    }
    static CpCameraCtrl& Ctrl() { return *Stage::m_ActorCamera.ctrl; }
    static Camera& Cam() { return *Stage::m_ActorCamera.cam; }
    static Vec3 At() { return Ctrl().Owner().WorldPosition(); }
    float TimeToReach(const Vec3& pos) {
        // The loop waits for the exact place, not a near one, and gives up after ten seconds so
        // that a camera that never arrives fails the test instead of hanging it.
        float fBegan = Clock::Time();
        while (At() != pos && Clock::Time() < fBegan + 10) Advance(0.01f);
        return Clock::Time() - fBegan;
    }
};

}

TEST_F(CpCameraCtrlTest, MovesTakeTheirTimeAndEndWhereTheyShould) {
    // Speed sets the duration, not distance: 15 * 0.39, 40 * 0.15 and 2 * 2.94 all give about 5.9.
    // A delay is simply added, so 0.39 becomes 1.39.
    struct {
        float fSpeed, fDelay, fSeconds;
    } cases[] = {{15, 0, 0.39f}, {40, 0, 0.15f}, {2, 0, 2.94f}, {15, 1, 1.39f}};
    Vec3 pos(3, 4, 5);
    for (auto [fSpeed, fDelay, fSeconds] : cases) {
        Ctrl().MoveToPos(pos, fSpeed, fDelay);
        EXPECT_NEAR(TimeToReach(pos), fSeconds, 0.02f) << fSpeed;
        pos = -pos;
    }
    Ctrl().Animate({0, 0, 0}, FromAngles({0, 90, 0}), 33, 5, 5, 10);
    AdvanceFor(5);
    EXPECT_TRUE(Same(Cam().Owner().WorldRotation(), FromAngles({0, 90, 0})));
    EXPECT_EQ(Cam().FieldOfView(), 33);
    // The field of view changes evenly: from 33 towards 20 at 10 a second, half a second covers 5
    // and leaves 28. StopMove must freeze it there.
    Ctrl().Fov(20, 10);
    AdvanceFor(0.5f);
    Ctrl().StopMove();
    float fov = Cam().FieldOfView();
    EXPECT_NEAR(fov, 28, 0.5f);
    AdvanceFor(1);
    EXPECT_EQ(Cam().FieldOfView(), fov);
}

TEST_F(CpCameraCtrlTest, CloseUpsLookAtTheirHeroAndLeadBack) {
    struct {
        int wIdx;
        eUnitHighlightStyle style;
    } cases[] = {{14, eUnitHighlightStyle::Mordet},    {6, eUnitHighlightStyle::Sivra},
                 {23, eUnitHighlightStyle::Dunho},     {60, eUnitHighlightStyle::Pettrel},
                 {90, eUnitHighlightStyle::Yaskel},    {30, eUnitHighlightStyle::CNT},
                 {40009, eUnitHighlightStyle::Mordet}, {40011, eUnitHighlightStyle::Pettrel}};
    // A copy of the table row, so that wIdx can change from case to case without touching the
    // loaded table.
    CUnitData row = *hero->Tbl();
    hero->m_UnitInfo->tbl = &row;
    Stage::m_HighlightUnit = hero;
    Vec3 before = At();
    for (auto [wIdx, style] : cases) {
        row.wIdx = static_cast<decltype(row.wIdx)>(wIdx);
        EXPECT_EQ(CpCameraCtrl::GetHighlightUnitStyle(hero), style) << wIdx;
        Stage::m_eHighlightType = eHighlightType::Solo;
        for (eHighlight phase : {eHighlight::Start, eHighlight::Step_1, eHighlight::Step_2}) {
            Ctrl().ProcHighlightMove(phase);
            // Looks at each frame, because a close-up may lose its hero on the way even if it ends
            // well.
            for (int i = 0; i < 90; ++i) {
                Advance();
                EXPECT_TRUE(Cam().Sees(hero->Position() + Vec3(0, 1, 0), Vec3(0.5f)))
                    << wIdx << " " << NameOf(phase) << " " << i;
                EXPECT_GT(At().y, 0) << "below the ground: " << wIdx;
            }
        }
        Ctrl().ProcHighlightMove(eHighlight::End);
        Stage::m_eHighlightType = eHighlightType::CNT;
        AdvanceFor(0.5f);
        EXPECT_EQ(At(), before) << wIdx;
        EXPECT_EQ(Cam().FieldOfView(), 10) << wIdx;
    }
}

TEST_F(CpCameraCtrlTest, BossIsSeenFromHeadToFoot) {
    CStageData row;
    row.nStepCnt = 1;
    row.aMobInfo[0].nBossCode = static_cast<int>(ePartyPos::FrontLeft);
    Stage::m_Stage->tbl = &row;
    wolf->SetPosition({-2, 0, 0});
    Ctrl().ProcBossShowMove();
    Vec3 began = At();
    for (float fScale : {1.0f, 3.0f}) {
        // The boss grows while the shot runs, so the camera has to follow: at scale 3 the points
        // to be seen lie at 0.3 and 5.1.
        wolf->m_GameObject->SetScale(fScale);
        AdvanceFor(2);
        for (float fHeight : {0.1f, 1.7f})
            EXPECT_TRUE(Cam().Sees(wolf->Position() + Vec3(0, fHeight * fScale, 0), Vec3(0))) << fScale;
    }
    EXPECT_NE(At(), began);
    Stage::InitActorCamera();
    Vec3 view = At();
    AdvanceFor(1);
    EXPECT_EQ(At(), view);
}
