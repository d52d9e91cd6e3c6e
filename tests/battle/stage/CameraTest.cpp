/*
 * Checks the battle camera: the views its button goes through, how the choice is stored, how it
 * follows the fight and how it returns from aiming. Enter puts a duel into a stage 20 along the
 * way and places the camera, and the helpers then ask the actual camera what it sees. Tests that
 * move units call the camera's update themselves, once per frame, since the director isn't running
 * here.
 */
#include "battle/stage/Camera.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Flow.h"
#include "platform/render/Canvas.h"
#include "platform/settings/Settings.h"
#include "support/DuelTest.h"

namespace {

using enum eBattleCameraStyle;

class CameraTest : public DuelTest {
protected:
    // In the battle of a stage whose party has come 20 far.
    void Enter(eStageType type) {
        // The distance has to be set before the camera is placed, because the battle positions
        // that it must show depend on it.
        StartBattle(type);
        Stage::m_fCurExploreDist = 20;
        Stage::Enter_SetCamera();
    }
    static Vec3 At() { return Stage::m_ActorCamera.root->WorldPosition(); }
    static float Fov() { return Stage::m_ActorCamera.cam->FieldOfView(); }
    static bool Sees(const Vec3& place) { return Stage::m_ActorCamera.cam->Sees(place, Vec3(0)); }
    // Looks at a point 1 above the ground at five places of both sides, and stops at the first
    // that is out of view. The pet's place isn't asked for.
    static bool SeesWholeFight() {
        for (eUnitType side : {eUnitType::Ally, eUnitType::Enemy})
            for (ePartyPos place : {ePartyPos::FrontLeft, ePartyPos::FrontRight, ePartyPos::BackLeft,
                                    ePartyPos::BackMid, ePartyPos::BackRight})
                if (!Sees(Stage::GetBattlePos(side, place) + Vec3(0, 1, 0))) return false;
        return true;
    }
};

}

TEST_F(CameraTest, ButtonGoesThroughTheViewsOfEachStageAndAllShowTheFight) {
    struct {
        eStageType type;
        // The first view is the one on entering, and those after it follow one press each. The
        // first comes again at the end to show that the button goes round. The guild raid has a
        // single view, so a press leaves it as it is.
        List<eBattleCameraStyle> views;
    } cases[] = {
        {eStageType::Normal, {Side_Near, Quarter_3, Quarter_2, Top_0, Quarter_1, Side_Near}},
        {eStageType::BattleArena,
         {BattleArena_Battle1, BattleArena_Battle2, BattleArena_Battle3, BattleArena_Battle1}},
        {eStageType::TrialTower, {TrialTower_0, TrialTower_1, TrialTower_2, TrialTower_0}},
        {eStageType::HallOfHeroes, {HallOfHeros_0, HallOfHeros_1, HallOfHeros_0}},
        {eStageType::EndlessDungeon,
         {EndlessDungeon_Battle, EndlessDungeon_Explore, Quarter_1, Quarter_2, Top_0, EndlessDungeon_Battle}},
        {eStageType::GuildRaid, {GuildRaid, GuildRaid}},
    };
    for (const auto& [type, views] : cases) {
        Enter(type);
        Stage::ShowStyle(Stage::CurBCamStyle());
        for (std::size_t i = 0; i < views.size(); ++i) {
            if (i > 0) Stage::ProcChangeBattleCamera();
            EXPECT_EQ(Stage::CurBCamStyle(), views[i]) << NameOf(type) << " " << i;
            EXPECT_TRUE(SeesWholeFight()) << NameOf(type) << " " << NameOf(views[i]);
        }
    }
}

TEST_F(CameraTest, ButtonOnlyWorksInBattleAndACloseUpComesFirst) {
    Enter(eStageType::Normal);
    // Outside the Battle state a press neither changes the style nor writes it to the settings.
    Stage::m_eState = Stage::eState::Explore;
    Stage::ProcChangeBattleCamera();
    EXPECT_EQ(Stage::CurBCamStyle(), Side_Near);
    EXPECT_FALSE(Settings::Has("CAM_STYLE"));

    Stage::m_eState = Stage::eState::Battle;
    // While a close-up runs, the press still moves the choice on to the next view, but the camera
    // itself must stay where the close-up has it.
    Stage::m_eHighlight = eHighlight::Step_1;
    Vec3 before = At();
    Stage::ProcChangeBattleCamera();
    EXPECT_EQ(Stage::CurBCamStyle(), Quarter_3);
    EXPECT_EQ(At(), before);
}

TEST_F(CameraTest, ChoicesAreKept) {
    Stage::Load();
    // With nothing stored, loading leaves the defaults in the settings, as one number per kind of
    // stage. The first belongs to the normal stage and the third to the arena.
    EXPECT_EQ(Settings::Text("CAM_STYLE"), "0,8,13,18,22,25");
    StartBattle(eStageType::Normal);
    // The cases build on each other, since an entry that is absent or unreadable keeps the style
    // from before. "4" leaves the arena at its default. In the third text "x" keeps Quarter_1 from
    // the second, 14 is the arena's Battle2, and the seventh number is ignored. "99" is taken over
    // as it is.
    struct {
        std::string_view strStored;
        eBattleCameraStyle normal, arena;
    } cases[] = {
        {"4", Quarter_2, BattleArena_Battle1},
        {"3,8,15", Quarter_1, BattleArena_Battle3},
        {"x,,14,18,22,25,7", Quarter_1, BattleArena_Battle2},
        {"99", static_cast<eBattleCameraStyle>(99), BattleArena_Battle2},
    };
    for (auto [strStored, normal, arena] : cases) {
        Settings::Set("CAM_STYLE", strStored);
        Stage::Load();
        EXPECT_EQ(Stage::CurBCamStyle(), normal) << strStored;
        EXPECT_EQ(Stage::m_eBCamStyle_BattleArenaLoad, arena) << strStored;
    }
    EXPECT_EQ(Stage::GetCamFOV(), 32) << "a number that no style has";
    // From a style that doesn't exist the button must still find its way back to a real one.
    Stage::ProcChangeBattleCamera();
    EXPECT_EQ(Stage::CurBCamStyle(), Quarter_2);
}

