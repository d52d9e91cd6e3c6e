/*
 * Checks how ApplyDamage_Server turns the raw damage of one hit into what arrives, and what it
 * reports besides: reflected damage, stolen life and the type of the hit. The tests set abilities,
 * levels and effects on hero and wolf, send a Damage through Arrive and compare the copy that
 * comes back. Chance is kept out either by dealing the hit from nobody or by seeding the generator
 * anew before each hit. Effects stay on a unit until they are replaced, cleared or used up, so the
 * order of steps within a test matters.
 */
#include "battle/server/Judgement.h"
#include "platform/base/Random.h"
#include "support/DuelTest.h"

namespace {

using enum eContEff;
using ClientBattleSys::Damage;

class DamageTest : public DuelTest {
protected:
    // 1000 as a rule. The same chance each time, so that two hits differ by the rules only.
    Damage Arrive(const Ref<CUnit>& actor, Damage damage) {
        // A zero stands for "not given", so a hit of exactly 0 can't be tested through here.
        if (damage.fDmg == 0) damage.fDmg = 1000;
        // Seeded before every hit, not once per test. Otherwise two hits would differ by up to a
        // tenth in either direction, and comparing them would say nothing about the rules.
        Random::Seed(7);
        ClientBattleSys::ApplyDamage_Server(actor, wolf, damage);
        return damage;
    }
    // What nobody does isn't left to chance.
    float ArriveFromNobody(Damage damage) { return Arrive({}, damage).fDmg; }

    // Every effect of the owner that changes what the hero's hit comes to.
    std::string ChangedBy(const Ref<CUnit>& owner, std::string_view strAgainst, const Damage& damage) {
        std::string names;
        // Measured before any effect is given, as the yardstick for all the others. The 100 given
        // below has to stay smaller than the hit: a shield that takes all of it leaves fDmg as it
        // was and changes only the type, so it would be missing from the list.
        float fPlain = Arrive(hero, damage).fDmg;
        for (int i = 0; i < static_cast<int>(eContEff::CNT); ++i) {
            auto kind = static_cast<eContEff>(i);
            Give(owner, kind, 100, 0, 0, strAgainst);
            if (Arrive(hero, damage).fDmg != fPlain)
                names.append(names.empty() ? "" : " ").append(NameOf(kind));
            // Clears the effect before the next kind gets its turn, so that each is measured
            // alone. The names therefore come out in the order of the enumeration.
            owner->m_UnitInfo->aContEffect = {};
        }
        return names;
    }
};

}

TEST_F(DamageTest, DefenceCountsLessTheHigherTheLevel) {
    // 650 takes a quarter at level 50. The same 630 takes 15 percent at level 70 and at 90, so
    // those last levels make no difference. Negative defence doesn't add damage, and ADDef does
    // nothing against AP or a hit without a kind.
    struct {
        int nLevel;
        float fDefence;
        eDmgKind dk;
        float fExpected;
    } cases[] = {{0, 300, eDmgKind::AD, 700},   {50, 650, eDmgKind::AD, 750},   {70, 630, eDmgKind::AD, 850},
                 {90, 630, eDmgKind::AD, 850},  {70, -630, eDmgKind::AD, 1000}, {50, 650, eDmgKind::AP, 1000},
                 {50, 650, eDmgKind::CNT, 1000}};
    for (auto [nLevel, fDefence, dk, fExpected] : cases) {
        wolf->m_UnitInfo->data.byLevel = static_cast<std::uint8_t>(nLevel);
        wolf->m_UnitInfo->aAbility[eAbility::ADDef] = fDefence;
        EXPECT_NEAR(ArriveFromNobody({.dk = dk}), fExpected, 0.01) << nLevel << " " << fDefence;
    }
    wolf->m_UnitInfo->aAbility[eAbility::APReg] = 650;
    wolf->m_UnitInfo->data.byLevel = 50;
    EXPECT_NEAR(ArriveFromNobody({.dk = eDmgKind::AP}), 750, 0.01);
    EXPECT_EQ(ArriveFromNobody({.dk = eDmgKind::AP, .bApplyDefence = false}), 1000);
}

