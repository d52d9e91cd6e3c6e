/*
 * Aims an area skill with a finger and checks the mark, the lit units, the slowed clock and the
 * dimmed scene. Start() begins the aiming, Update() moves the mark towards the finger, and End()
 * either reserves the skill at the mark or drops it. Clock speed and light are shared by the whole
 * game, so each way out has to restore them, whether the aiming is finished, refused or cut short
 * by the end of the fight.
 */
#include "battle/presentation/SkillAreaEffect.h"

#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpDragSkillArea.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Flow.h"
#include "battle/stage/SkillReserve.h"
#include "core/resources/ResourceMgr.h"
#include "platform/input/Input.h"
#include "platform/render/Lighting.h"
#include "platform/render/Renderer.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "support/BattleTest.h"
#include "support/Tables.h"
#include "world/WorldMap.h"

namespace {

// The light of the scene before aiming. Day and Sky differ, so that mixing up baked and
// surrounding light would show.
constexpr Color Day{1, 1, 1, 1}, Sky{0.6f, 0.6f, 0.6f, 1};

class SkillAreaEffectTest : public BattleTest {
protected:
    SkillAreaEffectTest() {
        // Both skills are alike except for the casting effect: Mark is in the bundle added below,
        // while NoSuchMark can't be loaded, which makes Ghost impossible to aim.
        LoadTable("SkillData", "nIdx\tcode\ttargeting\trange\tfSkillSize\tcastingEffect\n"
                               "1\tStorm\tEnemy\tArea\t2\tMark\n"
                               "2\tGhost\tEnemy\tArea\t2\tNoSuchMark\n");
        LoadTable("CharData", "wIdx\tCode\tclassType\tfHealth\taSkill\n1\tMage\tEtc\t100\tStorm, Ghost\n");
        ResourceMgr::AddBundle("effect", OpenBundle("effect", MakeBundle({{"Mark.xml", "<Object/>"}})));
        mage = Add(eUnitType::Ally, ePartyPos::BackMid, "Mage");
        near = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Mage");
        far = Add(eUnitType::Enemy, ePartyPos::BackMid, "Mage");
        near->SetPosition({0, 0, 0});
        far->SetPosition({10, 0, 0});
        StartBattle();
        // From above, so that the middle of the screen is the middle of the world.
        LookFrom({0, 20, 0}, 90);
        Stage::m_aSceneLightmapData = Day;
        Stage::m_SceneAmbientLight = Sky;
        // The light set above is put to use here, so that IsAsBefore() has a known state to
        // compare with.
        Stage::ShowLightmaps(true);
    }
    // Moves the finger to where the camera shows this point, then gives the mark eight frames to
    // get there.
    void Aim(const Vec3& world) {
        Input::FingerMove(0, Vec2(Stage::m_ActorCamera.cam->ToScreen(world)));
        for (int i = 0; i < 8; ++i) {
            SkillAreaEffect::Update();
            Advance();
        }
    }
    // A unit counts as lit as soon as one material on any part of its body uses a shader that
    // shines.
    static bool IsLit(const Ref<CUnit>& unit) {
        for (const Ref<Renderer>& part : unit->m_GameObject->GetAllBelow<Renderer>())
            for (const Ref<Material>& material : part->Materials())
                if (material->UsedShader()->Shines()) return true;
        return false;
    }
    void Start(std::string_view strSkill) {
        SkillAreaEffect::Start(mage, {0, 0.3f, 0}, SkillTbl::GetData(strSkill), 0);
    }
    bool IsAsBefore() const {
        return !SkillAreaEffect::AimedAt() && Clock::Scale() == 1 && Lighting::Baked() == Day &&
               Lighting::Surrounding() == Sky;
    }

    Ref<CUnit> mage, near, far;
};

}

