/*
 * Plays the battle screen with simulated fingers and a clock moved by hand, and reads from its
 * widgets what a player would see. The fixture loads small tables of its own, sets up three
 * heroes, an enemy and a pet, and makes its member row the table row of the stage. A test changes
 * that row or other static state, calls Show and lets frames run before it looks. Touches take
 * effect through those frames, so the order of finger calls and Advance is part of what is tested.
 * Skills end up in Stage::m_SkillReserve, where the tests find out whose skill waits and where it
 * is aimed.
 */
#include "battle/CpUI_Battle.h"

#include "battle/ClientBattleSys.h"
#include "battle/hud/CpUI_Battle_Unit.h"
#include "battle/hud/ModePanels.h"
#include "battle/hud/StagePanels.h"
#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Director.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "modes/DefenseDungeon.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "support/BattleTest.h"
#include "support/Tables.h"
#include "support/WindowTest.h"

namespace {

using enum CpUI_Battle::eUIState;
// Index of Storm in the aSkill list of Master, where four empty places lie between Rain and it.
constexpr int Special = 6;

class BattleScreenTest : public WithWindows<BattleTest> {
protected:
    BattleScreenTest() {
        // Rain is the only skill with range Area, so it alone is aimed by dragging; its size of 4
        // is the radius the defence test measures against.
        LoadTable("SkillData",
                  "nIdx\tcode\taName[KR]\ttargeting\trange\tfSkillSize\tcastingEffect\taActEffect\n"
                  "1\tBlow\tBlow\tEnemy\tAll\t0\t-1\n"
                  "2\tRain\tRain\tEnemy\tArea\t4\tEffect_Area_Fire\tDmgPerMaxHP, , 0.15\n"
                  "3\tStorm\tStorm\tEnemy\tAll\t0\t-1\n");
        // Blow is skill 0 and Rain skill 1, each with a cool time of 6, which the cool time test
        // divides by.
        LoadTable("CharData",
                  "wIdx\tCode\taName[KR]\tunitDataType\tclassType\tfHealth\taSkill\taCoolTime\n"
                  "1\tMaster\tMaster\tHuman\tEtc\t1000\tBlow, Rain, , , , , Storm\t6, 6, 0, 0, 0, 0, 0\n"
                  "2\tOwl\tOwl\tPet\tEtc\t1000\tBlow\t\n");
        // The index in hero is also that of the unit's panel on the screen; Icon and the tests
        // rely on it.
        for (int i = 0; i < 3; ++i) hero[i] = Add(eUnitType::Ally, static_cast<ePartyPos>(i), "Master");
        enemy = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Master");
        Add(eUnitType::Ally, ePartyPos::Pet, "Owl");
        StartBattle();
        // The stage keeps a pointer to the member, so whatever a test writes to row later holds
        // for the running stage.
        Stage::m_Stage->tbl = &row;
        row.nStepCnt = 3;
        Advance();
        // Without cool times each skill can be used from the first touch on.
        for (const Ref<CUnit>& ally : hero)
            for (SKILL& skill : ally->Skill()) skill.fCooltime = skill.fAICooltime = 0;
    }

    // Writes the type into the row before the screen opens, as the screen is laid out by it, and
    // then lets 0.4 seconds pass before a test looks or taps.
    void Show(eStageType type = eStageType::Normal, CpUI_Battle::eUIState state = Default) {
        row.StageType = type;
        CpUI_Battle::Show(true, state, false);
        AdvanceFor(0.4f);
    }
    static CpUI_Battle& Screen() { return *CpUI_Battle::m_This; }
    // Buttons 0 and 1 are the skills 0 and 1, but button 2 is the special skill, which has index 6
    // in the reserve.
    static Ref<CpUI_SkillIcon> Icon(int nHero, int nButton) {
        return Screen().m_aUnit[nHero]->m_CpUI_SkillIcon[nButton];
    }
    static bool Sees(const Ref<Object>& part) { return part->IsActive(); }
    template <class T> static bool Sees(const Ref<T>& part) { return part->Owner().IsActive(); }