TEST_F(CameraTest, BothSidesMeetInTheMiddleOfThePicture) {
    Enter(eStageType::Normal);
    hero->SetPosition({-10, 0, 0});
    // The two are 15 apart here and the distance stays at 20. At 14 apart it becomes their middle:
    // (-10 - 24) / 2 = -17, hence 17.
    wolf->SetPosition({-25, 0, 0});
    EXPECT_TRUE(Stage::Update_SetMeetPos());
    EXPECT_EQ(Stage::m_fCurExploreDist, 20) << "too far apart";
    wolf->SetPosition({-24, 0, 0});
    EXPECT_TRUE(Stage::Update_SetMeetPos());
    EXPECT_EQ(Stage::m_fCurExploreDist, 17);
    // With one side dead there is no middle to find, which the function reports by returning
    // false.
    wolf->m_eUnitState = eUnitState::Die;
    EXPECT_FALSE(Stage::Update_SetMeetPos());
}

TEST_F(CameraTest, FightStaysInViewWhereverItGoes) {
    struct {
        // Where the two end up after starting at -19 and -22: a little further on, back, far
        // ahead, drawn apart, and with their sides exchanged.
        float fHero, fWolf;
    } cases[] = {{-20, -23}, {-14, -17}, {-26, -29}, {-17, -23}, {-23, -20}};
    for (auto [fHero, fWolf] : cases) {
        Enter(eStageType::Normal);
        hero->SetPosition({-19, 0, 0});
        wolf->SetPosition({-22, 0, 0});
        ASSERT_TRUE(Stage::Update_SetMeetPos());
        float fWay = 0;
        // Walks both there in about a hundred even steps, with one camera update per frame.
        for (; fWay < 1; fWay += 0.01f) {
            hero->SetPosition({Blend(-19, fHero, fWay), 0, 0});
            wolf->SetPosition({Blend(-22, fWolf, fWay), 0, 0});
            Stage::Update_AutoForcusOnBattle();
            Advance();
        }
        // The camera follows with a delay, so it gets 200 more frames to settle before the view is
        // judged.
        for (int i = 0; i < 200; ++i) {
            Stage::Update_AutoForcusOnBattle();
            Advance();
        }
        EXPECT_TRUE(Sees(hero->Position()) && Sees(wolf->Position())) << fHero << " " << fWolf;
    }
}

TEST_F(CameraTest, DefendersAreSeenFromAbove) {
    Enter(eStageType::DefenseDungeon);
    // They stand opposite each other about the origin, so the middle between them is (0, 0, 0),
    // the value expected below.
    hero->SetPosition({4, 0, 3});
    wolf->SetPosition({-4, 0, -3});
    for (int i = 0; i < 400; ++i) {
        Stage::Update_AutoForcusOnUnit({10, 10.78f, 4.45f}, 5, false);
        Advance();
    }
    EXPECT_EQ(Stage::m_vDefenseCameraSet, Vec3(0));
    EXPECT_TRUE(Sees(hero->Position()) && Sees(wolf->Position()));
}

TEST_F(CameraTest, ViewReturnsFromAimingInEveryStage) {
    for (eStageType type : {eStageType::Normal, eStageType::TrialTower, eStageType::EndlessDungeon,
                            eStageType::DefenseDungeon, eStageType::GuildRaid}) {
        Enter(type);
        Stage::ShowStyle(Stage::CurBCamStyle());
        Vec3 pos = At();
        float fov = Fov();
        Stage::ChangeToAreaSkillCamera();
        AdvanceFor(0.5f);
        // Aiming must widen the view or move the camera in all these stages but the guild raid,
        // where both have to stay the same.
        EXPECT_EQ(Fov() > fov || At() != pos, type != eStageType::GuildRaid) << NameOf(type);
        Stage::ChangeFromAreaSkillToBattleCamera();
        // The way back takes time too. After a second the position has to match exactly, or small
        // errors would add up with repeated aiming.
        AdvanceFor(1);
        EXPECT_EQ(At(), pos) << NameOf(type);
        EXPECT_FLOAT_EQ(Fov(), fov) << NameOf(type);
    }
}

TEST_F(CameraTest, NarrowScreensShowAsMuchOfTheFight) {
    Enter(eStageType::Normal);
    // From wide to upright. The size changes after the camera has been placed and no frame passes
    // in between, so the view has to fit the new shape by itself.
    for (Vec2 size : {Vec2(1280, 720), Vec2(1600, 720), Vec2(960, 720), Vec2(720, 1280)}) {
        Screen::SetSize(static_cast<int>(size.x), static_cast<int>(size.y));
        EXPECT_TRUE(SeesWholeFight()) << size.x;
    }
}
