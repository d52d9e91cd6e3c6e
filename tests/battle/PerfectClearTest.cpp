#include "battle/PerfectClear.h"

#include "battle/Stage.h"
#include "support/DuelTest.h"

namespace {

class PerfectClearTest : public DuelTest {
protected:
    PerfectClearTest() {
        UnitMgr::ClearAll();
        hero = AddIdle(eUnitType::Ally, ePartyPos::FrontLeft, "Hero");
        wolf = AddIdle(eUnitType::Ally, ePartyPos::FrontRight, "Wolf");
        cat = AddIdle(eUnitType::Ally, ePartyPos::Pet, "Cat");
        enemy = AddIdle(eUnitType::Enemy, ePartyPos::FrontLeft, "Hero");
        Stage::m_Stage->tbl = &row;
    }
    // As the report of the battle says it.
    static bool IsMet() {
        PerfectClear::UpdatePerfectClear({}, eActResultType::CNT, false);
        return PerfectClear::IsPerfectClear();
    }

    CStageData row;
    Ref<CUnit> cat, enemy;
};

}

TEST_F(PerfectClearTest, PartyIsJudgedAtTheEnd) {
    using enum eStageClearType;
    struct {
        eStageClearType kind;
        float fNumber;
        int nHeroHealth, nCatHealth;
        bool bMet;
    } cases[] = {
        {All_Survive, 0, 1, 1, true},
        {All_Survive, 0, 0, 1, false},
        {All_Survive, 0, 1, 0, false},
        {Keep_Party_Hp, 0.5f, 50000, 0, true},
        {Keep_Party_Hp, 0.5f, 49999, 1, false},
        {Not_All_Mem, 2, 0, 0, true},
        {Not_All_Mem, 3, 1, 1, false},
        {Party_Make_Mon, 0, 1, 1, false},
        {None, 0, 1, 1, false},
    };
    for (auto [kind, fNumber, nHeroHealth, nCatHealth, bMet] : cases) {
        row.nClearProc = kind;
        row.fClearProc = fNumber;
        hero->m_nCurHealth = nHeroHealth;
        cat->m_nCurHealth = nCatHealth;
        PerfectClear::Init();
        EXPECT_EQ(IsMet(), bMet) << NameOf(kind) << " " << fNumber;
    }
    UnitMgr::Delete(hero);
    row.nClearProc = Party_Make_Mon;
    EXPECT_TRUE(IsMet());
}

TEST_F(PerfectClearTest, SomeSkillsDecide) {
    using Kind = eStageClearType;
    using enum eActResultType;
    struct {
        eStageClearType kind;
        Ref<CUnit> actor;
        eActResultType type;
        bool bKillsBoss, bMet;
    } cases[] = {
        {Kind::None_Active, hero, eSkill_1, false, false},
        {Kind::None_Active, hero, eSkill_2, false, true},
        {Kind::None_Active, cat, eSkill_0, false, true},
        {Kind::None_Active, enemy, eSkill_0, false, true},
        {Kind::None_Special, hero, eSkill_Sp_0, false, false},
        {Kind::None_Special, hero, eSkill_0, false, true},
        {Kind::Kill_Boss_Skill, hero, eSkill_0, true, true},
        {Kind::Kill_Boss_Skill, hero, eSkill_0, false, false},
        {Kind::Kill_Boss_Skill, hero, eAttack, true, false},
        {Kind::Kill_Boss_Special, hero, eSkill_Sp_0, true, true},
        {Kind::Kill_Boss_Special, hero, eAttack, true, false},
        {Kind::Kill_Boss_Special, cat, eSkill_Sp_0, true, false},
    };
    for (const auto& [kind, actor, type, bKillsBoss, bMet] : cases) {
        row.nClearProc = kind;
        PerfectClear::Init();
        PerfectClear::UpdatePerfectClear(actor, type, bKillsBoss);
        PerfectClear::UpdatePerfectClear(hero, eAttack, false); // what comes later changes nothing
        EXPECT_EQ(IsMet(), bMet) << NameOf(kind) << " " << NameOf(type);
    }
}