    CStageData row;
    Array<Ref<CUnit>, 3> hero;
    Ref<CUnit> enemy;
};

}

TEST_F(BattleScreenTest, TouchUsesASkillAndARestingFingerReadsIt) {
    Show();
    Tap(&Icon(1, 0)->Owner());
    EXPECT_TRUE(Stage::m_SkillReserve.IsFor(*hero[1]));
    EXPECT_TRUE(Sees(Screen().m_SkillReserve_Complete));
    AdvanceFor(0.4f);
    Press(eCmd::BT_ReleaseSkillReserve);
    EXPECT_FALSE(Stage::m_SkillReserve.IsValid());

    Vec2 place = PlaceOf(&Icon(1, 0)->Owner());
    // The text has to come between 0.15 and 0.3 seconds of holding. Lifting the finger then only
    // closes it and uses no skill.
    Input::FingerDown(0, place);
    AdvanceFor(0.15f);
    EXPECT_FALSE(CpUI_Battle::IsShowToolTip());
    AdvanceFor(0.15f);
    EXPECT_TRUE(CpUI_Battle::IsShowToolTip());
    EXPECT_EQ(Screen().label_title->Text(), "Blow");
    Input::FingerUp(0);
    AdvanceFor(0.4f);
    EXPECT_FALSE(CpUI_Battle::IsShowToolTip());
    EXPECT_FALSE(Stage::m_SkillReserve.IsValid());
    Tap(&Icon(1, 0)->Owner()); // the text hasn't cost the next touch
    EXPECT_TRUE(Stage::m_SkillReserve.IsValid());
}

TEST_F(BattleScreenTest, OnlyASkillThatIsSeenToWaitTakesTouches) {
    User::GameID = "Mira";
    // The raid finds the player's own hero by his name, so a member must be called like
    // User::GameID.
    RealTimeRaid::m_aMember.emplace_back().m_Data.szName = "Mira";
    for (eStageType type : {eStageType::RealTimeRaid, eStageType::DefenseDungeon, eStageType::Normal}) {
        // Closes the screen of the type before, so each type starts from a fresh one.
        CpUI_Battle::Show(false, Default, true);
        Show(type);
        CpUI_Battle::CloseDefenceInfo();
        Screen().m_goAutoRoot->SetActive(true); // as it is after the first stages
        Ref<Object> waits = Screen().m_goReserveSkill_Btn, automatic = &Screen().m_btnAuto->Owner();
        // While no skill waits, a touch at the button's place must reach something else, or an
        // unseen button would swallow it.
        EXPECT_NE(Touch::At(PlaceOf(waits)), waits) << int(type);
        Stage::ReserveSkillStart(0, 0);
        if (!Stage::m_SkillReserve.IsValid()) continue; // heroes have none in the defence dungeon
        AdvanceFor(0.4f);
        // A waiting skill must not cover the automatic button either.
        EXPECT_EQ(Touch::At(PlaceOf(automatic)), automatic) << int(type);
        // A tap on the waiting skill gives it up, and with that the button stops taking touches
        // again.
        Tap(waits);
        EXPECT_FALSE(Stage::m_SkillReserve.IsValid()) << int(type);
        EXPECT_NE(Touch::At(PlaceOf(waits)), waits) << int(type);
    }
}

TEST_F(BattleScreenTest, GuildWarHasALampForEachOfThreeParties) {
    // Every entry gets a party object of its own, so there are no members left from elsewhere.
    for (Shared<CPartyInfo>& parties : User::aParty) parties = Shared<CPartyInfo>::Make();
    // Three lamps are expected on each side for both numbers, so their count must not follow the
    // number of sets.
    for (int nSets : {3, 2}) { // before the first set, and what the server says
        Stage::ResetSetMatch(nSets);
        Show(eStageType::GuildWar);
        CpUI_Battle::UpdateGuildWarInfo(true);
        for (const auto& side : Screen().m_goArenaBattle->m_aSide)
            EXPECT_EQ(std::ranges::count_if(side.m_usLamp, [](auto& lamp) { return Sees(lamp); }), 3);
    }
}

