/*
 * Checks the close-ups that special and reserved skills get. ProcHighlight leads through the
 * phases Start, Step_1, Step_2 and End, and a portrait shown during Start slows the clock and
 * leads on to Step_1 when it is over. A close-up also exchanges the map for a backdrop and changes
 * light, shaders and speed, all of which have to come back. The tests interrupt it in different
 * ways and compare with the state before, and the last two look for effects that are left behind.
 */
#include "battle/stage/Highlight.h"

#include "account/Option.h"
#include "battle/ClientBattleSys.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/CpActCtrl.h"
#include "content/OpenContent.h"
#include "core/Def.h"
#include "platform/anim/Clips.h"
#include "platform/render/Lighting.h"
#include "platform/scene/Scene.h"
#include "platform/tasks/Clock.h"
#include "support/BattleTest.h"

namespace {

// The slot of the special skill, which gets a portrait. The reserved skills here use slot 1 and
// get none.
constexpr int Special = 6;
// Unusual colours, so that light put back to some default wouldn't pass for the stage's own.
constexpr Color Day{1, 0.9f, 0.8f, 1}, Sky{0.5f, 0.5f, 0.6f, 1};

class HighlightTest : public BattleTest {
protected:
    HighlightTest() {
        // The units and skills named here come from the game's real tables, so these have to be
        // loaded before anybody is added.
        OpenContent(BUILT_CONTENT, Tables::All);
        hero = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000", 30);
        enemy = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
        StartBattle();
        Stage::m_aSceneLightmapData = Day;
        Stage::m_SceneAmbientLight = Sky;
        Stage::ShowLightmaps(true);
        // One piece of map and a hidden backdrop are enough to see the exchange. IsAsBefore reads
        // the first piece, so the list must not be empty.
        Stage::m_MapSector.push_back({.gameObject = Object::Make("corridor")});
        Stage::m_HighlightMap = Object::Make("backdrop");
        Stage::m_HighlightMap->SetActive(false);
    }

    void MakeReady(const Ref<CUnit>& ally) { ally->m_UnitInfo->data.nSpecial = SpecialGageMax; }
    static void Start(const Ref<CUnit>& attacker, eHighlightType type, int nSkillIdx = NoSlot) {
        Stage::ProcHighlight(eHighlight::Start, attacker, type, nSkillIdx);
    }
    // Gathers what a close-up touches: phase, type, unit, map, backdrop, light and speed. The
    // clock isn't included, so tests that care about it ask for it separately.
    static bool IsAsBefore() {
        return Stage::m_eHighlight == eHighlight::CNT && Stage::m_eHighlightType == eHighlightType::CNT &&
               !Stage::m_HighlightUnit && Stage::m_MapSector[0].gameObject->IsActive() &&
               !Stage::m_HighlightMap->IsActive() && Lighting::Baked() == Day &&
               Lighting::Surrounding() == Sky && Stage::m_fHighlightSpeed == 1;
    }

    // What goes on at somebody until it is ended.
    static List<std::string> Glows() {
        List<std::string> names;
        for (Object* root : Scene::Roots())
            for (const Ref<CpEffectCtrl>& effect : root->GetAllBelow<CpEffectCtrl>())
                if (effect->bLoop && effect->m_Unit) names.push_back(effect->Owner().Name());
        return names;
    }

    Ref<CUnit> hero, enemy;
};

}

TEST_F(HighlightTest, OneHeroGoesThroughAllPhases) {
    // The backdrop has to appear where the party is, which after 30 explored means x = -30.
    Stage::m_fCurExploreDist = 30;
    Start(hero, eHighlightType::Solo, Special);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Start);
    EXPECT_TRUE(CpUI_SkillHighlight::IsShow());
    EXPECT_FALSE(Stage::m_MapSector[0].gameObject->IsActive());
    EXPECT_EQ(Stage::m_HighlightMap->Position().x, -30);
    // The slower time takes hold with the next frame, not within the call.
    Advance();
    EXPECT_EQ(Clock::Scale(), 0.01f);

    AdvanceFor(1.3f); // the portrait moves as ever
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Start);
    // The portrait ends between 1.3 and 1.7 seconds after the first frame, measured in real time.
    // By the slowed clock it would take a hundred times as long.
    AdvanceFor(0.4f);
    EXPECT_FALSE(CpUI_SkillHighlight::IsShow());
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_1);
    EXPECT_EQ(Clock::Scale(), 1);

    Stage::ProcHighlight(eHighlight::Step_2);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_2);
    Stage::ProcHighlight(eHighlight::End);
    EXPECT_TRUE(IsAsBefore());
}