TEST_F(DamageTest, SomethingAlwaysComesThrough) {
    // The share goes off first and the fixed part after it: 1000 * 0.8 - 30 = 770. A share alone
    // leaves at least 5 percent, so 1.2 gives 50. A fixed part can go below that, but never under
    // 1. A negative share makes the hit stronger.
    struct {
        float fAdd, fMulti, fExpected;
    } cases[] = {{30, 0.2f, 770}, {0, 1.2f, 50}, {0, -0.5f, 1500}, {5000, 0, 1}};
    for (auto [fAdd, fMulti, fExpected] : cases) {
        Give(wolf, ReduceDmg, fAdd, fMulti);
        EXPECT_NEAR(ArriveFromNobody({}), fExpected, 0.01) << fMulti;
    }
    Give(wolf, ReduceDmg, 0, 0.5f);
    Give(wolf, ReduceDmgByAD, 100, 0.2f);
    // The shares of both effects are added: 1000 * (1 - 0.5 - 0.2) - 100 = 200. Applied one after
    // the other they would leave 300. The AP hit ignores the second effect and keeps 500.
    EXPECT_NEAR(ArriveFromNobody({.dk = eDmgKind::AD}), 200, 0.01);
    EXPECT_NEAR(ArriveFromNobody({.dk = eDmgKind::AP}), 500, 0.01);
    wolf->m_UnitInfo->aContEffect = {};
    EXPECT_EQ(ArriveFromNobody({.fDmg = -5}), 1);
    EXPECT_EQ(ArriveFromNobody({.nHitCntMax = 4}), 250);
}

TEST_F(DamageTest, WhatHelpsDependsOnWhoFightsWhomAndWhere) {
    // Two skills that differ only in range: the one that reaches all also brings ReduceDmgByAOE
    // into play.
    CSkillData all{.range = eSkillRange::All}, one;
    Damage blow{.dk = eDmgKind::AD};
    EXPECT_EQ(ChangedBy(hero, "Wolves", blow),
              "FixedDamage AddDmgToMage AddDmgToTree AddDmgToMonster AddDmgInExplore AddDmgToUnitBaseCode "
              "AddFixedDamageToUnitBaseCode");
    EXPECT_EQ(ChangedBy(wolf, "Heroes", blow),
              "AbsorbDmg ImmuneDmg AbsorbDmgAD ReduceDmgByAttacker ReduceDmgByFire ReduceDmgByHuman "
              "ReduceDmgByAD ReduceDmg ReduceDmgInExplore ReduceDmgToUnitBaseCode");
    EXPECT_EQ(ChangedBy(wolf, "Wolves", {.dk = eDmgKind::AP, .skillTbl = &all}),
              "AbsorbDmg ImmuneDmg AbsorbDmgAP ImmuneSkill ReduceDmgByAttacker ReduceDmgByFire "
              "ReduceDmgByHuman ReduceDmgByAP ReduceDmg ReduceDmgByAOE ReduceDmgInExplore");
    // Without defence the reductions drop out, and only shields and immunities are left.
    // ImmuneSkill is among them because the hit comes from a skill. It is missing where the blow
    // has none.
    EXPECT_EQ(ChangedBy(wolf, "", {.bApplyDefence = false, .skillTbl = &one}),
              "AbsorbDmg ImmuneDmg ImmuneSkill");

    StartBattle(eStageType::Labyrinth);
    // One demon takes both roles and hits himself, so a single list shows what his effects do when
    // he strikes and when he is struck. The stage is new too, and the labyrinth effects take the
    // place of those for exploring.
    hero = wolf = AddIdle(eUnitType::Enemy, ePartyPos::BackMid, "Demon");
    EXPECT_EQ(ChangedBy(wolf, "", {}),
              "AbsorbDmg ImmuneDmg FixedDamage AddDmgToSupporter AddDmgToWater AddDmgToGorzan "
              "ReduceDmgBySupporter ReduceDmgByWater ReduceDmgByGorzan ReduceDmg AddDmgToFenlow "
              "ReduceDmgByFenlow AddDmgInLabyrinth ReduceDmgInLabyrinth");
}

TEST_F(DamageTest, HitsAreAsStrongAsTheirGiver) {
    float fPlain = Arrive(hero, {}).fDmg;
    auto beCritical = [&] { hero->m_UnitInfo->aAbility[eAbility::CriticalRate] = 1000; };
    auto beOfLevel = [&](int nLevel) { hero->m_UnitInfo->data.byLevel = static_cast<std::uint8_t>(nLevel); };
    // Shares of the same group are added, not multiplied: a critical hit of 2 with 0.5 more is
    // 2.5, and both curses make 1 - 0.3 + 0.5 = 1.2. Of the fixed part (100 - 50) * 0.5 = 25 is
    // left, and its share falls from 0.1 to 0.05 but not below 0. Each level below the target
    // costs 2 percent, up to 40, and levels above it give nothing.
    struct {
        const char* strCase;
        std::function<void()> prepare;
        float fShare, fMore; // of the plain hit, and besides
    } cases[] = {
        {"critical", beCritical, 2, 0},
        {"more critical", [&] { beCritical(), Give(hero, AddCriDmg, 10, 0.5f); }, 2.5f, 10},
        {"critical against mages", [&] { beCritical(), Give(hero, AddDmgToMage, 100, 0.5f); }, 2.5f, 100},
        {"not critical", [&] { Give(hero, AddCriDmg, 10, 0.5f); }, 1, 0},
        {"cursed", [&] { Give(hero, LabyrinthCurse, 0, 0.3f); }, 0.7f, 0},
        {"both cursed", [&] { Give(hero, LabyrinthCurse, 0, 0.3f), Give(wolf, LabyrinthCurse, 0, 0.5f); },
         1.2f, 0},
        {"fixed part", [&] { Give(hero, FixedDamage, 100, 0.1f); }, 1.1f, 100},
        {"less of it", [&] { Give(hero, FixedDamage, 100, 0.1f), Give(wolf, ReduceFixedDamage, 50, 0.5f); },
         1.05f, 25},
        {"none of it", [&] { Give(hero, FixedDamage, 100, 0.1f), Give(wolf, ReduceFixedDamage, 0, 1.5f); }, 1,
         0},
        {"5 levels below", [&] { beOfLevel(45); }, 0.9f, 0},
        {"20 levels below", [&] { beOfLevel(30); }, 0.6f, 0},
        {"50 levels below", [&] { beOfLevel(0); }, 0.6f, 0},
        {"20 levels above", [&] { beOfLevel(70); }, 1, 0},
    };
    for (const auto& [strCase, prepare, fShare, fMore] : cases) {
        beOfLevel(50);
        // Takes back the abilities and effects of the case before, which would otherwise add to
        // this one. It has to come before prepare, or it would undo that as well.
        for (const Ref<CUnit>& unit : {hero, wolf}) unit->UpdateAbility();
        prepare();
        EXPECT_NEAR(Arrive(hero, {}).fDmg, fPlain * fShare + fMore, 0.1) << strCase;
    }
}