// The finger has left the battle before it went up.
TEST_F(BattleScreenTest, GuildRaidCountsDownAndItsHundredthsUp) {
    Show(eStageType::GuildRaid);
    const Label& time = *Screen().m_goGuildRaid_StageInfo->m_ulGuildRaid_StageTime;
    // Before the clock has started everything is zero, not the full time.
    EXPECT_EQ(time.Text(), "00 : 00 : 00");
    Stage::m_GuildRaidClock.Start();
    AdvanceFor(61.25f);
    // After 61.25 seconds of three minutes 118.75 are left, hence 01 and 58. The last part is
    // taken from the time gone by, so it reads 25 and not 75.
    EXPECT_EQ(time.Text(), "01 : 58 : 25");
    Stage::m_GuildRaidClock.Stop();
    // No frame runs after Stop, so the label is refreshed by hand. It now gives the time used, 1
    // minute and 1 second, with 250 thousandths in place of hundredths.
    CpUI_Battle::UpdateUI();
    EXPECT_EQ(time.Text(), "01 : 01 : 250");
}

TEST_F(BattleScreenTest, HeldFingerDoesNotLockTheNextBattle) {
    Show();
    Input::FingerDown(0, PlaceOf(&Icon(0, 0)->Owner()));
    AdvanceFor(0.1f);
    // m_DelayTime is static and outlives the screen. The finger is never lifted here, so the next
    // Show has to clear it.
    EXPECT_NE(CpUI_SkillIcon::m_DelayTime, 0);
    CpUI_Battle::Show(false, Default, true);
    Show();
    EXPECT_EQ(CpUI_SkillIcon::m_DelayTime, 0);
}

// In the real-time raid the player leads his hero by hand, too.
TEST_F(BattleScreenTest, FingerThatComesFromASkillSendsNobody) {
    User::GameID = "Mira";
    RealTimeRaid::m_aMember.emplace_back().m_Data.szName = "Mira";
    // From 20 above the origin straight down, so the middle of the screen is the origin on the
    // ground. The aiming tests count on the same.
    LookFrom({0, 20, 0}, 90);
    Show(eStageType::RealTimeRaid);
    Stage::m_eSelectUnit = Stage::eSelectUnit::One;
    Stage::m_SelectUnit = hero[0];
    // Drags a finger from the given part, or from the middle of the screen if there is none, and
    // tells whether the hero got a new target.
    auto isSent = [&](const Ref<Object>& from) {
        // Zero stands for "not sent". That is why the drag ends 60 pixels beside the middle: the
        // middle itself would be the zero point.
        hero[0]->m_ActCtrl->m_MoveTargetPos = Vec3(0);
        Input::FingerDown(0, from ? PlaceOf(from) : Vec2(Screen::Width(), Screen::Height()) / 2.0f);
        Advance();
        Input::FingerMove(0, Vec2(Screen::Width(), Screen::Height()) / 2.0f + Vec2(60, 60));
        Advance();
        // Called while the finger is still down, so that the drag is judged before it ends.
        Stage::ProcInput();
        Input::FingerUp(0);
        AdvanceFor(0.4f);
        return hero[0]->m_ActCtrl->m_MoveTargetPos != Vec3(0);
    };
    // Shows that such a drag does send the hero; without this the two refusals below would prove
    // nothing.
    EXPECT_TRUE(isSent({}));
    for (int nSkill : {0, 1}) EXPECT_FALSE(isSent(&Icon(0, nSkill)->Owner())) << nSkill;
}

