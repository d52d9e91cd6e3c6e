/*
 * Checks the damage and healing that buffs deal over time, by letting battle time pass and
 * measuring the health lost. A buff ticks at once and then every three seconds until it ends. The
 * tests vary what the target is under, whether the caster still exists and how many buffs are due
 * in the same frame.
 */
#include "support/DuelTest.h"

namespace {

class TicksTest : public DuelTest {
protected:
    TicksTest() {
        LoadTable("SkillData", "nIdx\tcode\tbuffType\tfContEffectTime\taContEffect\n"
                               "1\tPoison\tDebuff\t10\tDotDmgPoison, 100\n"
                               "2\tVenom\tDebuff\t10\tDotDmgPoison, 100, 1, , , 0\n"
                               "3\tWounds\tDebuff\t10\tDotDmgBleeding, 100; DotDmgBurn, 50\n"
                               "4\tHerbs\tBuff\t10\tDotHeal, 50\n"
                               "5\tSalve\tBuff\t10\tFixedDotHeal, 50\n");
        // Half of the wolf's health, so that he can lose as well as gain without running into
        // either limit.
        hero->m_nCurHealth = wolf->m_nCurHealth = 50000;
    }
};

}

TEST_F(TicksTest, BuffsHurtAndHealEveryThreeSeconds) {
    struct {
        const char* strSkill;
        eContEff kind; // that the wolf is under
        float fAdd, fMulti;
        // Less than zero is health gained. Each tick of Poison loses the fixed 20, so 4 * 80 =
        // 320. Herbs give 50 * 1.2 + 10 = 70 a tick, while Salve stays at 50 whatever the recovery
        // rate.
        int nExpected; // after four ticks
    } cases[] = {
        {"Poison", eContEff::CNT, 0, 0, 400},
        {"Poison", eContEff::ReduceDmg, 20, 0, 320},
        {"Wounds", eContEff::CNT, 0, 0, 600},
        {"Poison", eContEff::Banish, 0, 0, 0},
        {"Herbs", eContEff::CNT, 0, 0, -200},
        {"Herbs", eContEff::RecoveryRate, 10, 0.2f, -280},
        {"Salve", eContEff::RecoveryRate, 10, 0.2f, -200},
    };
    for (auto [strSkill, kind, fAdd, fMulti, nExpected] : cases) {
        Cast({}, wolf, strSkill);
        // Given after the cast, because a banished wolf wouldn't take the poison in the first
        // place. Here it lies on him and does nothing.
        if (kind != eContEff::CNT) Give(wolf, kind, fAdd, fMulti);
        // Covers the ticks at 0, 3, 6 and 9 seconds and stops just short of the end at 10.
        EXPECT_EQ(Lost(wolf, [&] { Wait(9.8f); }), nExpected) << strSkill << " " << int(kind);
        Wait(1);
        EXPECT_EQ(BuffsOf(wolf), "") << strSkill;
    }
}

TEST_F(TicksTest, PoisonIsAsStrongAsItsCasterAndOutlivesHim) {
    Cast(hero, wolf, "Venom");
    EXPECT_NEAR(Lost(wolf, [&] { Wait(1); }), 2100, 210);
    UnitMgr::Delete(hero);
    // The fixed 100 are left. The other 2000 came from the hero and go with him.
    EXPECT_EQ(Lost(wolf, [&] { Wait(3); }), 100);
}

TEST_F(TicksTest, OneTickAFrame) {
    Cast({}, wolf, "Poison");
    Cast({}, wolf, "Wounds");
    // Each frame lets one buff tick, with all its effects: Poison's 100 first, then 100 + 50 for
    // Wounds. The last frame is empty because both now wait for their next turn.
    for (int nExpected : {0, 100, 150, 0}) EXPECT_EQ(Lost(wolf, [&] { AdvanceBattle(); }), nExpected);
}

TEST_F(TicksTest, WhoHealsByHimselfKeepsHisTarget) {
    hero->m_ActTarget = wolf;
    Give(hero, eContEff::FixedDotHeal, 50);
    // Two ticks of 50, at once and after three seconds.
    EXPECT_EQ(Lost(hero, [&] { Wait(4); }), -100);
    EXPECT_EQ(hero->m_ActTarget, wolf);
}
