#include "battle/units/CpActCtrl.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

class HitReactionsTest : public DuelTest {
protected:
    HitReactionsTest() {
        LoadTable("SkillData", "nIdx\tcode\tnAttackKind\taActEffect\n"
                               "1\tFire\t1\tAddDmg, 100\n"
                               "2\tTire\t1\tAddCooltime, 2, 0.1\n"
                               "3\tPush\t1\tAddDmg, 100; KnockBack, 100\n"
                               "4\tThrow\t1\tAddDmg, 100; AirBorne, 5\n");
    }
};

}

TEST_F(HitReactionsTest, ActionsFillTheGauge) {
    Ref<CUnit> demon = AddIdle(eUnitType::Ally, ePartyPos::BackMid, "Demon");
    auto blow = [&](const Ref<CUnit>& actor, int nHit) {
        CUnit::ProcSendActAttackHit(actor, wolf, 2, nHit);
        AdvanceBattle();
    };
    struct {
        const char* strCase;
        std::function<void()> act;
        int nWolf, nBefore, nHero, nDemon; // health, and the gauges before and after
    } cases[] = {
        {"blow", [&] { blow(hero, 0); }, 100000, 100, 115, 100},
        {"its second hit", [&] { blow(hero, 1); }, 100000, 100, 100, 100},
        {"skill", [&] { Cast(hero, wolf, "Fire"); }, 100000, 100, 120, 100},
        {"kill", [&] { blow(hero, 0); }, 1, 100, 250, 100},
        {"on the dead", [&] { blow(hero, 0); }, 0, 100, 100, 100},
        {"supporter", [&] { blow(demon, 0); }, 100000, 100, 100, 122},
        {"supporter's kill", [&] { blow(demon, 0); }, 1, 1300, 1300, 1500},
    };
    for (const auto& [strCase, act, nWolf, nBefore, nHero, nDemon] : cases) {
        wolf->m_nCurHealth = nWolf;
        hero->m_UnitInfo->data.nSpecial = demon->m_UnitInfo->data.nSpecial = nBefore;
        act();
        EXPECT_EQ(hero->m_UnitInfo->data.nSpecial, nHero) << strCase;
        EXPECT_EQ(demon->m_UnitInfo->data.nSpecial, nDemon) << strCase;
    }
}

TEST_F(HitReactionsTest, WhoStrikesGainsAndSuffers) {
    hero->m_nCurHealth = 50000;
    Give(hero, eContEff::LifeSteal, 300);
    Give(wolf, eContEff::ReflectADDmg, 100);
    float fDmg = 0;
    EXPECT_EQ(Lost(hero, [&] { fDmg = static_cast<float>(Lost(wolf, [&] { Strike(); })); }), -200);
    wolf->m_nCurHealth = 1;
    Cast(hero, wolf, "Fire");

    using enum eStatistic;
    EXPECT_EQ(hero->m_aStatistic[Kill], 1);
    EXPECT_EQ(hero->m_aStatistic[AdDmg], fDmg);
    EXPECT_NEAR(hero->m_aStatistic[ApDmg], 100, 10);
    EXPECT_EQ(hero->m_aStatistic[TotalDmg], hero->m_aStatistic[AdDmg] + hero->m_aStatistic[ApDmg]);
    EXPECT_EQ(hero->m_aStatistic[TakenDmg], 100);
    EXPECT_GE(hero->m_aStatistic[HealthRecovery], 300);
    EXPECT_EQ(wolf->m_aStatistic[TotalDmg], 100);
    EXPECT_EQ(wolf->m_aStatistic[TakenDmg], hero->m_aStatistic[TotalDmg]);
}

TEST_F(HitReactionsTest, SkillsCanBeDelayed) {
    wolf->m_UnitInfo->aSkill[1] = {
        .tbl = SkillTbl::GetData("Fire"), .fTotalCooltime = 10, .fCooltime = Clock::Time() + 5};
    Cast(hero, wolf, "Tire");
    EXPECT_NEAR(wolf->Skill()[1].fCooltime - Clock::Time(), 8, 1e-4);
    EXPECT_EQ(wolf->Skill()[0].fCooltime, 0) << "there is none";
}

TEST_F(HitReactionsTest, BodiesStaggerUnlessTheyAreTenaciousOrBusy) {
    using enum eAniType;
    struct {
        float fTenacity;
        eAniType before, after;
    } cases[] = {{0, Idle, Struck}, {1000, Idle, Idle}, {0, Casting, Casting}, {0, Skill_2, Skill_2}};
    for (auto [fTenacity, before, after] : cases) {
        wolf->m_UnitInfo->aAbility[eAbility::Tenacity] = fTenacity;
        wolf->m_ActCtrl->Action(before, true);
        Strike();
        EXPECT_EQ(wolf->m_ActCtrl->m_CurAniType, after) << fTenacity << " " << NameOf(before);
    }
}

TEST_F(HitReactionsTest, SomeSkillsPushAndThrow) {
    Vec3 place = wolf->Position();
    for (eContEff kind : {eContEff::ImmuneContEff, eContEff::ImmuneSkill}) {
        Give(wolf, kind, 0);
        for (const char* strSkill : {"Push", "Throw"}) Cast(hero, wolf, strSkill);
        wolf->UpdateAbility();
        EXPECT_FALSE(wolf->m_bKnockBack || wolf->m_bAirborne) << NameOf(kind);
    }
    Cast(hero, wolf, "Push", NoSlot, 2, 0);
    EXPECT_FALSE(wolf->m_bKnockBack) << "the last hit pushes";
    Cast(hero, wolf, "Push", NoSlot, 2, 1);
    EXPECT_TRUE(wolf->m_bKnockBack);
    AdvanceFor(2);
    EXPECT_FALSE(wolf->m_bKnockBack);
    EXPECT_LT(wolf->Position().x, place.x);
    EXPECT_NEAR(wolf->Position().x, -3.2f, 0.1) << "not out of the battlefield";

    Cast(hero, wolf, "Throw");
    EXPECT_TRUE(wolf->m_bAirborne);
    Advance(0.1f);
    EXPECT_GT(wolf->Position().y, 0);
    AdvanceFor(3);
    EXPECT_EQ(wolf->Position().y, 0);
    EXPECT_FALSE(wolf->m_bAirborne);
}
