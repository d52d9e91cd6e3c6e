/*
 * Applies results made by hand to the units of a small battle and checks what becomes of health,
 * gauge, statistics, cooldowns, states and places. Hit builds a plain attack, the tests add what
 * they need and pass it to CUnit::ProcActResult, while HealthChanges calls ApplyDamage directly.
 * Cases of one test share the same units, so whatever a case depends on is set again before it.
 */
#include "battle/ClientBattleSys.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

// The knights have 1000 health. The rock can't be staggered.
class HitReactionsTest : public BattleTest {
protected:
    HitReactionsTest() {
        // The table has to be loaded before the units are added by their codes, and the units have
        // to be there when the battle starts.
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tclassType\tfHealth\tfAtkDist\tfStrong\n"
                              "1\tKnight\tHuman\tEtc\t1000\t2\t0\n"
                              "2\tPriest\tHuman\tSupporter\t1000\t2\t0\n"
                              "3\tRock\tHuman\tEtc\t1000\t2\t1000\n"
                              "4\tCat\tPet\tEtc\t1000\t2\t0\n");
        knight = Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
        priest = Add(eUnitType::Ally, ePartyPos::BackLeft, "Priest");
        enemy = Add(eUnitType::Enemy, ePartyPos::BackMid, "Knight");
        StartBattle();
    }
    static CActResult Hit(const Ref<CUnit>& actor, const Ref<CUnit>& target, eDmgType dt, int nDmg) {
        CActResult hit{.actor = actor, .target = target, .type = eActResultType::eAttack};
        hit.DmgInfo.byDmgType = dt;
        hit.DmgInfo.nDmg = nDmg;
        // The attack has a single blow, so effects that wait for the last blow come with it.
        hit.DmgInfo.byHitCntMax = 1;
        return hit;
    }
    static List<float> Statistics(const Ref<CUnit>& unit) {
        return List<float>(unit->m_aStatistic.begin(), unit->m_aStatistic.end());
    }

    Ref<CUnit> knight, priest, enemy;
};

}

TEST_F(HitReactionsTest, HealthChanges) {
    using enum eDmgType;
    // With -1 the unit works out its health from nDmg; another value is the health it is told to
    // have afterwards.
    constexpr int Unsaid = -1;
    // A blow of 1 with 0 from the server leaves 0, not 999. The dead are an exception and stay at
    // 0 even when told 500, and a heal told 0 leaves the 500 as they were. Unsaid results stay
    // within 0 and the maximum: 200 - 300 gives 0, and 900 + 300 gives 1000. Of the kinds tried on
    // the dead, only Resurrect with an amount brings health back.
    struct {
        int nBefore;
        eDmgType dt;
        int nDmg, nByServer, nAfter;
    } cases[] = {
        {1000, Dmg, 300, Unsaid, 700},     {1000, Dmg, 1, 0, 0},
        {200, Dmg, 300, Unsaid, 0},        {0, Dmg, 1, 500, 0},
        {900, Heal, 300, Unsaid, 1000},    {500, Heal, 100, 800, 800},
        {0, Heal, 300, Unsaid, 0},         {0, Resurrect, 0, Unsaid, 0},
        {0, Resurrect, 300, Unsaid, 300},  {500, Miss, 300, Unsaid, 500},
        {500, Cooltime, 300, Unsaid, 500}, {500, Heal, 100, 0, 500},
    };
    for (const auto& [nBefore, dt, nDmg, nByServer, nAfter] : cases) {
        enemy->m_nCurHealth = nBefore;
        enemy->ApplyDamage(dt, nDmg, nByServer);
        EXPECT_EQ(enemy->m_nCurHealth, nAfter) << nBefore << " " << NameOf(dt) << " " << nDmg;
    }
    // Pets can't be hurt: the cat keeps its 1000 after a blow of 300.
    Ref<CUnit> cat = Add(eUnitType::Enemy, ePartyPos::Pet, "Cat");
    cat->ApplyDamage(Dmg, 300);
    EXPECT_EQ(cat->m_nCurHealth, 1000);
}

