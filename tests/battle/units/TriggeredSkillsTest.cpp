/*
 * Tests the skills that start by themselves when something happens in a duel between hero and
 * wolf. In the first tests a triggered skill lays a buff on the opponents, so the buffs found on
 * one side tell what the other side set off. Later ones follow what a trigger leads to: getting up
 * again, additional damage read from the health lost, skills that call one another and cooldowns
 * that shrink. The rows must be loaded before a unit is taught, and its abilities are updated
 * after that.
 */
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

// One skill for each occasion. Each of them lays a buff on all opponents that is called like it.
class TriggeredSkillsTest : public DuelTest {
protected:
    TriggeredSkillsTest() {
        std::string rows =
            "nIdx\tcode\ttype\ttargeting\trange\tbuffType\tfCooltime\tfContEffectTime\t"
            "aContEffect\taPassiveEffect\taActEffect\tnContents\n"
            "31\tFire\tActive\tEnemy\tAll\t\t\t\t\t\tAddDmg, 100\n"
            "32\tBlade\tActive\tOneself\tOne\tBuff\t\t60\tCallSkillFromBuffByHit, , , 1, Fire\n"
            "37\tTorch\tActive\tOneself\tOne\tBuff\t\t60\tCallSkillFromBuffByHit, , , 1, "
            "Fire\t\t\tLabyrinth\n"
            "33\tEcho\tActive\tOneself\tOne\tBuff\t\t60\tActiveSkillByAciveSkill, , , , Fire\n"
            "34\tPing\tActive\tEnemy\tAll\t\t\t\t\t\tAddDmg, 100; CallSkill, , , , Pong\n"
            "35\tPong\tActive\tEnemy\tAll\t\t\t\t\t\tAddDmg, 100; CallSkill, , , , Ping\n"
            "36\tHaste\tPassive\tOneself\tOne\t\t20\t\t\tReduceCooltimeByHit\n"
            "38\tEmber\tActive\tOneself\tOne\t\t\t\t\t\tResurrect, , 0.2\n"
            "39\tPhoenix\tPassive\tOneself\tOne\t\t100\t\t\tActiveSkillByDie, , , , Ember\n";
        // Occasion i makes two rows, the buff 1 + i and the passive 11 + i. For i = 0 these are
        // Hit and OnHit, the latter with "ActiveSkillByHit, , 1, , Hit", so the skill to start
        // stands in the fifth field. The cooldown of 100 keeps a passive from firing twice in one
        // case.
        for (int i = 0; i < std::ssize(occasions); ++i) {
            auto [strCode, strPassive] = occasions[i];
            rows += fmt::format("{}\t{}\tActive\tEnemy\tAll\tAbsolute\t\t60\tTenacity, 1\n", 1 + i, strCode);
            rows += fmt::format("{}\tOn{}\tPassive\tOneself\tOne\t\t100\t\t\t{}, {}\n", 11 + i, strCode,
                                strPassive, strCode);
        }
        LoadTable("SkillData", rows);
    }
    // The slots are overwritten as a whole, which also clears their cooldowns. Otherwise a passive
    // that fired in one case would still be waiting in the next.
    static void Teach(const Ref<CUnit>& unit) {
        for (int i = 0; i < 7; ++i)
            unit->m_UnitInfo->aSkill[i] = {.tbl = SkillTbl::GetData(static_cast<std::uint16_t>(11 + i))};
        unit->UpdateAbility();
    }

    static constexpr std::pair<std::string_view, std::string_view> occasions[] = {
        {"Hit", "ActiveSkillByHit, , 1, "},
        {"Kill", "ActiveSkillByKill, , , "},
        {"Die", "ActiveSkillByDie, , , "},
        {"AllyDies", "ActiveSkillByAllyDie, , , "},
        {"EnemyDies", "ActiveSkillByEnemyDie, , , "},
        {"Struck", "ActiveSkillByStruck, , 1, "},
        {"Weak", "ActiveSkillPerHPRate, , 0.5, "},
    };
};

}

TEST_F(TriggeredSkillsTest, EachHasItsOccasion) {
    Ref<CUnit> cub = AddIdle(eUnitType::Enemy, ePartyPos::BackMid, "Wolf");
    struct {
        const char* strCase;
        int nHealth; // of the wolf
        bool bHits;
        const char *strOfHero, *strOfWolves;
    } cases[] = {
        {"blow", 100000, true, "Hit", "Struck"},
        {"miss", 100000, false, "", ""},
        {"weakens", 50500, true, "Hit", "Weak Struck"},
        {"kills", 500, true, "Hit Kill EnemyDies", "Struck Die AllyDies"},
        {"was dead", 0, true, "", ""},
    };
    for (auto [strCase, nHealth, bHits, strOfHero, strOfWolves] : cases) {
        for (const Ref<CUnit>& unit : UnitMgr::Units()) {
            unit->ClearBuff(true);
            Teach(unit);
        }
        // A blow takes about 1000, so 50500 drops below half of the full 100000, which is the 0.5
        // of Weak.
        wolf->m_nCurHealth = nHealth;
        hero->m_UnitInfo->aAbility[eAbility::HitRate] = bHits ? 1000 : 0;
        Strike();
        Wait(3);
        // What the hero set off is read from the cub, because the wolf himself dies in one of the
        // cases.
        EXPECT_EQ(BuffsOf(cub), strOfHero) << strCase;
        EXPECT_EQ(BuffsOf(hero), strOfWolves) << strCase;
    }
}

