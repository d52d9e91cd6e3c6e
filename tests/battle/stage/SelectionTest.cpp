/*
 * Checks how a finger selects heroes and sends them about. The constructor hangs a camera above
 * the origin and puts two heroes at x = 5 and x = -5 into a defence battle. Touch turns a place in
 * the world into a point on the screen and taps it, and the tests then read who is selected and
 * which goal each hero's action controller holds.
 */
#include "battle/presentation/CCamera.h"
#include "battle/stage/DirectorTest.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "platform/input/Input.h"

namespace {

// Looks straight down.
class SelectionTest : public DirectorTest {
protected:
    SelectionTest() {
        Ref<Object> camera = Object::Make("camera");
        camera->SetWorldPosition({0, 50, 0});
        camera->SetWorldRotation(FromAngles({90, 0, 0}));
        Stage::m_ActorCamera.cam = camera->Add<Camera>();
        other = AddIdle(eUnitType::Ally, ePartyPos::BackLeft, "Hero");
        Begin(eStageType::DefenseDungeon, Stage::eState::Battle);
        hero->SetPosition({5, 0, 0});
        other->SetPosition({-5, 0, 0});
        Advance();
    }
    // A frame has to pass before ProcInput, so that the input knows of the finger. The frame after
    // the release makes the next Touch count as a new one.
    void Touch(const Vec3& place) {
        Input::FingerDown(0, Vec2(Stage::m_ActorCamera.cam->ToScreen(place)));
        Advance();
        Stage::ProcInput();
        Input::FingerUp(0);
        Advance();
    }
    Ref<CUnit> other;
};

void ExpectNear(const Vec3& lhs, const Vec3& rhs) { EXPECT_LT(glm::distance(lhs, rhs), 0.01f); }

}

TEST_F(SelectionTest, HeroesGoWhereTheFingerSendsThem) {
    // These are references, so they follow the goals through all the touches below.
    const Vec3 &goal = hero->m_ActCtrl->m_MoveTargetPos, &otherGoal = other->m_ActCtrl->m_MoveTargetPos;
    Touch({0, 0, 8}); // nobody is selected
    ExpectNear(goal, Vec3(0));
    Touch(hero->HitPosition());
    EXPECT_EQ(Stage::m_SelectUnit, hero);
    Touch({0, 0, 8});
    ExpectNear(goal, {0, 0, 8});
    Touch({0, 0, 18}); // too far
    ExpectNear(goal, {0, 0, 8});

    // All of them, around the place.
    Stage::ProcSelectAllAlly();
    // Two heroes sent to z = 6 are set apart by 1 to either side, at 5 and 7.
    Touch({0, 0, 6});
    ExpectNear(goal, {0, 0, 5});
    ExpectNear(otherGoal, {0, 0, 7});
    Stage::ProcUnselectAllAlly();
    Touch({0, 0, 3});
    ExpectNear(goal, {0, 0, 5});
}

TEST_F(SelectionTest, WhoeverRisesIsLedAgain) {
    Touch(hero->HitPosition());
    for (eStageType type : {eStageType::DefenseDungeon, eStageType::RealTimeRaid}) {
        Begin(type, Stage::eState::Battle);
        const Vec3& goal = hero->m_ActCtrl->m_MoveTargetPos;
        Fell(hero);
        Touch({0, 0, 8});
        ExpectNear(goal, Vec3(0));
        // He isn't touched again after rising, so the selection has to outlast his fall.
        hero->ApplyDamage(eDmgType::Resurrect, 1000);
        Touch({0, 0, 8});
        ExpectNear(goal, {0, 0, 8});
        // The next round expects the goal of the fallen hero to be zero again.
        hero->m_ActCtrl->m_MoveTargetPos = Vec3(0);
    }
}

TEST_F(SelectionTest, FingerThatJustMissesAHeroMeansHim) {
    // He stands at x = 5. A touch 2 beside him still selects him, while one 4 beside him means the
    // ground and sends him to x = 9.
    Touch(hero->HitPosition() + Vec3(2, 0, 0));
    EXPECT_EQ(Stage::m_SelectUnit, hero);
    Touch(hero->HitPosition() + Vec3(4, 0, 0));
    ExpectNear(hero->m_ActCtrl->m_MoveTargetPos, {9, 0, 0});
}

TEST_F(SelectionTest, HeroesAreLedInFewStages) {
    Begin(eStageType::Normal, Stage::eState::Battle);
    Touch(hero->HitPosition());
    EXPECT_FALSE(Stage::m_SelectUnit);
    Stage::ProcSelectAllAlly();
    EXPECT_EQ(Stage::m_eSelectUnit, Stage::eSelectUnit::CNT);
}
