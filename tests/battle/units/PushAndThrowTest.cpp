/*
 * Casts a pushing and a throwing skill on the wolf of a duel, first under protection and then
 * without, and follows him until he is at rest again.
 */
#include "support/DuelTest.h"

namespace {

class PushAndThrowTest : public DuelTest {
protected:
    PushAndThrowTest() {
        LoadTable("SkillData", "nIdx\tcode\tnAttackKind\taActEffect\n"
                               "3\tPush\t1\tAddDmg, 100; KnockBack, 100\n"
                               "4\tThrow\t1\tAddDmg, 100; AirBorne, 5\n");
    }
};

}

TEST_F(PushAndThrowTest, BothUnlessSomethingProtects) {
    Vec3 place = wolf->Position();
    // Either kind of immunity has to stop both skills, even with a value of 0.
    for (eContEff kind : {eContEff::ImmuneContEff, eContEff::ImmuneSkill}) {
        Give(wolf, kind, 0);
        for (const char* strSkill : {"Push", "Throw"}) Cast(hero, wolf, strSkill);
        wolf->UpdateAbility();
        EXPECT_FALSE(wolf->m_bKnockBack || wolf->m_bAirborne) << NameOf(kind);
    }
    // The last two arguments are the number of hits and the index of this one, so this is the
    // first of two.
    Cast(hero, wolf, "Push", NoSlot, 2, 0);
    EXPECT_FALSE(wolf->m_bKnockBack) << "the last hit pushes";
    Cast(hero, wolf, "Push", NoSlot, 2, 1);
    EXPECT_TRUE(wolf->m_bKnockBack);
    AdvanceFor(2);
    EXPECT_FALSE(wolf->m_bKnockBack);
    EXPECT_LT(wolf->Position().x, place.x);
    // A push of 100 would carry him far beyond the edge, where he has to stop.
    EXPECT_NEAR(wolf->Position().x, -3.2f, 0.1) << "not out of the battlefield";

    Cast(hero, wolf, "Throw");
    EXPECT_TRUE(wolf->m_bAirborne);
    Advance(0.1f);
    EXPECT_GT(wolf->Position().y, 0);
    AdvanceFor(3);
    EXPECT_EQ(wolf->Position().y, 0);
    EXPECT_FALSE(wolf->m_bAirborne);
}