TEST_F(TriggeredSkillsTest, SomeRiseFromTheirAshes) {
    wolf->m_UnitInfo->aSkill[2].tbl = SkillTbl::GetData("Phoenix");
    wolf->UpdateAbility();
    // Ember gives back 0.2 of 100000, hence 20000. The second death comes within the 100 seconds
    // that Phoenix needs, so he stays down.
    for (int nHealth : {20000, 0}) { // once, until he can do it again
        wolf->m_nCurHealth = 1;
        Strike();
        EXPECT_EQ(wolf->m_nCurHealth, 0);
        Wait(3);
        EXPECT_EQ(wolf->m_nCurHealth, nHealth);
        EXPECT_EQ(wolf->m_eUnitState == eUnitState::Die, nHealth == 0);
    }
}

TEST_F(TriggeredSkillsTest, DefendersSetOffNone) {
    for (const Ref<CUnit>& unit : UnitMgr::Units()) Teach(unit);
    StartBattle(eStageType::DefenseDungeon);
    Strike();
    EXPECT_EQ(BuffsOf(hero) + BuffsOf(wolf), "");
    // The wolf's own trigger works here too, but the hero who is struck doesn't answer.
    CUnit::ProcSendActAttackHit(wolf, hero, 1, 0);
    AdvanceBattle();
    EXPECT_EQ(BuffsOf(hero), "Hit");
}

TEST_F(TriggeredSkillsTest, NoneSetsItselfOff) {
    Cast({}, hero, "Blade");
    // The blow of 1000 sets off Fire for 100 more. Fire hits as well, but doesn't set off the
    // Blade again.
    EXPECT_NEAR(Lost(wolf, [&] { Strike(); }), 1100, 110);
    EXPECT_EQ(BuffsOf(hero), "") << "it is used up";
    EXPECT_NEAR(Lost(wolf, [&] { Strike(); }), 1000, 100);

    Cast({}, hero, "Torch");
    EXPECT_NEAR(Lost(wolf, [&] { Strike(); }), 1000, 100);
    EXPECT_EQ(BuffsOf(hero), "Torch") << "it works in labyrinths only";

    Cast({}, hero, "Echo");
    // Fire from slot 0 is echoed once, 100 + 100. Without a slot it isn't echoed, which also keeps
    // an echo from echoing itself.
    EXPECT_NEAR(Lost(wolf, [&] { Cast(hero, wolf, "Fire", 0); }), 200, 20);
    EXPECT_NEAR(Lost(wolf, [&] { Cast(hero, wolf, "Fire"); }), 100, 10);
}

TEST_F(TriggeredSkillsTest, SkillsThatCallEachOtherComeToAnEnd) {
    int nLost = Lost(wolf, [&] {
        CUnit::ProcSkillWithNoMotion(hero, NoSlot, SkillTbl::GetData("Ping"));
        AdvanceBattle();
    });
    // Two hits of 100 that each fall short by a tenth still make 180.
    EXPECT_GT(nLost, 180) << "both have hit";
    EXPECT_LT(nLost, 1000);
}

TEST_F(TriggeredSkillsTest, BlowsShortenTheWaitForSkills) {
    std::span<SKILL> slots = hero->Skill();
    slots[2].tbl = SkillTbl::GetData("Haste");
    slots[3].tbl = SkillTbl::GetData("Fire");
    slots[3].fCooltime = Clock::Time() + 5;
    hero->UpdateAbility();
    // The first blow starts the 20 seconds of Haste and takes one second off Fire, 5 to 4. The
    // second one shortens both, although Haste is still waiting itself.
    for (auto [fHaste, fFire] : {std::pair(20.0f, 4.0f), {19.0f, 3.0f}}) {
        Strike();
        Strike(2, 1); // the second hit of a blow doesn't count
        EXPECT_NEAR(slots[2].fCooltime - Clock::Time(), fHaste, 1e-4);
        EXPECT_NEAR(slots[3].fCooltime - Clock::Time(), fFire, 1e-4);
    }
}