TEST_F(DamageTest, NoTwoHitsAreTheSame) {
    float fLeast = 1000, fMost = 1000;
    for (int i = 0; i < 1000; ++i) {
        // Doesn't use Arrive, whose seed would make all thousand hits alike. Both ends of the
        // range from 900 to 1100 are checked from either side, so a spread that is too narrow
        // fails like one that is too wide.
        Damage damage{.fDmg = 1000};
        ClientBattleSys::ApplyDamage_Server(hero, wolf, damage);
        fLeast = std::min(fLeast, damage.fDmg);
        fMost = std::max(fMost, damage.fDmg);
    }
    EXPECT_TRUE(fLeast >= 900 && fLeast < 905) << fLeast;
    EXPECT_TRUE(fMost <= 1100 && fMost > 1095) << fMost;
}

TEST_F(DamageTest, SomeOfItComesBack) {
    Give(wolf, ReflectADDmg, 100, 0.5f);
    // One of four hits carries 250, so (250 * 0.5 + 100) / 4 = 56.25, cut to 56.
    EXPECT_EQ(Arrive({}, {.dk = eDmgKind::AD, .nHitCntMax = 4}).nReflectDmg, 56);
    EXPECT_EQ(Arrive({}, {.dk = eDmgKind::AP}).nReflectDmg, 0);
    Give(hero, LifeSteal, 100);
    EXPECT_EQ(Arrive(hero, {.nHitCntMax = 4}).nLifeSteal, 25);
    Give(hero, LifeSteal, 0, 1);
    Damage damage = Arrive(hero, {.nHitCntMax = 4});
    // The share is taken from a hit already divided by four and isn't divided again, unlike the
    // fixed 100 above, which became 25.
    EXPECT_EQ(damage.nLifeSteal, std::floor(damage.fDmg));
}

// With what is left of a shield after each hit.
TEST_F(DamageTest, ShieldsTakeHitsUntilTheyBreak) {
    Give(wolf, AbsorbDmg, 300);
    Give(wolf, AbsorbDmgAD, 500);
    struct {
        eDmgKind dk;
        float fDmg, fArrived;
        eDmgType dt;
        // The general shield goes first, even for an AD hit, and AbsorbDmgAD is touched only once
        // that is empty. A hit taken whole keeps its fDmg and shows it by its type alone. When a
        // shield breaks, only the rest arrives: 501 - 500 = 1. The AP hit of 200 passes the AD
        // shield by.
        float fShield, fShieldAD;
    } cases[] = {
        {eDmgKind::AP, 100, 100, eDmgType::AbsorbDmg, 200, 500},
        {eDmgKind::AD, 200, 200, eDmgType::AbsorbDmg, 0, 500},
        {eDmgKind::AP, 200, 200, eDmgType::Dmg, 0, 500},
        {eDmgKind::AD, 501, 1, eDmgType::Dmg, 0, 0},
    };
    for (auto [dk, fDmg, fArrived, dt, fShield, fShieldAD] : cases) {
        Damage damage = Arrive({}, {.dk = dk, .fDmg = fDmg});
        EXPECT_EQ(damage.fDmg, fArrived);
        EXPECT_EQ(damage.dt, dt);
        EXPECT_EQ(wolf->ContEffect(AbsorbDmg).fAddValue, fShield);
        EXPECT_EQ(wolf->ContEffect(AbsorbDmgAD).fAddValue, fShieldAD);
    }
}