// Its hero fell, or the player left.
TEST_F(HighlightTest, APortraitThatOutlivesItsCloseUpBeginsNothing) {
    Start(hero, eHighlightType::Solo, Special);
    Advance();
    Stage::ProcHighlight(eHighlight::End);
    // Long enough for the portrait's own end and for the limit of four and a half seconds, either
    // of which could wrongly start Step_1.
    AdvanceFor(5);
    EXPECT_FALSE(CpUI_SkillHighlight::IsShow());
    EXPECT_TRUE(IsAsBefore());
    EXPECT_EQ(Clock::Scale(), 1);
}

// Also when a buff or a blow would give them another look.
TEST_F(HighlightTest, OthersStayOutOfTheWay) {
    Ref<CUnit> other = Add(eUnitType::Ally, ePartyPos::BackLeft, "Sivra0000", 30);
    Start(hero, eHighlightType::Solo, Special);
    // Refreshing the abilities also chooses the shader anew, and that must not make him visible
    // during the close-up.
    other->UpdateAbility();
    EXPECT_EQ(other->m_CurShader, CUnit::m_TransparentShader);
    Stage::ProcHighlight(eHighlight::End);
    EXPECT_EQ(other->m_CurShader, CUnit::m_BasicShader);
}

// The player touched the team's button meanwhile.
TEST_F(HighlightTest, APortraitThatTakesThePlaceOfAnotherGoesOnAsEver) {
    Start(hero, eHighlightType::Solo, Special);
    AdvanceFor(0.5f);
    for (ePartyPos pos : {ePartyPos::FrontRight, ePartyPos::BackLeft})
        MakeReady(Add(eUnitType::Ally, pos, "Sivra0000", 30));
    // A team's close-up names no single attacker. The two allies just added have full gauges for
    // it.
    Start({}, eHighlightType::Team_2);
    AdvanceFor(1);
    EXPECT_TRUE(CpUI_SkillHighlight::IsShow());
    // The end of the first portrait must neither bring the clock back to normal nor move the new
    // close-up on to Step_1.
    EXPECT_EQ(Clock::Scale(), 0.01f);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Start);
}

TEST_F(HighlightTest, PauseOutlastsACloseUp) {
    Start(hero, eHighlightType::Solo, Special);
    AdvanceFor(0.5f);
    // The player's pause comes in the middle of the portrait. Ending the close-up would normally
    // bring the scale back to 1, which here would let the game run on behind the pause.
    Clock::SetScale(0);
    Stage::ProcHighlight(eHighlight::End);
    AdvanceFor(5);
    EXPECT_EQ(Clock::Scale(), 0);
}

// Whatever the player does to the speed of the battle behind them.
TEST_F(HighlightTest, PortraitsRunAtTheirOwnPace) {
    // They run in this order on the same battle. The third begins aiming and the fourth ends it.
    const std::function<void()> deeds[] = {
        [&] { Stage::SelectEndlessSpeed(); },
        [&] {
            CpUI_BattleOption::Show(true, true);
            // These five seconds must not count for the portrait. It would otherwise be over when
            // the window closes, while the loop below expects it to have as much left as with the
            // other deeds.
            AdvanceFor(5);
            CpUI_BattleOption::Show(false, true);
        },
        [&] { SkillAreaEffect::Start(hero, Vec3(0), SkillTbl::GetData("Skl0006_1"), 0); },
        [&] { SkillAreaEffect::End(false); },
    };
    for (const auto& deed : deeds) {
        Start(hero, eHighlightType::Solo, Special);
        AdvanceFor(0.5f);
        deed();
        // 0.5 + 0.8 = 1.3 seconds, when the portrait is still there. With the 0.4 below it is 1.7
        // and over, the same times as without any deed.
        AdvanceFor(0.8f);
        EXPECT_TRUE(CpUI_SkillHighlight::IsShow()) << &deed - deeds;
        AdvanceFor(0.4f);
        EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_1) << &deed - deeds;
        Stage::ProcHighlight(eHighlight::End);
    }
}

