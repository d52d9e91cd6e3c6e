/*
 * Checks what a body's motions set off: hit counts and speeds from its template, the end of unit
 * states, effects with their successors, and the steps of a close-up. The fixture packs small
 * clips and templates into bundles in memory and gives the hero the body Dummy. Most tests start a
 * motion with Action and move the clock, or call a clip event themselves. The bounce at the end
 * uses a plain object without a unit.
 */
#include "battle/presentation/CpBound.h"
#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CpActCtrl.h"
#include "core/resources/ResourceMgr.h"
#include "platform/anim/Clips.h"
#include "platform/scene/Level.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

class BodyEventsTest : public DuelTest {
protected:
    BodyEventsTest() {
        // Each of these clips lasts one second and asks for the effect Spark halfway through.
        auto clip = [](const char* call) {
            return fmt::format(R"(<Clip length="1"><Event time="0.5" call="{}" text="Spark"/></Clip>)", call);
        };
        // The bundle leaves things out on purpose: there are two attacks but only one attack hit
        // count, only the first skill has a clip, and there is a takeoff but no takedown.
        ResourceMgr::AddBundle(
            "unit",
            OpenBundle("unit", MakeBundle({
                                   {"idle.clip", R"(<Clip length="1" loop="true"/>)"},
                                   {"attack_00.clip", clip("ActEvent_Effect")},
                                   {"attack_01.clip", clip("ActEvent_Effect")},
                                   {"skill_00.clip", clip("ActEvent_Effect")},
                                   {"fly_up_start.clip", R"(<Clip length="1"/>)"},
                                   {"Dummy.xml",
                                    R"(<Object><CpActCtrl aAttack_Cnt="2" aSkillAtkCnt="3" aSkillSpeed="2"
                                       ClipPlayer.clips="idle, attack_00, attack_01, skill_00, fly_up_start"/></Object>)"},
                               })));
        ResourceMgr::AddBundle(
            "effect",
            OpenBundle("effect", MakeBundle({
                                     {"Spark.xml", R"(<CpEffectCtrl PlayTime="1" strEndEffect="Ash"/>)"},
                                     {"Ash.xml", "<CpEffectCtrl/>"},
                                 })));
        hero->SetResource("Dummy");
    }
};

}

TEST_F(BodyEventsTest, WhatATemplateLeavesOutHurtsNobodyAndGoesAsUsual) {
    struct Case {
        eAniType motion;
        int nHits;
    };
    // The second Attack plays the other attack motion, for which the template lists no hits. Such
    // a gap, like a motion that does not strike, gives -1.
    for (auto [motion, nHits] : {Case{eAniType::Attack, 2},
                                 {eAniType::Attack, -1},
                                 {eAniType::Skill_0, 3},
                                 {eAniType::Skill_1, -1},
                                 {eAniType::Idle, -1}}) {
        hero->m_ActCtrl->Action(motion);
        EXPECT_EQ(hero->m_ActCtrl->HitCount(), nHits) << NameOf(motion);
    }
    EXPECT_EQ(hero->m_ActCtrl->SkillSpeed(0), 2);
    // Speeds that are not listed fall back to a default, 1 for a skill and the normal attack's
    // speed for a bullet.
    EXPECT_EQ(hero->m_ActCtrl->SkillSpeed(1), 1);
    EXPECT_EQ(hero->m_ActCtrl->BulletSpeed(3), hero->m_ActCtrl->Speed_Attack_Bullet);
}

TEST_F(BodyEventsTest, StatesEndWithTheirClipsAndAtOnceWithout) {
    struct Case {
        eUnitState state;
        eAniType motion;
        float fLong;
    };
    // The clip of Skill_0 lasts one second but runs at speed 2, so the state ends after 0.5. A
    // motion without a clip has length 0 and must not leave the unit stuck in its state.
    for (auto [state, motion, fLong] : {Case{eUnitState::Skill, eAniType::Skill_0, 0.5f},
                                        {eUnitState::Skill, eAniType::Skill_4, 0},
                                        {eUnitState::Takeoff, eAniType::Takeoff_Start, 1},
                                        {eUnitState::Takedown, eAniType::Takedown_Start, 0}}) {
        hero->m_eUnitState = state;
        hero->m_ActCtrl->Action(motion);
        if (fLong > 0) {
            AdvanceFor(fLong * 0.8f);
            EXPECT_EQ(hero->m_eUnitState, state) << NameOf(motion);
        }
        // Together with the 0.8 of the length above, this goes 0.1 seconds past the end of the
        // clip.
        AdvanceFor(fLong * 0.2f + 0.1f);
        EXPECT_EQ(hero->m_eUnitState, eUnitState::Stand) << NameOf(motion);
    }
}

