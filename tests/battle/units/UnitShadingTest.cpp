/*
 * Tests which shader and alpha a unit gets from its side, rank, state, the stage and the graphics
 * option, and how they change when it fades, falls, gets up or takes another shape. The tests
 * change the state first and then have the look worked out, or let the battle run until it
 * follows. The result is read from the unit's current shader and from a material that really uses
 * it.
 */
#include "account/Option.h"
#include "battle/Stage.h"
#include "net/protocol/BattleAction.h"
#include "platform/render/Renderer.h"
#include "platform/settings/Settings.h"
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

class UnitShadingTest : public BattleTest {
protected:
    UnitShadingTest() {
        LoadTable("CharData", "wIdx\tCode\tattribute\tbyNamed\n"
                              "1\tKnight\tFire\t0\n"
                              "2\tHero\tFire\t1\n");
    }
    // Of the first piece of its figure.
    static Ref<Material> LookOf(const Ref<CUnit>& unit) {
        // Parts with another shader are passed over. The result is empty if no part has the unit's
        // current shader, so it also shows whether the figure has really received it.
        for (const Ref<Renderer>& part : unit->m_GameObject->GetAllBelow<Renderer>())
            if (Ref<Material> material = part->Materials()[0]; material->UsedShader() == unit->m_CurShader)
                return material;
        return {};
    }
};

}

TEST_F(UnitShadingTest, UnitsAreLitByWhatTheyAre) {
    using enum eUnitType;
    // In a labyrinth even a common enemy glows, and a named one does so in the normal stage too.
    // Graphics at 2 turns the glow off. A named enemy who hides keeps his glow, while a common
    // ally turns transparent.
    struct {
        std::string_view strCode;
        eUnitType side;
        eStageType stage;
        bool bDead, bHidden;
        int nGraphic;
        std::string_view strShader;
        float fAlpha;
    } cases[] = {
        {"Knight", Ally, eStageType::Normal, false, false, 0, "Custom/BRDF", 0},
        {"Knight", Ally, eStageType::Normal, false, true, 0, "Custom/Transparent", 0.5f},
        {"Knight", Enemy, eStageType::Labyrinth, false, false, 0, "Custom/RimLight", 0.5f},
        {"Knight", Enemy, eStageType::Labyrinth, false, false, 2, "Custom/BRDF", 0},
        {"Hero", Enemy, eStageType::Normal, false, true, 0, "Custom/RimLight", 0.5f},
        {"Hero", Enemy, eStageType::Normal, false, false, 2, "Custom/BRDF", 0},
        {"Hero", Ally, eStageType::Normal, true, false, 0, "Custom/Transparent", 0.4f},
    };
    for (const auto& [strCode, side, stage, bDead, bHidden, nGraphic, strShader, fAlpha] : cases) {
        StartBattle(stage);
        Settings::Set("OPT_GRAPHIC", nGraphic);
        Ref<CUnit> unit = Add(side, ePartyPos::BackMid, strCode);
        if (bDead) unit->m_eUnitState = eUnitState::Die;
        unit->m_UnitInfo->aContEffect[eContEff::Hide].bActive = bHidden;
        // The state and the effect were set directly, so the look has to be worked out again by
        // hand.
        unit->ApplyUnitShader();
        EXPECT_EQ(unit->m_CurShader->Name(), strShader) << strCode << " " << NameOf(stage);
        EXPECT_EQ(LookOf(unit)->ColorOf().a, fAlpha) << strCode << " " << NameOf(stage);
    }
}

// His helpers there may get up again.
TEST_F(UnitShadingTest, OnlyTheBossIsSeenToBeFelledInTheHallOfHeroes) {
    StartBattle(eStageType::HallOfHeroes);
    // Static, because the stage keeps pointing to it after the test has returned.
    static CStageData hall{.StageType = eStageType::HallOfHeroes, .nStepCnt = 1};
    hall.aMobInfo[0].nBossCode = int(ePartyPos::BackMid);
    Stage::m_Stage->tbl = &hall;
    for (auto [ePos, strShader] :
         {std::pair(ePartyPos::BackMid, "Custom/Transparent"), {ePartyPos::FrontLeft, "Custom/BRDF"}}) {
        Ref<CUnit> enemy = Add(eUnitType::Enemy, ePos, "Knight");
        enemy->m_eUnitState = eUnitState::Die;
        enemy->ApplyUnitShader(); // as after each close-up
        EXPECT_EQ(enemy->m_CurShader->Name(), strShader);
    }
}

TEST_F(UnitShadingTest, WhoChangesShapeKeepsHisGlow) {
    Ref<CUnit> hero = Add(eUnitType::Ally, ePartyPos::BackMid, "Hero");
    // The new figure comes with its own materials, which have to get the shader again.
    hero->SetResource("Frog");
    ASSERT_EQ(hero->m_CurShader, CUnit::m_RimLight);
    EXPECT_TRUE(LookOf(hero));
}

TEST_F(UnitShadingTest, FadesStopAtTheirGoal) {
    Ref<CUnit> knight = Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
    knight->SetAlpha(1);
    // At 4 a second, 1 becomes 0.5 after 0.125 seconds. Another 0.2 seconds would lead to -0.3, so
    // the fade has to stop at 0.
    knight->ProcAlpha(-1, 4);
    AdvanceFor(0.125f);
    EXPECT_NEAR(LookOf(knight)->ColorOf().a, 0.5f, 0.07f);
    AdvanceFor(0.2f);
    EXPECT_EQ(LookOf(knight)->ColorOf().a, 0);
}

TEST_F(UnitShadingTest, WhoGetsUpMeanwhileLooksAlive) {
    Ref<CUnit> knight = Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
    knight->ApplyDamage(eDmgType::Dmg, knight->m_nCurHealth);
    EXPECT_EQ(knight->m_CurShader, CUnit::m_BasicShader); // he falls first
    ASSERT_TRUE(AdvanceUntil([&] { return knight->m_CurShader == CUnit::m_TransparentShader; }));
    knight->ApplyDamage(eDmgType::Resurrect, 1);
    AdvanceFor(1);
    // 0 is the alpha of the basic look; a fade that went on would have left that of the dead.
    EXPECT_EQ(LookOf(knight)->ColorOf().a, 0);
}