TEST_F(HighlightTest, ACloseUpIsSeenInFullLightWhileThePlayerAims) {
    SkillAreaEffect::Start(hero, Vec3(0), SkillTbl::GetData("Skl0006_1"), 0);
    // Aiming darkens the stage by taking the baked light away. The close-up has to bring it back
    // for its own time and then return to the dark of the aiming, not to the light of the stage.
    // That comes back when the aiming ends.
    EXPECT_FALSE(Lighting::Baked());
    Start(hero, eHighlightType::Solo, Special);
    EXPECT_EQ(Lighting::Baked(), Day);
    Stage::ProcHighlight(eHighlight::End);
    EXPECT_FALSE(Lighting::Baked());
    SkillAreaEffect::End(false);
    EXPECT_TRUE(IsAsBefore());
}

TEST_F(HighlightTest, APortraitWithoutAnEndGoesAfterFourAndAHalfRealSeconds) {
    Start(hero, eHighlightType::Solo, Special);
    Ref<Object> moving = CpUI_SkillHighlight::m_This->Owner().FindBelow("Transform_Ani");
    // The portrait's animation normally tells when it is over. Without its player only the time
    // limit is left to end it.
    Destroy(Ref<Component>(moving->Get<ClipPlayer>()));
    AdvanceFor(4.3f);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Start);
    AdvanceFor(0.4f);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_1);
}

TEST_F(HighlightTest, AReservedSkillShinesInTheDark) {
    // A reserved skill skips the portrait and begins at Step_1. It darkens the stage, pauses all
    // units and slows time to 0.7 instead of 0.01.
    Start(hero, eHighlightType::NormalSolo, 1);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_1);
    EXPECT_TRUE(Stage::m_bAllUnitPause);
    EXPECT_FALSE(Lighting::Baked());
    EXPECT_EQ(hero->m_CurShader, CUnit::m_SelfIlluminShader);
    EXPECT_NE(enemy->m_CurShader, CUnit::m_SelfIlluminShader);
    hero->UpdateAbility(); // as each buff does
    EXPECT_EQ(hero->m_CurShader, CUnit::m_SelfIlluminShader);
    Advance();
    EXPECT_EQ(Clock::Scale(), 0.7f);
    // For this type the close-up is already over with Step_2, without a call for End.
    Stage::ProcHighlight(eHighlight::Step_2); // its first hit
    EXPECT_TRUE(IsAsBefore());
    EXPECT_NE(hero->m_CurShader, CUnit::m_SelfIlluminShader);
}

TEST_F(HighlightTest, SomeAreNeverShown) {
    struct Case {
        std::string_view why;
        Ref<CUnit> attacker;
        eHighlightType type;
        eStageType stage;
    };
    using enum eHighlightType;
    for (const Case& c : {Case{"of an enemy", enemy, Solo, eStageType::Normal},
                          {"in a raid", hero, Solo, eStageType::Raid},
                          {"in a real-time raid", hero, Solo, eStageType::RealTimeRaid},
                          {"of nobody", {}, Solo, eStageType::Normal},
                          {"of no team", {}, CNT, eStageType::Normal}}) {
        // Begins the battle anew in the stage of the case, as the raids refuse close-ups of a hero
        // who would get one elsewhere.
        StartBattle(c.stage);
        Start(c.attacker, c.type);
        EXPECT_TRUE(IsAsBefore()) << c.why;
    }
    StartBattle();
    MakeReady(hero);
    Start({}, Team_2);
    // Must leave the running close-up alone, or the team's type would be replaced by that of a
    // single skill.
    Start(hero, NormalSolo, 1);
    EXPECT_EQ(Stage::m_eHighlightType, Team_2) << "a reserved skill while a team strikes";
}

TEST_F(HighlightTest, ATeamGetsItsBonusAtTheEnd) {
    Ref<CUnit> second = Add(eUnitType::Ally, ePartyPos::BackMid, "Sivra0000", 30);
    Ref<CUnit> third = Add(eUnitType::Ally, ePartyPos::BackLeft, "Dunho0000", 30);
    for (const Ref<CUnit>& ally : {hero, second, third}) MakeReady(ally);
    // The portrait is looked up by the number of heroes, so the count has to be right before the
    // rest makes sense.
    ASSERT_EQ(CpUI_SkillHighlight::Get_ComboCount(), 3);
    Start({}, eHighlightType::Team_3);
    // The object's name holds the number of heroes and the nation code, as there is a portrait for
    // each language, and ends with the suffix that copies get.
    EXPECT_TRUE(CpUI_SkillHighlight::m_This->Owner().FindBelow(
        fmt::format("UI_SkillPortrait_3{}{}", Def::GetNationCode(), CopySuffix)));
    AdvanceFor(2.2f);
    EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_1);
    // Falls after the close-up has begun but before the bonus is given out. The dead must go
    // without it while the other two get theirs.
    second->m_nCurHealth = 0;
    Stage::ProcHighlight(eHighlight::End);
    // The buffs are given some battle frames to arrive.
    for (int i = 0; i < 3; ++i) AdvanceBattle();
    for (const Ref<CUnit>& ally : {hero, second, third})
        EXPECT_EQ(static_cast<bool>(ally->m_BuffCtrl.GetBuff(SkillTbl::GetData("SPBonus01"))),
                  ally != second);
    EXPECT_TRUE(IsAsBefore());
}