TEST_F(HitReactionsTest, GaugeGrowsWithEveryHit) {
    using enum eDmgType;
    CSkillData skill;
    // Only the first blow of an attack fills the gauge, here by 15, or by 150 for a huge one. A
    // miss gives nothing, unless it was a skill, which gives 20. The Supporter gets half as much
    // again, cut to a whole number: 22.5 becomes 22 and 150 becomes 225. The gauge ends at 1500,
    // so 1490 + 225 stops there.
    struct {
        Ref<CUnit> actor;
        Row<CSkillData> skillTbl;
        eDmgType dt;
        int nDmg, nCurHit, nBefore, nAfter;
    } cases[] = {
        {knight, nullptr, Dmg, 1, 0, 0, 15},     {knight, nullptr, Dmg, 1, 1, 0, 0},
        {knight, nullptr, Miss, 0, 0, 0, 0},     {knight, &skill, Miss, 0, 0, 0, 20},
        {knight, nullptr, Dmg, 9999, 0, 0, 150}, {priest, nullptr, Dmg, 1, 0, 0, 22},
        {priest, &skill, Dmg, 9999, 0, 0, 225},  {priest, nullptr, Dmg, 9999, 0, 1490, 1500},
    };
    for (const auto& [actor, skillTbl, dt, nDmg, nCurHit, nBefore, nAfter] : cases) {
        // The blows of 9999 kill the enemy, so he is revived before each case.
        enemy->ApplyDamage(Resurrect, 1000);
        actor->m_UnitInfo->data.nSpecial = nBefore;
        CActResult hit = Hit(actor, enemy, dt, nDmg);
        hit.skillTbl = skillTbl;
        hit.DmgInfo.byCurHit = static_cast<std::uint8_t>(nCurHit);
        CUnit::ProcActResult(hit);
        EXPECT_EQ(actor->m_UnitInfo->data.nSpecial, nAfter) << NameOf(dt) << " " << nDmg;
    }
    CONT_EFFECT& more = knight->m_UnitInfo->aContEffect[eContEff::AddSpecialGage];
    more.fAddValue = 5;
    more.fMultiValue = 0.5f;
    enemy->ApplyDamage(Resurrect, 1000);
    knight->m_UnitInfo->data.nSpecial = 0;
    CUnit::ProcActResult(Hit(knight, enemy, Dmg, 1));
    // The share is taken of the 15 alone; taken of 15 + 5 it would give 30. The sum of 27.5 is cut
    // to 27.
    EXPECT_EQ(knight->m_UnitInfo->data.nSpecial, 27); // 15 + 5 + 7.5
}

// In the order of eStatistic: kills, damage dealt, of blows, of magic, damage taken, healing.
TEST_F(HitReactionsTest, WhatEverybodyHasDoneIsCounted) {
    CSkillData magic{.nAttackKind = 1};
    CActResult drain = Hit(knight, enemy, eDmgType::Dmg, 300);
    drain.DmgInfo.nLifeSteal = 40;
    drain.DmgInfo.nReflectDmg = 25;
    CUnit::ProcActResult(drain);
    // What the enemy reflects counts as damage taken by the knight and dealt by the enemy, but
    // neither as blows nor as magic. The life steal counts in full, though the knight had lost no
    // more than 25.
    EXPECT_EQ(Statistics(knight), (List<float>{0, 300, 300, 0, 25, 40}));
    EXPECT_EQ(Statistics(enemy), (List<float>{0, 25, 0, 0, 300, 0}));

    // The enemy has only 700 left, yet all 800 are counted, and the kill goes to whoever struck
    // last.
    CActResult spell = Hit(priest, enemy, eDmgType::Dmg, 800);
    spell.skillTbl = &magic;
    CUnit::ProcActResult(spell);
    EXPECT_EQ(Statistics(priest), (List<float>{1, 800, 0, 800, 0, 0}));
    // Healing is credited to the healer; the knight's own numbers stay as they were.
    CUnit::ProcActResult(Hit(priest, knight, eDmgType::Heal, 60));
    EXPECT_EQ(Statistics(priest), (List<float>{1, 800, 0, 800, 0, 60}));
    EXPECT_EQ(Statistics(knight), (List<float>{0, 300, 300, 0, 25, 40}));
}