TEST_F(BodyEventsTest, AnEffectKeepsPaceAndLeavesSomethingBehind) {
    hero->m_UnitInfo->aAbility[eAbility::AttackSpeed] = 0; // counts as half a second
    hero->m_ActCtrl->Action(eAniType::Attack);
    // A clip of one second squeezed into half a second reaches its event after 0.25 seconds, so by
    // 0.3 the effect must be there. At the clip's own pace it would come only at 0.5.
    AdvanceFor(0.3f);
    ASSERT_EQ(hero->m_aCpEffect.size(), 1);
    EXPECT_FALSE(Level::Find("Ash(Clone)"));
    // By 1.4 seconds Spark is over even if it lasts its full second, and the hero no longer holds
    // it.
    AdvanceFor(1.1f);
    EXPECT_TRUE(hero->m_aCpEffect.empty());
    EXPECT_TRUE(Level::Find("Ash(Clone)"));
}

TEST_F(BodyEventsTest, OnlyTheFirstHitOfTheRightOneMovesACloseUpOn) {
    using enum eHighlightType;
    struct Case {
        eHighlightType type;
        Ref<CUnit> highlighted, striking;
        int nHit;
        bool bMovesOn;
    };
    // In a Solo close-up only the highlighted unit moves it on. Team_2 names no unit, and there
    // the hero's hit counts but the wolf's does not.
    for (const Case& c : {Case{Solo, hero, hero, 0, true},
                          {Solo, hero, hero, 1, false},
                          {Solo, hero, wolf, 0, false},
                          {Team_2, {}, hero, 0, true},
                          {Team_2, {}, wolf, 0, false}}) {
        Stage::m_eHighlight = eHighlight::Step_1;
        Stage::m_eHighlightType = c.type;
        Stage::m_HighlightUnit = c.highlighted;
        c.striking->m_ActCtrl->Action(eAniType::Skill_0);
        for (int i = 0; i <= c.nHit; ++i) {
            // Setting the step back just before the last hit hides what earlier hits did, so the
            // check sees the effect of that hit alone.
            if (i == c.nHit) Stage::m_eHighlight = eHighlight::Step_1;
            c.striking->m_ActCtrl->ActEvent_Hit();
        }
        EXPECT_EQ(Stage::m_eHighlight == eHighlight::Step_2, c.bMovesOn) << NameOf(c.type) << c.nHit;
    }
}

TEST_F(BodyEventsTest, ABounceComesToRestWhereItBegan) {
    Ref<Object> lamp = Object::Make("lamp");
    lamp->SetPosition({1, 2, 3});
    Clock::SetScale(0); // it goes on while the game stands still
    CpBound::Play(lamp, {0, 2, 0}, 10, 0.5f, 2);
    float fHighest = 0;
    for (int i = 0; i < 30; ++i) {
        Advance();
        fHighest = std::max(fHighest, lamp->Position().y);
        if (i == 10) CpBound::Play(lamp, {0, 1, 0}, 10, 5, 2); // only changes how it goes on
    }
    // The lamp starts at a height of 2 and rises by about half a unit; the tolerance allows for
    // the peak falling between two frames.
    EXPECT_NEAR(fHighest, 2.5f, 0.05f);
    EXPECT_EQ(lamp->Position().x, 1);
    AdvanceFor(1);
    // The comparison is exact: at the end the position must be set back to the start, not just
    // come near it.
    EXPECT_EQ(lamp->Position(), Vec3(1, 2, 3));
}
