/*
 * Checks when a hit takes effect: a skill's buff is on the target as soon as the hit is sent,
 * while blows and skill effects wait until AdvanceBattle, which applies the blows first.
 */
#include "battle/ClientBattleSys.h"

#include "support/DuelTest.h"

namespace {

class ClientBattleSysTest : public DuelTest {
protected:
    ClientBattleSysTest() {
        LoadTable("SkillData", "nIdx\tcode\tbuffType\tfContEffectTime\taContEffect\taActEffect\n"
                               "1\tFrost\tDebuff\t9\tAttackSpeed, , -0.2\tAddDmg, 100\n"
                               "2\tCure\tBuff\t\t\tHeal, 5000\n");
    }
    void Send(const Ref<CUnit>& target, const char* strSkill) {
        CUnit::ProcSendActSkillHit(hero, target, NoSlot, SkillTbl::GetData(strSkill));
    }
};

}

TEST_F(ClientBattleSysTest, BuffIsThereAtOnceAndTheDamageInTheNextFrame) {
    EXPECT_EQ(Lost(wolf, [&] { Send(wolf, "Frost"); }), 0);
    EXPECT_EQ(BuffsOf(wolf), "Frost");
    EXPECT_GT(Lost(wolf, [&] { AdvanceBattle(); }), 0);
}

TEST_F(ClientBattleSysTest, BlowsComeBeforeSkills) {
    wolf->m_nCurHealth = 500;
    // The healing is sent first, so health can end at 0 only if the blow is applied before it and
    // the 5000 does not bring the wolf back.
    Send(wolf, "Cure");
    CUnit::ProcSendActAttackHit(hero, wolf, 1, 0);
    AdvanceBattle();
    EXPECT_EQ(wolf->m_nCurHealth, 0);
}