TEST_F(HitReactionsTest, SkillsAreReadySoonerOrLater) {
    CSkillData skill;
    // A reference, so that the change made by ProcActResult shows here.
    SKILL& slot = enemy->Skill()[3];
    slot = {.tbl = &skill, .fTotalCooltime = 10, .fCooltime = 20};
    CActResult hit = Hit(knight, enemy, eDmgType::Cooltime, -2000); // 2 seconds
    hit.DmgInfo.nLifeSteal = 100;                                   // a tenth of the whole
    CUnit::ProcActResult(hit);
    // 20 - 2 + 1: the share is taken of fTotalCooltime, not of the 20 still to wait.
    EXPECT_FLOAT_EQ(slot.fCooltime, 19);
    // For this kind of result nLifeSteal is a share of time and mustn't count as healing.
    EXPECT_EQ(knight->m_aStatistic[eStatistic::HealthRecovery], 0);
}

TEST_F(HitReactionsTest, BlowsStaggerWhoeverIsNotBusyOrTough) {
    Ref<CUnit> rock = Add(eUnitType::Enemy, ePartyPos::BackLeft, "Rock");
    for (int i = 0; i < 20; ++i) CUnit::ProcActResult(Hit(knight, rock, eDmgType::Dmg, 1));
    EXPECT_EQ(rock->m_eUnitState, eUnitState::Stand);
    enemy->ProcAction(eAniType::Skill_0, NoSlot);
    CUnit::ProcActResult(Hit(knight, enemy, eDmgType::Dmg, 1));
    EXPECT_EQ(enemy->m_eUnitState, eUnitState::Skill);
    // Back in Idle, the same blow that couldn't break into the skill staggers him.
    enemy->m_ActCtrl->Action(eAniType::Idle);
    CUnit::ProcActResult(Hit(knight, enemy, eDmgType::Dmg, 1));
    EXPECT_EQ(enemy->m_eUnitState, eUnitState::Struck);
    EXPECT_FALSE(enemy->CanAct());
}

TEST_F(HitReactionsTest, NobodyIsPushedOffTheField) {
    CSkillData push;
    push.aActEffect[2] = {.eEffect = eActEff::KnockBack, .fAddValue = 3};
    // The push leads straight away from the actor, 3 far, but ends at the edge of the field: from
    // -1 it would reach -4 and stops at -3.2, and along z it would reach 4 and stops at 2.
    struct {
        Vec3 from, at, to;
    } cases[] = {{{1, 0, 0}, {0, 0, 0}, {-3, 0, 0}},
                 {{1, 0, 0}, {-1, 0, 0}, {-3.2f, 0, 0}},
                 {{0, 0, 0}, {0, 0, 1}, {0, 0, 2}}};
    for (const auto& [from, at, to] : cases) {
        knight->SetPosition(from);
        enemy->SetPosition(at);
        CActResult hit = Hit(knight, enemy, eDmgType::Dmg, 1);
        hit.skillTbl = &push;
        CUnit::ProcActResult(hit);
        EXPECT_TRUE(enemy->m_bKnockBack);
        EXPECT_TRUE(Same(enemy->m_ActCtrl->m_MoveTargetPos, to));
    }
    for (int i = 0; i < 64; ++i) Advance();
    EXPECT_FALSE(enemy->m_bKnockBack);
    EXPECT_TRUE(enemy->CanAct());
}

// Whoever got up for a last skill would keep the battle from ending.
TEST_F(HitReactionsTest, DeadLieDownAgainAfterTheirLastSkill) {
    // This takes his whole health; the skill after it must still be able to start.
    enemy->ApplyDamage(eDmgType::Dmg, 1000);
    enemy->ProcAction(eAniType::Skill_0, NoSlot);
    ASSERT_EQ(enemy->m_eUnitState, eUnitState::Skill);
    // The number of steps is limited so that a body that never lies down fails the test instead of
    // hanging it.
    for (int i = 0; i < 64 * 5 && !enemy->CheckDieMotionEnd(); ++i) Advance();
    EXPECT_TRUE(enemy->CheckDieMotionEnd());
}