TEST_F(BattleScreenTest, AreaSkillIsDraggedToItsPlace) {
    LookFrom({0, 20, 0}, 90);
    Show();
    struct {
        Vec2 way;
        bool bUsed;
    } cases[] = {{{43, 0}, false}, {{0, 43}, false}, {{46, 0}, true}, {{0, 200}, true}};
    for (auto [way, bUsed] : cases) {
        // Drops what the case before has reserved, or bUsed would be true from the start.
        Stage::ReleaseSkillReserve();
        Vec2 place = PlaceOf(&Icon(0, 1)->Owner());
        Input::FingerDown(0, place);
        Advance();
        // Aiming begins with the touch, before the finger has moved at all.
        EXPECT_TRUE(SkillAreaEffect::AimedAt());
        EXPECT_TRUE(Sees(Screen().m_goDefenseTooltip));
        Input::FingerMove(0, place + way);
        Advance();
        Input::FingerUp(0);
        AdvanceFor(0.05f);
        // The aiming ends in either case; only the reserve tells whether the skill was used.
        EXPECT_FALSE(SkillAreaEffect::AimedAt());
        EXPECT_EQ(Stage::m_SkillReserve.IsValid(), bUsed) << way.x << " " << way.y;
        AdvanceFor(0.4f);
    }
}

// With a thumb on the screen, and another finger that wants to aim as well.
TEST_F(BattleScreenTest, OnlyTheFingerThatAimsLeadsTheSkill) {
    // First and Second serve as finger and as hero index, so finger 1 pulls the skill of hero[1]
    // and finger 2 that of hero[2].
    enum { Thumb, First, Second };
    LookFrom({0, 20, 0}, 90);
    Show();
    Vec2 middle = Vec2(Screen::Width(), Screen::Height()) / 2.0f, beside = middle + Vec2(150, 0);
    for (int nFirstUp : {First, Second}) {
        Stage::ReleaseSkillReserve();
        // The thumb is down before the others and rests where Second will go, so a skill led by
        // either of them would land beside the middle.
        Input::FingerDown(Thumb, beside);
        Advance();
        for (int nFinger : {First, Second}) {
            Input::FingerDown(nFinger, PlaceOf(&Icon(nFinger, 1)->Owner()));
            Advance();
            Input::FingerMove(nFinger, nFinger == First ? middle : beside);
            Advance();
        }
        Input::FingerUp(nFirstUp);
        Advance();
        // If First goes up, its skill is reserved at once. If Second goes up before it, nothing
        // may happen yet, as First is still aiming.
        EXPECT_EQ(Stage::m_SkillReserve.IsValid(), nFirstUp == First);
        // One of these fingers is up already, so its second FingerUp must do nothing.
        for (int nFinger : {First, Second, Thumb}) Input::FingerUp(nFinger);
        AdvanceFor(0.4f);
        // In both rounds it is the skill of First, aimed at the middle. The target says nothing
        // without a reserve, so the test stops here if there is none.
        ASSERT_TRUE(Stage::m_SkillReserve.IsFor(*hero[First]));
        EXPECT_LT(glm::length(Vec2(Stage::m_SkillReserve.targetPos.x, Stage::m_SkillReserve.targetPos.z)),
                  0.1f);
    }
}

