/*
 * Casts skills from a small table on the wolf of a duel, then checks which buffs are left on him
 * and what they add.
 */
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

class CBuffCtrlTest : public DuelTest {
protected:
    CBuffCtrlTest() {
        LoadTable("SkillData", "nIdx\tcode\tbuffType\tnBuffOverlap\tfBuffInc\tfContEffectTime\taContEffect\n"
                               "1\tBless\tBuff\t3\t0.5\t9\tAD, 10\n"
                               "2\tProvoke\tDebuff\t\t\t9\tProvoke\n"
                               "3\tHerbs\tBuff\t\t\t9\tDotHeal, 50\n"
                               "4\tAura\tAbsolute\t\t\t9\tAP, 10\n"
                               "5\tNothing\tBuff\t\t\t9\t\n");
    }
};

}

TEST_F(CBuffCtrlTest, SameBuffStacksAndStartsAnew) {
    // The first cast adds 10 and each further one half of that, up to three times: 10, 15, 20, 25.
    // The fifth adds nothing more.
    for (float fExpected : {10, 15, 20, 25, 25}) {
        Advance(1);
        Cast({}, wolf, "Bless");
        EXPECT_EQ(wolf->ContEffect(eContEff::AD).fAddValue, fExpected);
    }
    ASSERT_EQ(BuffsOf(wolf), "Bless");
    // The full 9 are left although four casts came earlier, so the last one started the time anew.
    EXPECT_NEAR(wolf->m_BuffCtrl.m_BuffList[0]->fEndTime - Clock::Time(), 9, 1e-4);
}

TEST_F(CBuffCtrlTest, AnythingBringsTheProvokedToTheirSenses) {
    Cast(hero, wolf, "Bless");
    Cast(hero, wolf, "Provoke");
    EXPECT_TRUE(wolf->IsUnder(eContEff::Provoke));
    Cast(hero, wolf, "Nothing");
    EXPECT_TRUE(wolf->IsUnder(eContEff::Provoke));
    // Herbs has a lasting effect and ends Provoke, which Nothing, without one, did not.
    Cast(hero, wolf, "Herbs");
    EXPECT_FALSE(wolf->IsUnder(eContEff::Provoke));
    EXPECT_EQ(BuffsOf(wolf), "Bless Herbs");
}

TEST_F(CBuffCtrlTest, AbsoluteOnesOutlastABattle) {
    for (const char* strSkill : {"Bless", "Aura", "Herbs"}) Cast({}, wolf, strSkill);
    // With false the Absolute buff stays; only true removes it too.
    wolf->ClearBuff(false);
    EXPECT_EQ(BuffsOf(wolf), "Aura");
    EXPECT_EQ(wolf->Ability(eAbility::AD), 1000);
    wolf->ClearBuff(true);
    EXPECT_EQ(BuffsOf(wolf), "");
}
