/*
 * Checks what happens on the stage when the outcome of an action arrives: shields get their
 * strength, health follows its limit, damage is added to a record and a unit stops what it was
 * doing. Most tests reach this through Cast. The one for the record builds the replies itself and
 * hands them to Stage, so that it can choose type and damage freely.
 */
#include "battle/stage/ActionReplies.h"
#include "battle/Stage.h"
#include "battle/units/CpActCtrl.h"
#include "modes/BattleRecord.h"
#include "support/DuelTest.h"

namespace {

class ActionRepliesTest : public DuelTest {
protected:
    ActionRepliesTest() {
        LoadTable("SkillData", "nIdx\tcode\tbuffType\tnAttackKind\tfContEffectTime\taContEffect\taActEffect\n"
                               "1\tWard\tBuff\t0\t9\tAbsorbDmg, 100, 0.5\n"
                               "2\tVeil\tBuff\t1\t9\tAbsorbDmg, , 0.5\n"
                               "3\tFire\tDebuff\t0\t\t\tAddDmg, 300\n"
                               "4\tVigor\tBuff\t\t9\tHealth_Max, 500, 0.1\n"
                               "5\tDecay\tDebuff\t\t9\tHealth_Max, , -0.9\n"
                               "6\tStun\tDebuff\t\t9\tStun\n"
                               "7\tSilence\tDebuff\t\t9\tSlience\n"
                               "8\tFear\tDebuff\t\t9\tFear\n"
                               "9\tSlow\tDebuff\t\t9\tAttackSpeed, , -0.2\n");
    }
};

}

TEST_F(ActionRepliesTest, ShieldsAreAsStrongAsTheirCaster) {
    // Set to a known value, since the shares below are measured by the caster.
    hero->m_UnitInfo->aAbility[eAbility::AD] = 200;
    struct {
        Ref<CUnit> actor;
        const char* strSkill;
        float fExpected;
    } cases[] = {{hero, "Veil", 1000}, {{}, "Ward", 100}, {hero, "Ward", 400}};
    for (const auto& [actor, strSkill, fExpected] : cases) {
        wolf->ClearBuff(true);
        Cast(actor, wolf, strSkill);
        EXPECT_EQ(wolf->ContEffect(eContEff::AbsorbDmg).fAddValue, fExpected) << strSkill;
    }
    // Goes on with the last Ward of 400. The first Fire leaves 100 of it, the second breaks it and
    // costs 300 - 100 = 200, and the third arrives whole.
    for (int nLost : {0, 200, 300}) {
        EXPECT_EQ(Lost(wolf, [&] { Cast({}, wolf, "Fire"); }), nLost);
        EXPECT_EQ(BuffsOf(wolf), nLost == 0 ? "Ward" : "");
    }
}

TEST_F(ActionRepliesTest, HealthFollowsItsLimit) {
    // Health moves by as much as its limit. Vigor raises that to 100000 * 1.1 + 500 = 110500, so
    // 50000 become 60500. Decay lowers it by 90000, which would leave 50000 below zero, but the
    // wolf keeps 1 rather than dying of a buff. A dead wolf stays at 0 and isn't revived by a
    // higher limit.
    struct {
        const char* strSkill;
        int nBefore, nAfter, nMost;
    } cases[] = {{"Vigor", 50000, 60500, 110500},
                 {"Vigor", 100000, 110500, 110500},
                 {"Vigor", 0, 0, 110500},
                 {"Decay", 95000, 5000, 10000},
                 {"Decay", 50000, 1, 10000}};
    for (auto [strSkill, nBefore, nAfter, nMost] : cases) {
        wolf->ClearBuff(true);
        // Set only after the old buff is gone, because taking that off moves the limit and can
        // change the health with it.
        wolf->m_nCurHealth = nBefore;
        Cast(hero, wolf, strSkill);
        EXPECT_EQ(wolf->m_nCurHealth, nAfter) << strSkill << " " << nBefore;
        EXPECT_EQ(wolf->MaxHealth(), nMost) << strSkill;
    }
}