// The player sees its circle under his finger, while the camera goes on with the fight.
TEST_F(BattleScreenTest, DefenceSkillHitsWhoStandsInItsCircleWhereverTheCameraIsByThen) {
    Show(eStageType::DefenseDungeon);
    Row<CSkillData> rain = SkillTbl::GetData("Rain");
    DefenseDungeon::m_aDefenseSkill[0] = {.tbl = rain};
    Camera& camera = LookFrom({0, 20, 0}, 60);
    Vec2 place = Vec2(Screen::Width(), Screen::Height()) * 0.6f;
    // The enemy stands just inside or just outside the radius of 4, with the camera at rest and
    // moved.
    for (float fMoved : {0.0f, 3.0f})
        for (float fAway : {3.9f, 4.1f}) {
            Input::FingerDown(0, place);
            Advance();
            SkillAreaEffect::Start({}, Vec3(0), rain, 0);
            SkillAreaEffect::Update();
            // The camera moves after the last Update, so End has to look under the finger anew.
            // With a move of 3 along x and z, a circle left at its old place would be about 7.5
            // away from an enemy who stands 3.9 from the new one, and would miss him.
            camera.Owner().SetPosition({fMoved, 20, fMoved});
            Vec3 seen = *MeetsPlane(camera.RayThrough(place), Vec3(0), {0, 1, 0});
            enemy->SetPosition(seen + Vec3(fAway, 0, 0));
            // Taken anew each round, because earlier hits have already lowered the health.
            int nBefore = enemy->m_nCurHealth;
            SkillAreaEffect::End(true);
            // Lets the battle deal the damage before the health is read.
            ClientBattleSys::Update();
            EXPECT_EQ(enemy->m_nCurHealth < nBefore, fAway < rain->fSkillSize) << fMoved;
            Input::FingerUp(0);
            AdvanceFor(0.5f);
        }
}

// A slow phone hears of a whole drag at once, and it leads over the icons of others.
TEST_F(BattleScreenTest, QuickDragUsesTheSkillWhereTheFingerLeavesIt) {
    LookFrom({0, 20, 0}, 90);
    Show();
    constexpr int Moves = 10;
    Vec2 place = PlaceOf(&Icon(0, 1)->Owner()), end = Vec2(Screen::Width(), Screen::Height()) / 2.0f;
    Vec2 over = PlaceOf(&Icon(1, 1)->Owner());
    // The number of finger events between two frames. With 1 a frame comes before every move, with
    // 11 a single one after all of them, and with 12 none, so that touch, drag and lift arrive
    // together.
    for (int nPerFrame : {1, 2, 5, Moves + 1, Moves + 2}) {
        Stage::ReleaseSkillReserve();
        Input::FingerDown(0, place);
        for (int i = 1; i <= Moves + 1; ++i) {
            if (i % nPerFrame == 0) Advance();
            // The first nine moves lead to the icon of hero[1], reached at i = 9 with 9 / 9; the
            // tenth jumps to the middle of the screen.
            if (i <= Moves) Input::FingerMove(0, i < Moves ? glm::mix(place, over, i / (Moves - 1.0f)) : end);
        }
        Input::FingerUp(0);
        AdvanceFor(0.05f);
        // The skill must still be that of hero[0], although the finger was over an area skill of
        // his neighbour.
        ASSERT_TRUE(Stage::m_SkillReserve.IsFor(*hero[0])) << nPerFrame;
        EXPECT_LT(glm::length(Vec2(Stage::m_SkillReserve.targetPos.x, Stage::m_SkillReserve.targetPos.z)),
                  0.1f)
            << nPerFrame;
        AdvanceFor(0.4f);
    }
}

