/*
 * Checks two ways in which a unit regains health: the recovery that BattleRecoverHP grants by type
 * and class, and the periodic heal of a continuing effect. Both tests place an ally whose numbers
 * come from the small character table that the constructor loads.
 */
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

class UnitUpdateTest : public BattleTest {
protected:
    UnitUpdateTest() {
        // Base health leaves room for what strength adds, so that the maximum comes to 1000 either
        // way: 970 + 30 or 940 + 60.
        LoadTable("CharData", "wIdx\tCode\tclassType\tfHealth\n"
                              "1\tAttacker\tAttacker\t970\n"
                              "2\tDefencer\tDefencer\t940\n"
                              "3\tMage\tMage\t970\n");
    }
};

}

TEST_F(UnitUpdateTest, HeroesRecoverBetweenBattles) {
    struct {
        std::string_view strCode;
        int nBefore;
        eRecoverType type;
        int nAfter;
    } cases[] = {
        {"Attacker", 500, eRecoverType::Battle, 600},  {"Defencer", 500, eRecoverType::Battle, 800},
        {"Defencer", 900, eRecoverType::Battle, 1000}, {"Mage", 500, eRecoverType::Battle, 700},
        {"Mage", 10, eRecoverType::Tutorial, 1000},
    };
    // Battle gives attackers 100, defencers 300 and mages 200; the defencer at 900 stops at 1000
    // instead of 1200. Tutorial fills the mage up from 10.
    for (const auto& [strCode, nBefore, type, nAfter] : cases) {
        Ref<CUnit> hero = Add(eUnitType::Ally, ePartyPos::BackMid, strCode);
        ASSERT_EQ(hero->MaxHealth(), 1000); // a point of strength gives 30, or 60 to defencers
        hero->m_nCurHealth = nBefore;
        hero->BattleRecoverHP(type);
        EXPECT_EQ(hero->m_nCurHealth, nAfter) << strCode << " " << nBefore;
    }
}

TEST_F(UnitUpdateTest, EquipmentHealsEveryThreeSecondsOfBattle) {
    Ref<CUnit> hero = Add(eUnitType::Ally, ePartyPos::BackMid, "Mage");
    CONT_EFFECT& heal = hero->m_UnitInfo->aContEffect[eContEff::FixedDotHeal];
    heal.bActive = true;
    heal.fAddValue = 10;
    hero->m_nCurHealth = 100;
    AdvanceFor(1);
    auto ticksIn = [&](float fSeconds) {
        int nTicks = 0;
        for (int i = 0; i < fSeconds / FrameLength; ++i) {
            int nBefore = hero->m_nCurHealth;
            AdvanceBattle();
            nTicks += hero->m_nCurHealth > nBefore;
        }
        return nTicks;
    };
    EXPECT_EQ(ticksIn(1), 0) << "there is no battle";
    StartBattle();
    // The first tick falls into the first half second. The next window ends at 2.5 seconds, and
    // the one after it, up to 3.5, holds the tick that is due three seconds later.
    EXPECT_EQ(ticksIn(0.5f), 1);
    EXPECT_EQ(ticksIn(2), 0);
    EXPECT_EQ(ticksIn(1), 1);
    hero->Pause(true);
    EXPECT_EQ(ticksIn(4), 0);
}
