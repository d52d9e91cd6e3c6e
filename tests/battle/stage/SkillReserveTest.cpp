/*
 * Checks the skill that a player reserves for a hero, and the strike of everybody whose gauge is
 * full. The constructor loads the skills and two kinds of characters, sets a Master on either side
 * and starts the battle. There is one reservation for the whole stage, Stage::m_SkillReserve:
 * ReserveSkillStart fills it, and it ends when it is released, when the skill is used, or when its
 * hero or its target falls.
 */
#include "battle/stage/SkillReserve.h"

#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/CpActCtrl.h"
#include "platform/tasks/Clock.h"
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

class SkillReserveTest : public BattleTest {
protected:
    SkillReserveTest() {
        LoadTable("SkillData", "nIdx\tcode\ttargeting\trange\tfSkillDist\tfSkillSize\taActEffect\n"
                               "1\tBlow\tEnemy\tFront\t9\t\tAddDmg, 100\n"
                               "2\tRain\tEnemy\tArea\t5\t2\tAddDmg, 100\n"
                               "3\tQuake\tEnemy\tAll\t5\t\tAddDmg, 100\n");
        // The entries of aSkill fill the slots from 0 in order. Master has Blow at 0, Rain at 1,
        // Quake at 2 and again at 6, and nothing from 3 to 5; Nameless has only Quake at 6, and -1
        // as his portrait.
        LoadTable(
            "CharData",
            "wIdx\tCode\tclassType\tfAD\tfHealth\tfAtkDist\tfAtkSpeed\tfHitRate\taSkill\tSkill_Portrait\n"
            "1\tMaster\tEtc\t100\t100000\t2\t1000\t1000\tBlow, Rain, Quake, , , , Quake\tFace\n"
            "2\tNameless\tEtc\t100\t100000\t2\t1000\t1000\t, , , , , , Quake\t-1\n");
        master = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Master");
        enemy = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Master");
        StartBattle();
        Advance();
    }
    Ref<CUnit> master, enemy;
};

}

TEST_F(SkillReserveTest, PlayerChoosesWhatAHeroDoesNext) {
    using enum eStageType;
    constexpr auto Battle = Stage::eState::Battle;
    struct {
        eStageType type;
        Stage::eState state;
        // Only one ally is on the field, so unit 1 names nobody. Slot 3 is empty and slot 7 lies
        // behind the last one.
        int nUnit, nSkill;
        bool bReserved;
    } cases[] = {
        {Normal, Battle, 0, 0, true},       {Raid, Battle, 0, 2, true},
        {Normal, Battle, 0, 1, false}, // aimed at first
        {Normal, Battle, 0, 3, false},      {Normal, Battle, 0, 7, false},
        {Normal, Battle, 1, 0, false},      {Normal, Stage::eState::Explore, 0, 0, false},
        {BattleArena, Battle, 0, 0, false}, {GuildWar, Battle, 0, 0, false},
    };
    for (auto [type, state, nUnit, nSkill, bReserved] : cases) {
        StartBattle(type);
        Stage::m_eState = state;
        // A reservation left from the case before would make a refused one look valid.
        Stage::ReleaseSkillReserve();
        Stage::ReserveSkillStart(nUnit, nSkill);
        EXPECT_EQ(Stage::m_SkillReserve.IsValid(), bReserved) << int(type) << " " << nSkill;
        if (!bReserved) continue;
        EXPECT_TRUE(Stage::m_SkillReserve.IsFor(*master) && Stage::m_SkillReserve.bReserveComplete);
        EXPECT_EQ(Stage::m_SkillReserve.nSkillIdx, nSkill);
        EXPECT_EQ(Stage::m_SkillReserve.targetList, List<Ref<CUnit>>{enemy});
    }
}

TEST_F(SkillReserveTest, WhatReachesNobodyYetWaitsAndTheHeroStrikesOn) {
    enemy->m_bAI = false;
    // Gives the health that the enemy loses in the 5 * 60 = 300 battle frames after Rain has been
    // aimed at a place.
    auto hits = [&](const Vec3& aimedAt) {
        Stage::ReserveSkillStart(master, SkillTbl::GetData("Rain"), aimedAt);
        int nBefore = enemy->m_nCurHealth;
        for (int i = 0; i < 5 * 60; ++i) AdvanceBattle();
        return nBefore - enemy->m_nCurHealth;
    };
    // Nobody stands near x = 50, and Rain has a size of only 2, so the reservation waits. The
    // health lost meanwhile comes from the hero's other strikes. Aimed at the enemy himself, the
    // skill is used and the reservation is gone.
    EXPECT_GT(hits(Vec3(50, 0, 0)), 0);
    EXPECT_TRUE(Stage::m_SkillReserve.IsFor(*master));
    hits(enemy->Position());
    EXPECT_FALSE(Stage::m_SkillReserve.IsValid());
}

TEST_F(SkillReserveTest, WhoFallsTakesTheReservationWithHim) {
    // The hero who holds the reservation falls in the first round, the enemy it is aimed at in the
    // second.
    for (const Ref<CUnit>& unit : {master, enemy}) {
        Stage::ReserveSkillStart(0, 0);
        ASSERT_TRUE(Stage::m_SkillReserve.IsValid());
        unit->ApplyDamage(eDmgType::Dmg, unit->m_nCurHealth);
        EXPECT_FALSE(Stage::m_SkillReserve.IsValid());
        // He is put back on his feet by hand, with health, animation and state, because the second
        // round needs a living master to reserve anything.
        unit->m_nCurHealth = 100;
        unit->m_ActCtrl->Action(eAniType::Idle, true);
        unit->m_eUnitState = eUnitState::Stand;
    }
}

TEST_F(SkillReserveTest, EverybodyWithAFullGaugeStrikesTogether) {
    // All five stand on the field together, and a single call has to pick among them. The first
    // and the last strike; a gauge one short of full, a cooldown of 99 and being Nameless each
    // keep one of the others back.
    struct {
        const char* strCode;
        int nSpecial;
        float fCooltime;
        bool bStrikes;
    } cases[] = {
        {"Master", SpecialGageMax, 0, true},   {"Master", SpecialGageMax - 1, 0, false},
        {"Master", SpecialGageMax, 99, false}, {"Nameless", SpecialGageMax, 0, false},
        {"Master", SpecialGageMax, 0, true},
    };
    List<Ref<CUnit>> allies;
    for (auto [strCode, nSpecial, fCooltime, bStrikes] : cases) {
        allies.push_back(Add(eUnitType::Ally, ePartyPos::BackMid, strCode));
        allies.back()->m_UnitInfo->data.nSpecial = nSpecial;
        // Slot 6 is filled for Nameless too, so a missing skill isn't what holds him back.
        allies.back()->Skill()[6].fCooltime = fCooltime;
    }
    Stage::Use_SkillCombo();
    for (int i = 0; i < std::ssize(allies); ++i)
        EXPECT_EQ(allies[i]->m_eUnitState == eUnitState::Skill, cases[i].bStrikes) << i;
}