TEST_F(BattleScreenTest, SkillsShowWhatIsLeftOfTheirCoolTime) {
    SKILL& skill = hero[0]->Skill()[0];
    Show();
    auto shown = [] {
        return std::pair(Icon(0, 0)->m_usSkill_BG->FillAmount(), Icon(0, 0)->m_ulCooltime->Text());
    };
    EXPECT_EQ(shown(), std::pair(0.0f, std::string()));
    skill.fTotalCooltime = 10;
    // Both cool times are moments on the clock, not lengths. The icon counts the first one down
    // and goes on with fAICooltime once that has passed.
    skill.fCooltime = Clock::Time() + 5;
    skill.fAICooltime = Clock::Time() + 6; // of 6 that the row names
    Advance();
    // 5 of 10 seconds are left, so half of the icon is covered.
    EXPECT_NEAR(shown().first, 0.5f, 0.01f);
    EXPECT_EQ(shown().second, "5");
    AdvanceFor(5.2f);
    // After 5.2 seconds the first is over and 0.8 of the second's 6 remain, about 0.13. The text
    // rounds up, so it says 1.
    EXPECT_NEAR(shown().first, 0.8f / 6, 0.02f);
    EXPECT_EQ(shown().second, "1");
    auto flourishes = [] { return Icon(0, 0)->Owner().GetAllBelow<CpEffectCtrl>().size(); };
    // The effect waits for both cool times; the end of the first alone brings none.
    EXPECT_EQ(flourishes(), 0u);
    AdvanceFor(0.9f);
    EXPECT_EQ(shown(), std::pair(0.0f, std::string()));
    EXPECT_EQ(flourishes(), 1u);

    // A total of 0 must give an empty cover rather than a division by it.
    skill.fTotalCooltime = 0; // as a table may have it
    skill.fCooltime = Clock::Time() + 1;
    Advance();
    EXPECT_EQ(shown().first, 0);
    hero[0]->m_nCurHealth = 0;
    Advance();
    // A fallen hero's icon is covered completely and without a number, even while the cool time
    // still runs.
    EXPECT_EQ(shown(), std::pair(1.0f, std::string()));
}

TEST_F(BattleScreenTest, SpecialSkillTakesTheHerosPlaceWhenItsGaugeIsFull) {
    Show();
    // One below the maximum is not enough. Portrait and special icon share a place, so just one of
    // them may be seen.
    for (int nGauge : {SpecialGageMax - 1, SpecialGageMax}) {
        hero[0]->m_UnitInfo->data.nSpecial = nGauge;
        CpUI_Battle::UpdateSpecialGage(hero[0]);
        bool bFull = nGauge == SpecialGageMax;
        EXPECT_EQ(Sees(Icon(0, 2)), bFull);
        EXPECT_EQ(Sees(Screen().m_aUnit[0]->m_UnitIcon), !bFull);
    }
    AdvanceFor(0.4f);
    Tap(&Icon(0, 2)->Owner());
    EXPECT_EQ(Stage::m_SkillReserve.nSkillIdx, Special);
}

TEST_F(BattleScreenTest, ButtonsComeBackOnceTheBossIsAnnounced) {
    using enum eStageType;
    struct {
        eStageType type;
        bool bPause, bCamera, bInfo;
    } cases[] = {{Normal, true, true, true},        {Wanted, true, true, true},
                 {HallOfHeroes, true, true, false}, {GuildRaid, true, false, false},
                 {Tutorial, false, false, false},   {DefenseDungeon, true, false, true}};
    for (auto [type, bPause, bCamera, bInfo] : cases) {
        CpUI_Battle::Show(false, Default, true);
        Show(type);
        EXPECT_EQ(Sees(Screen().m_goBtnPause), bPause) << int(type);
        EXPECT_EQ(Sees(Screen().m_goBtnCamera), bCamera) << int(type);
        EXPECT_EQ(Sees(Screen().m_goStageInfo), bInfo) << int(type);
        // Announcing the boss takes two steps: this state clears the screen, and ProcMeetBoss then
        // brings the announcement itself.
        Show(type, MeetBoss);
        EXPECT_FALSE(Sees(Screen().m_goBtnPause) || Sees(Screen().m_aUnit[0]) || Sees(Screen().m_goMeetBoss));
        CpUI_Battle::ProcMeetBoss();
        EXPECT_TRUE(Sees(Screen().m_goMeetBoss));
        // BattleStart takes the announcement away and returns only those buttons which the type
        // had before.
        Show(type, BattleStart);
        EXPECT_FALSE(Sees(Screen().m_goMeetBoss));
        EXPECT_EQ(Sees(Screen().m_goBtnPause), bPause) << int(type);
        EXPECT_EQ(Sees(Screen().m_goBtnCamera), bCamera) << int(type);
    }
}