TEST_F(SkillAreaEffectTest, TheMarkFollowsTheFingerAndLightsWhomItReaches) {
    Start("Storm");
    Advance();
    // While aiming, time runs at a tenth, the baked light is off and the surrounding light is
    // halved from 0.6 to 0.3.
    EXPECT_EQ(Clock::Scale(), 0.1f);
    EXPECT_FALSE(Lighting::Baked());
    EXPECT_NEAR(Lighting::Surrounding().r, Sky.r / 2, 0.001f);
    Input::FingerDown(0, {0, 0});
    for (bool bNear : {true, false, true}) {
        // The skill has size 2 and the enemies stand at x 0 and 10. At 0.5 the mark is about 0.7
        // from the near one and 9.5 from the far one; at 9 it is about 9 and 1.1. So exactly one
        // of them is in reach.
        Vec3 pos{bNear ? 0.5f : 9, 0, 0.5f};
        Aim(pos);
        // The mark keeps the height of 0.3 that was given to Start(), although the finger points
        // at the ground.
        EXPECT_LT(glm::distance(*SkillAreaEffect::AimedAt(), pos + Vec3(0, 0.3f, 0)), 0.01f);
        EXPECT_EQ(IsLit(near), bNear);
        EXPECT_EQ(IsLit(far), !bNear);
    }
    // True uses the skill: it is reserved for the mage at the last place of the mark, which is the
    // near one, as the loop ends there.
    SkillAreaEffect::End(true);
    Advance();
    EXPECT_TRUE(IsAsBefore());
    EXPECT_FALSE(IsLit(near));
    EXPECT_TRUE(Stage::m_SkillReserve.IsFor(*mage));
    EXPECT_LT(glm::distance(Stage::m_SkillReserve.targetPos, Vec3(0.5f, 0.3f, 0.5f)), 0.01f);

    StartBattle(eStageType::HallOfHeroes); // whose enemies have a look of their own
    Start("Storm");
    Aim({0.5f, 0, 0.5f});
    EXPECT_TRUE(IsLit(near));
    SkillAreaEffect::End(false);
    EXPECT_FALSE(IsLit(near));
}

TEST_F(SkillAreaEffectTest, WhatCantBeAimedLeavesTheBattleAsItIs) {
    struct Case {
        std::string_view strSkill;
        eStageType stage;
        int nHealth;
    };
    // Three reasons to refuse: no mark to show, a stage without aiming and a dead caster. The
    // second round starts while an aim is under way, and that one must not leave the clock slow or
    // the scene dark either.
    for (bool bAimsAlready : {false, true}) // with another finger
        for (const Case& c : {Case{"Ghost", eStageType::Normal, 100},
                              {"Storm", eStageType::BattleArena, 100},
                              {"Storm", eStageType::Normal, 0}}) {
            StartBattle();
            // The last case sets the health to 0, so the mage has to be revived before the earlier
            // aim can start.
            mage->m_nCurHealth = 100;
            if (bAimsAlready) Start("Storm");
            StartBattle(c.stage);
            mage->m_nCurHealth = c.nHealth;
            Start(c.strSkill);
            Advance();
            EXPECT_TRUE(IsAsBefore()) << c.strSkill;
        }
}

TEST_F(SkillAreaEffectTest, ThePlayersSpeedComesBack) {
    // A benefit that makes fast battles run at 1.5. The clock has to return to this speed after
    // aiming and not to 1.
    LoadTable("VIPData", "wIdx\taBenefit\n1\teVBT_Speed, eVCT_Normal, 1.5\n");
    User::data.nVipGrade = 1;
    WorldMap::m_ExploreSpeed = eBattleSpeed::Fast;
    Start("Storm");
    SkillAreaEffect::End(false);
    Advance();
    EXPECT_EQ(Clock::Scale(), 1.5f);
}

TEST_F(SkillAreaEffectTest, EndsWithTheFight) {
    Start("Storm");
    Stage::ProcChangeState(Stage::eState::Reward);
    // The state alone changes nothing here; the battle's update notices that the fight is over and
    // ends the aiming.
    Stage::Update_Battle();
    Advance();
    EXPECT_TRUE(IsAsBefore());
}

TEST_F(SkillAreaEffectTest, LettingGoOfWhatIsHiddenUsesNoSkill) {
    Ref<Object> icon = Object::Make("icon");
    Ref<CpDragSkillArea> dragged = icon->Add<CpDragSkillArea>();
    int nUsed = 0;
    // Without a listener a release must do nothing. With one it counts once, and an icon hidden in
    // the middle of a drag reports no release, so the count stays at 1.
    dragged->OnRelease({});
    dragged->onDragFinished = [&](const Ref<CpDragSkillArea>& which) { nUsed += which == dragged; };
    dragged->OnRelease({});
    EXPECT_EQ(nUsed, 1);
    icon->SetActive(false);
    dragged->OnRelease({});
    EXPECT_EQ(nUsed, 1);
}