TEST_F(ActionRepliesTest, LentHealthGoesWithItsBuff) {
    Cast(hero, wolf, "Vigor");
    // Fills him up to 110500. When Vigor ends, what lies above the old limit is lost.
    wolf->m_nCurHealth = wolf->MaxHealth();
    Wait(9.5f);
    EXPECT_EQ(BuffsOf(wolf), "");
    EXPECT_EQ(wolf->m_nCurHealth, 100000);
}

TEST_F(ActionRepliesTest, HallOfHeroesCountsWhatHurts) {
    // A copy, so that the stage type changes for this test and not in the loaded table.
    CStageData hall = *Stage::m_Stage->tbl;
    hall.StageType = eStageType::HallOfHeroes;
    Stage::m_Stage->tbl = &hall;
    BattleRecord::m_BattleRecordInfo.m_aBRInfo.resize(1);
    BattleRecord::m_nAccumDmg = 0;
    for (eDmgType type : {eDmgType::Miss, eDmgType::Dodge, eDmgType::Dmg}) {
        ACT_ATTACK_HIT_RES_S_TO_C blow{.byActorIdx = U8(hero->m_bySerial)};
        blow.DmgInfo.byTargetIdx = wolf->m_bySerial;
        blow.DmgInfo.byActionResult = eActResult::Success;
        blow.DmgInfo.byDmgType = type;
        // The same 300 for a miss and a dodge too, so the type alone decides that only one of the
        // three is counted.
        blow.DmgInfo.nDmg = 300;
        Stage::RecvActAttackRes(blow);
    }
    EXPECT_EQ(BattleRecord::m_nAccumDmg, 300);

    ACT_SKILL_HIT_LIST_RES_S_TO_C sweep{.byActorIdx = U8(hero->m_bySerial), .wSkillIdx = U16(3)};
    sweep.aDmgInfo[0] = {.byTargetIdx = U8(wolf->m_bySerial), .byActionResult = U8(eActResult::Success)};
    sweep.aDmgInfo[0].byDmgType = eDmgType::Dmg;
    sweep.aDmgInfo[0].nDmg = wolf->m_nCurHealth;
    // Kept now, because the first sweep brings the wolf's health to 0 before the total is
    // compared.
    int nKilling = wolf->m_nCurHealth;
    for (int i = 0; i < 2; ++i) Stage::RecvActSkillListRes(sweep); // the second one hits a dead wolf
    EXPECT_EQ(BattleRecord::m_nAccumDmg, 300 + nKilling);
}

TEST_F(ActionRepliesTest, WhoLosesControlStopsWhatHeDoes) {
    using enum eAniType;
    // Stun stops a blow and a skill but doesn't interrupt dying. Silence stops the skill only.
    // Fear lets the blow go on and takes away the target, and Slow changes neither.
    struct {
        const char* strSkill;
        eAniType before, after;
        bool bKeepsTarget;
    } cases[] = {
        {"Stun", Attack, Idle, true},      {"Stun", Skill_0, Idle, true},    {"Stun", Die, Die, true},
        {"Silence", Attack, Attack, true}, {"Silence", Skill_0, Idle, true}, {"Fear", Attack, Attack, false},
        {"Slow", Skill_0, Skill_0, true},
    };
    for (auto [strSkill, before, after, bKeepsTarget] : cases) {
        wolf->ClearBuff(true);
        wolf->m_ActTarget = hero;
        // The action and the target have to be in place before the cast, since the buff acts on
        // them as it is laid.
        wolf->m_ActCtrl->Action(before, true);
        Cast(hero, wolf, strSkill);
        EXPECT_EQ(wolf->m_ActCtrl->m_CurAniType, after) << strSkill << " " << NameOf(before);
        EXPECT_EQ(wolf->m_ActTarget == hero, bKeepsTarget) << strSkill;
    }
}