TEST_F(HighlightTest, OnlyFullGaugesCountForATeam) {
    struct Case {
        int nSpecial;
        float fWait; // until the skill is ready
        int nHealth, nCount;
    };
    // The gauge has to be exactly 1500: one less doesn't count, and neither does one more. A skill
    // that needs 5 more seconds or a hero without health also brings the count to 0.
    for (const Case& c :
         {Case{1500, 0, 1, 1}, {1499, 0, 1, 0}, {1501, 0, 1, 0}, {1500, 5, 1, 0}, {1500, 0, 0, 0}}) {
        hero->m_UnitInfo->data.nSpecial = c.nSpecial;
        hero->Skill()[Special].fCooltime = Clock::Time() + c.fWait;
        hero->m_nCurHealth = c.nHealth;
        EXPECT_EQ(CpUI_SkillHighlight::Get_ComboCount(), c.nCount) << c.nSpecial;
    }
}

TEST_F(HighlightTest, NothingGlowsAfterAFightInWhichThePlayerHasChosenManySkills) {
    constexpr std::string_view codes[] = {"Sivra0000", "Dunho0000", "Keld00000"};
    // Place 0 belongs to the hero from the fixture, so the others begin at 1.
    for (int i = 0; i < std::ssize(codes); ++i)
        Add(eUnitType::Ally, static_cast<ePartyPos>(i + 1), codes[i], 30);
    // The enemy has to survive an hour's worth of blows, or the fight would end before many skills
    // have been used.
    enemy->m_UnitInfo->aAbility[eAbility::Health_Max] = 1e9f;
    enemy->m_nCurHealth = 1'000'000'000;
    Option::Init(); // with close-ups, as the game starts
    int nShown = 0;
    for (int i = 0; i < 60 * 60; ++i) {
        eHighlight before = Stage::m_eHighlight;
        AdvanceBattle();
        // Counts the frames in which a close-up begins, not those in which one is running.
        nShown += before == eHighlight::CNT && Stage::m_eHighlight != eHighlight::CNT;
        // Reserves the next skill as soon as the place is free, going through the allies in turn
        // and alternating between slots 0 and 1.
        if (!Stage::m_SkillReserve.IsValid()) Stage::ReserveSkillStart(i % UnitMgr::GetAllyCnt(), i % 2);
    }
    // Makes sure that close-ups really took place. Without them the empty list at the end would
    // prove nothing.
    EXPECT_GT(nShown, 5);
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        // Nobody may start anything new, and buffs may no longer hold their effects. What still
        // glows after ten more seconds has been forgotten by whoever should have ended it.
        unit->m_bAI = false;
        unit->ClearBuff(true);
    }
    for (float fEnd = Clock::Time() + 10; Clock::Time() < fEnd;) AdvanceBattle();
    EXPECT_EQ(Glows(), List<std::string>());
}

// In some battles the player sends him elsewhere meanwhile.
TEST_F(HighlightTest, WhoeverRunsOffTakesTheCircleOfHisCastAlong) {
    Ref<CUnit> caster = Add(eUnitType::Ally, ePartyPos::BackLeft, "Dunho0000", 30);
    ASSERT_TRUE(caster->ProcStartSkillCasting(1));
    ASSERT_EQ(caster->m_eUnitState, eUnitState::Casting);
    // The circle of the cast is the one looping effect at this point, so an empty list later means
    // that it is gone.
    EXPECT_EQ(Glows().size(), 1u);
    // Without this his own decisions could interfere with the order to move.
    caster->m_bAI = false;
    caster->m_ActCtrl->MoveToPos({20, 0, 0}, 1, CpActCtrl::eMoveStyle::Normal, true);
    AdvanceBattle();
    Advance();
    EXPECT_EQ(Glows(), List<std::string>());
}
