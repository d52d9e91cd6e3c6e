/*
 * Checks how the mission of a stage is judged, from what units do during the battle and from the
 * state of the party at its end. Enter writes a mission into the stage's row and starts the
 * judging anew, UpdatePerfectClear reports actions, and IsMetAtTheEnd sends a last report without
 * an actor before it reads the verdict. Units and stage stay the same from one Enter to the next,
 * so later steps build on earlier ones.
 */
#include "battle/PerfectClear.h"

#include "battle/Stage.h"
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

using enum eStageClearType;

class PerfectClearTest : public BattleTest {
protected:
    PerfectClearTest() {
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tclassType\tfHealth\n"
                              "1\tKnight\tHuman\tEtc\t1000\n"
                              "2\tWolf\tMonster\tEtc\t1000\n"
                              "3\tCat\tPet\tEtc\t1000\n");
        cat = Add(eUnitType::Ally, ePartyPos::Pet, "Cat");
        wolf = Add(eUnitType::Ally, ePartyPos::BackMid, "Wolf");
        Stage::m_Stage = Shared<CStage>::Make();
        // The stage points to the fixture's own row, so Enter can change the mission without
        // making a new stage.
        Stage::m_Stage->tbl = &row;
    }
    void Enter(eStageClearType mission, float fNumber = 0) {
        row.nClearProc = mission;
        row.fClearProc = fNumber;
        // Init must follow the change of the row and clears what an earlier mission has recorded.
        PerfectClear::Init();
    }
    static bool IsMetAtTheEnd() {
        PerfectClear::UpdatePerfectClear({}, eActResultType::CNT, false);
        return PerfectClear::IsPerfectClear();
    }

    CStageData row;
    Ref<CUnit> cat, wolf;
};

}

TEST_F(PerfectClearTest, WhatSomebodyHasDoneCountsForTheWholeStage) {
    using enum eActResultType;
    Ref<CUnit> enemy = Add(eUnitType::Enemy, ePartyPos::BackMid, "Wolf");
    struct {
        eStageClearType mission;
        Ref<CUnit> actor;
        eActResultType type;
        bool bKillsBoss, bMet;
    } cases[] = {
        {None_Active, wolf, eSkill_2, false, true},
        {None_Active, wolf, eSkill_1, false, false},
        {None_Active, cat, eSkill_0, false, true},
        {None_Active, enemy, eSkill_0, false, true},
        {None_Special, wolf, eSkill_Sp_0, false, false},
        {None_Special, wolf, eSkill_0, false, true},
        {Kill_Boss_Skill, wolf, eSkill_0, true, true},
        {Kill_Boss_Skill, wolf, eSkill_0, false, false},
        {Kill_Boss_Skill, wolf, eAttack, true, false},
        {Kill_Boss_Skill, wolf, eSkill_Sp_0, true, false},
        {Kill_Boss_Special, wolf, eAttack, true, false},
        {Kill_Boss_Special, cat, eSkill_Sp_0, true, false},
        {Kill_Boss_Special, wolf, eSkill_Sp_0, true, true},
        {None, wolf, eSkill_0, true, false},
    };
    for (const auto& [mission, actor, type, bKillsBoss, bMet] : cases) {
        Enter(mission);
        PerfectClear::UpdatePerfectClear(actor, type, bKillsBoss);
        // A plain attack afterwards must neither undo a boss kill already counted nor make good a
        // forbidden skill.
        PerfectClear::UpdatePerfectClear(wolf, eAttack, false);
        EXPECT_EQ(IsMetAtTheEnd(), bMet) << NameOf(mission) << " " << NameOf(type);
    }
}

TEST_F(PerfectClearTest, PartyIsJudgedAsItIsAtTheEnd) {
    // The party is a wolf and a cat, neither of them human, until the knight joins further down
    // and spoils this mission.
    Enter(Party_Make_Mon);
    EXPECT_TRUE(IsMetAtTheEnd());
    Enter(Not_All_Mem, 2);
    EXPECT_FALSE(IsMetAtTheEnd());
    Ref<CUnit> knight = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Knight");
    EXPECT_TRUE(IsMetAtTheEnd());
    Enter(Party_Make_Mon);
    EXPECT_FALSE(IsMetAtTheEnd());

    // Half of 1000 is 500, which is still enough, while 499 is not. The cat's single point of
    // health does not count here.
    Enter(Keep_Party_Hp, 0.5f);
    knight->m_nCurHealth = 500;
    cat->m_nCurHealth = 1;
    EXPECT_TRUE(IsMetAtTheEnd());
    knight->m_nCurHealth = 499;
    EXPECT_FALSE(IsMetAtTheEnd());

    Enter(All_Survive);
    EXPECT_TRUE(IsMetAtTheEnd());
    // Unlike its low health above, the death of the pet does count for this mission.
    cat->m_nCurHealth = 0;
    EXPECT_FALSE(IsMetAtTheEnd());
}
