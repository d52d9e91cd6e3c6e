/*
 * Checks how UpdateAbility gathers a unit's effects from its buffs, the guild's skills and the VIP
 * grade, and what it derives from them. The fixture builds a single ally on rows of its own,
 * without a battle. Sources are changed first and UpdateAbility is called afterwards, as
 * ContEffect and the attribute show the state of the last update.
 */
#include "battle/Stage.h"
#include "battle/units/CUnit.h"
#include "guild/Guild.h"
#include "platform/tasks/Clock.h"
#include "support/PlayerTest.h"

namespace {

class UnitAbilityTest : public PlayerTest {
protected:
    UnitAbilityTest() {
        unit.m_eUnitType = eUnitType::Ally;
        unit.m_strResCode = row.ResCode;
        unit.m_UnitInfo = Shared<CUnitInfo>::Make();
        unit.m_UnitInfo->tbl = &row;
        unit.m_UnitInfo->data.wMedalLevel = 0;
    }
    // Puts a buff with a single effect straight into the list; it has no influence until the next
    // UpdateAbility.
    void AddBuff(eContEff kind, float multi, float func = 0) {
        Shared<CBuff> buff = Shared<CBuff>::Make();
        buff->tbl = &skill;
        buff->aContEff[0].eEffect = kind;
        buff->aContEff[0].fMultiValue = multi;
        buff->aContEff[0].fFunc = func;
        unit.m_BuffCtrl.m_BuffList.push_back(buff);
    }
    float Add(eContEff kind) const { return unit.ContEffect(kind).fAddValue; }

    CSkillData skill;
    CUnitData row{.classType = eClassType::Defencer, .attribute = eAttribute::Fire, .fAtkSpeed = 1000};
    CUnit unit;
};

}

TEST_F(UnitAbilityTest, BuffsHaveTheirLimits) {
    struct {
        eContEff kind;
        float multi, kept;
    } cases[] = {
        {eContEff::AD, -1.3f, -0.95f},        {eContEff::AP, 2, 2},
        {eContEff::ReduceDmg, 1.2f, 0.95f},   {eContEff::ReduceDmgByTree, -3, -3},
        {eContEff::ReflectAPDmg, 0.7f, 0.5f}, {eContEff::ChangeAttribute, 0, 0},
    };
    for (const auto& [kind, multi, kept] : cases) AddBuff(kind, multi, 4);
    // A second update must start from nothing, or the effects would add up to twice their value.
    for (int times = 0; times < 2; ++times) unit.UpdateAbility();
    for (const auto& [kind, multi, kept] : cases)
        EXPECT_EQ(unit.ContEffect(kind).fMultiValue, kept) << NameOf(kind);
    // The function value 4 given to each buff matters here: it selects the new attribute. Without
    // the buff the unit returns to the attribute of its row.
    EXPECT_EQ(unit.m_UnitInfo->attribute, eAttribute::Water);
    unit.m_BuffCtrl.m_BuffList.clear();
    unit.UpdateAbility();
    EXPECT_EQ(unit.m_UnitInfo->attribute, eAttribute::Fire);
}

TEST_F(UnitAbilityTest, HasteShortensTheWaitForTheNextBlow) {
    unit.UpdateAbility();
    unit.m_fActStartTime = Clock::Time() + 0.8f;
    AddBuff(eContEff::AttackSpeed, 1);
    unit.UpdateAbility();
    // An attack speed raised by 1, that is by 100%, doubles the pace, so the 0.8 seconds still to
    // wait become 0.4.
    EXPECT_NEAR(unit.m_fActStartTime - Clock::Time(), 0.4f, 1e-4);
}

TEST_F(UnitAbilityTest, GuildAndVipHelpThePlayersSide) {
    LoadTable("SkillData", "nIdx\tcode\tnContents\ttargeting\taPassiveEffect\n"
                           "90\tGuildS000\t-1\tAlly\tAD, 1\n" // not offered, so the next one is the first
                           "91\tGuildS001\tRaid\tAlly\tAD, 10, , , , , 5\n"
                           "92\tGuildS002\tLabyrinth\tAlly\tAP, 10\n"
                           "93\tGuildS003\tRaid\tLeader\tADDef, 10\n"
                           "94\tGuildS004\tRaid\tAlly\tAPReg, 10\n"
                           "95\tVip\t-1\tAlly\tHitRate, 3\n");
    LoadTable("VIPData", "wIdx\taBuff\n1\tVip\n2\tVip\n");
    // Skill levels are counted from the first skill offered: GuildS001 has level 2, the next two
    // have level 1, and GuildS004 is not learned.
    Guild::m_Guild.aSkill[0] = 2;
    Guild::m_Guild.aSkill[1] = Guild::m_Guild.aSkill[2] = 1;
    User::data.nVipGrade = 2;
    CStageData stage{.StageType = eStageType::Raid};
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &stage;
    unit.UpdateAbility();
    // 10 and twice the growth of 5 make 20. The others give nothing yet: AP belongs to the
    // Labyrinth, ADDef to a leader, and APReg has no level.
    EXPECT_EQ(Add(eContEff::AD), 20);
    EXPECT_EQ(Add(eContEff::AP) + Add(eContEff::ADDef) + Add(eContEff::APReg), 0);
    // Grade 2 includes the buff of grade 1, so the 3 counts twice.
    EXPECT_EQ(Add(eContEff::HitRate), 6);
    unit.m_bLeader = true;
    unit.UpdateAbility();
    EXPECT_EQ(Add(eContEff::ADDef), 10);
    // The same unit on the enemy's side gets neither the guild's help nor that of the VIP grade.
    unit.m_eUnitType = eUnitType::Enemy;
    unit.UpdateAbility();
    EXPECT_EQ(Add(eContEff::AD) + Add(eContEff::HitRate), 0);
}