TEST_F(BattleScreenTest, PartyRunsAlongTheStage) {
    struct {
        eBossType boss;
        int nSteps, nDone;
        float fMarker;
        int nWidth;
        std::size_t nMarks;
        bool bBossMark;
    } cases[] = {{eBossType::Boss, 4, 3, 442.4f, 360, 3, true},
                 {eBossType::Boss, 3, 1, 242.4f, 160, 2, true},
                 {eBossType::Normal, 3, 3, 562.4f, 480, 3, false},
                 {eBossType::Normal, 1, 1, 562.4f, 480, 1, false},
                 {eBossType::Normal, 0, 1, 562.4f, 480, 1, false}}; // no steps: nothing changes
    Show();
    CpUI_StageGauge& gauge = *Screen().m_goStageGauge;
    for (const auto& stage : cases) {
        row.bossType = stage.boss;
        row.nStepCnt = stage.nSteps;
        Stage::m_Stage->SetCurProcCnt(stage.nDone);
        CpUI_Battle::ProcUpdateStageStep(0.2f);
        // The way takes 0.2 seconds, so after 0.3 the party has arrived.
        AdvanceFor(0.3f);
        EXPECT_NEAR(gauge.m_usChar->Owner().Position().x, stage.fMarker, 0.01f) << stage.nSteps;
        EXPECT_EQ(gauge.m_usGauge->Width(), stage.nWidth) << stage.nSteps;
        EXPECT_EQ(std::ranges::count_if(gauge.m_usNumber, [](auto& mark) { return Sees(mark); }),
                  std::ptrdiff_t(stage.nMarks));
        EXPECT_EQ(Sees(gauge.m_usNumberBoss), stage.bBossMark);
    }
}

// Gold that lies by the way is no step.
TEST_F(BattleScreenTest, PartyStaysWhereItIsUntilTheNextStep) {
    row.bossType = eBossType::Normal;
    row.nStepCnt = 3;
    Show();
    CpUI_StageGauge& gauge = *Screen().m_goStageGauge;
    Stage::m_Stage->SetCurProcCnt(1);
    CpUI_Battle::ProcUpdateStageStep(0.2f);
    AdvanceFor(0.3f);
    float fMarker = gauge.m_usChar->Owner().Position().x;
    // The count of finished steps is the same as before, so this call must not start the way
    // again.
    CpUI_Battle::ProcUpdateStageStep(0.2f);
    // A single frame, because a new run would still be in the middle of its 0.2 seconds and could
    // be seen.
    Advance();
    EXPECT_EQ(gauge.m_usChar->Owner().Position().x, fMarker);
    EXPECT_EQ(gauge.m_usGauge->Owner().Scale().x, 1);
}

TEST_F(BattleScreenTest, RealTimeRaidShowsAllPlayersAndTheOwnHero) {
    User::GameID = "Mira";
    // The player is the third member, so his index 2 also tells which hero panel may be seen.
    for (std::string_view strName : {"Tam", "Ysolde", "Mira"})
        RealTimeRaid::m_aMember.emplace_back().m_Data.szName = strName;
    Show(eStageType::RealTimeRaid);
    for (int i = 0; i < 5; ++i) {
        // Of the five hero panels only the own one is used, while the raid panels show as many as
        // there are members.
        EXPECT_EQ(Sees(Screen().m_aUnit[i]), i == 2) << i;
        EXPECT_EQ(Sees(Screen().m_aUnit_RTR[i]), i < 3) << i;
    }
    EXPECT_EQ(Screen().m_aUnit_RTR[2]->m_ulPlayerName->Text(), "Mira");
    EXPECT_EQ(Screen().m_aUnit_RTR[1]->m_Special->FillAmount(), 0);
    // The own panel stands 6 further along x than that of another player.
    EXPECT_EQ(Screen().m_aUnit_RTR[2]->Owner().Position(), Vec3(-472, 160, 0));
    EXPECT_EQ(Screen().m_aUnit_RTR[1]->Owner().Position(), Vec3(-478, 15, 0));
}
