/*
 * Checks how a hero's abilities and power are worked out from his table row, his level, his stored
 * stats and the effects on him. Each test changes the row or the hero, asks CUnitInfo for a value
 * and compares it with a known figure. The hero holds a pointer to the row, so a change in the row
 * counts from the next call on. Calc reads the stats that are stored in the hero, while
 * UpdateAbility replaces them.
 */
#include "support/PlayerTest.h"

namespace {

// A hero at level 10 with 20 strength, 30 dexterity and 50 intelligence.
class AbilitiesTest : public PlayerTest {
protected:
    AbilitiesTest() {
        hero.tbl = &row;
        hero.data.byLevel = 10;
        hero.aAbility = {20, 30, 50};
    }

    float Calc(eAbility ability) const { return CUnitInfo::Calc_Ability(hero, ability); }
    // Overwrites the effect of this kind instead of adding to it. Effects of other kinds stay, so
    // a test that goes through several kinds has to clear them itself.
    void Add(eContEff kind, float add, float multi) {
        hero.aContEffect[kind].fAddValue = add;
        hero.aContEffect[kind].fMultiValue = multi;
    }

    // Declared before hero, so that it outlives the pointer to it. Most values grow by their Inc
    // once per level: AD is 100 + 5 * 10 = 150 at level 10, before the stats count.
    CUnitData row{.classType = eClassType::Attacker,
                  .fStr = 3,
                  .fStrInc = 0.5,
                  .fDex = 4,
                  .fDexInc = 1,
                  .fInt = 5,
                  .fIntInc = 2,
                  .fAD = 100,
                  .fADInc = 5,
                  .fAP = 10,
                  .fAPInc = 1,
                  .fADDef = 20,
                  .fADDefInc = 2,
                  .fAPReg = 30,
                  .fAPRegInc = 3,
                  .fHealth = 1000,
                  .fHealthInc = 100,
                  .fAtkDist = 2,
                  .fAtkDistInc = 9,
                  .fAtkSpeed = 1500,
                  .fAtkSpeedInc = 10,
                  .fStrong = 4,
                  .fStrong_Lv = 0.25,
                  .fHitRate = 90,
                  .fDodgeRate = 5,
                  .fCriticalRate = 7};
    CUnitInfo hero;
};

}

TEST_F(AbilitiesTest, GrowWithLevelAndClass) {
    // The place in byClass is the number of the class. Attacker's AD is 150 + 3 * 20 + 10 * 30 =
    // 510, made of the stored stats and not of the grown 8 and 14; the last class gains nothing
    // from stats and stays at 150. Levels shorten the attack interval, 1500 - 10 * 10 = 1400, and
    // Attacker's dexterity divides it by 1.03. AttackDist stays at 2 in spite of its Inc.
    struct {
        eAbility ability;
        Array<float, 5> byClass;
    } cases[] = {
        {eAbility::Str, {8, 8, 8, 8, 8}},
        {eAbility::Dex, {14, 14, 14, 14, 14}},
        {eAbility::Int, {25, 25, 25, 25, 25}},
        {eAbility::AD, {420, 510, 360, 360, 150}},
        {eAbility::AP, {170, 270, 470, 520, 20}},
        {eAbility::ADDef, {240, 140, 140, 140, 40}},
        {eAbility::APReg, {560, 310, 360, 310, 60}},
        {eAbility::AttackSpeed, {1400, 1359.2233f, 1400, 1400, 1400}},
        {eAbility::AttackDist, {2, 2, 2, 2, 2}},
        {eAbility::Health_Max, {3200, 2600, 2600, 2600, 2000}},
        {eAbility::HitRate, {90, 90, 90, 90, 90}},
        {eAbility::DodgeRate, {5, 5, 5, 5, 5}},
        {eAbility::CriticalRate, {7, 7, 7, 7, 7}},
        {eAbility::Tenacity, {6.5, 6.5, 6.5, 6.5, 6.5}},
    };
    for (const auto& [ability, byClass] : cases)
        for (int type = 0; type < std::ssize(byClass); ++type) {
            row.classType = eClassType(type);
            EXPECT_FLOAT_EQ(Calc(ability), byClass[type]) << NameOf(ability) << NameOf(row.classType);
        }
}

TEST_F(AbilitiesTest, GrowWithEffects) {
    // The class is Attacker, so AD starts from 510: 510 + 510 * 0.1 + 40 = 601. AD and AttackDist
    // stop at 1 and Str at 0, but Tenacity may fall below zero: 6.5 - 10 = -3.5.
    struct {
        eAbility ability;
        eContEff kind;
        float add, multi, result;
    } cases[] = {
        {eAbility::AD, eContEff::AD, 40, 0.1f, 601},
        {eAbility::AD, eContEff::AddDmg, 10, 0.2f, 622},
        {eAbility::AD, eContEff::AD, 0, -3, 1},
        {eAbility::AP, eContEff::AddDmg, 10, 0.2f, 334},
        {eAbility::Str, eContEff::Strength, 0, -2, 0},
        {eAbility::Dex, eContEff::AddAllStatus, 5, 0.5f, 26},
        {eAbility::AttackDist, eContEff::AttackDist, -5, 0, 1},
        {eAbility::HitRate, eContEff::HitRate, 1, 0.1f, 100},
        {eAbility::Tenacity, eContEff::Tenacity, -10, 0, -3.5f},
    };
    for (const auto& [ability, kind, add, multi, result] : cases) {
        hero.aContEffect = {};
        Add(kind, add, multi);
        EXPECT_FLOAT_EQ(Calc(ability), result) << NameOf(ability) << NameOf(kind);
    }
    hero.aContEffect = {};
    Add(eContEff::AD, 40, 0.1f);
    Add(eContEff::AddDmg, 10, 0.2f);
    // 510 + 51 + 40 + 102 + 10. If the second multiplier worked on the result of the first, it
    // would be 731.2.
    EXPECT_FLOAT_EQ(Calc(eAbility::AD), 713); // both take their part of 510
}

TEST_F(AbilitiesTest, SpeedShortensTheAttackInterval) {
    // Let s be faster plus, for Attacker, dexterity / 1000. The interval is base / (1 + s) if s is
    // positive and base * (1 - s) if it is negative: 1300 / 1.4 = 928.57 and 1300 * 1.1 = 1430. It
    // never gets below 500, so 600 / 1.5 = 400 becomes 500.
    struct {
        eClassType type;
        float base, dexterity, faster, interval;
    } cases[] = {
        {eClassType::Attacker, 1300, 100, 0.3f, 928.57143f}, {eClassType::Defencer, 1300, 100, 0.3f, 1000},
        {eClassType::Defencer, 1300, 100, -0.2f, 1560},      {eClassType::Attacker, 1300, 100, -0.2f, 1430},
        {eClassType::Defencer, 600, 0, 0.5f, 500},           {eClassType::Defencer, 0, 0, 0, 500},
    };
    row.fAtkSpeedInc = 0;
    for (const auto& [type, base, dexterity, faster, interval] : cases) {
        row.classType = type;
        row.fAtkSpeed = base;
        hero.aAbility[eAbility::Dex] = dexterity;
        // The 999 must leave no trace, as only the multiplier counts for the speed.
        Add(eContEff::AttackSpeed, 999, faster);
        EXPECT_FLOAT_EQ(Calc(eAbility::AttackSpeed), interval) << base << " " << faster;
    }
}

TEST_F(AbilitiesTest, AreMadeOfTheNewStats) {
    CUnitInfo::UpdateAbility(hero);
    EXPECT_FLOAT_EQ(hero.aAbility[eAbility::Str], 8);
    // Str and Dex have to be renewed before AD. With the old 20 and 30 it would be 510 instead of
    // 314.
    EXPECT_FLOAT_EQ(hero.aAbility[eAbility::AD], 150 + 3 * 8 + 10 * 14);
    EXPECT_FLOAT_EQ(hero.aAbility[eAbility::Health_Max], 2000 + 30 * 8);
}

TEST_F(AbilitiesTest, PowerCountsGradeLevelsAndEquipment) {
    row.fRare = 2;
    row.grade = eGrade::Master;
    hero.data.byLevel = 40;
    hero.data.byEnchant = 1;
    hero.data.wMedalLevel = 5;
    hero.data.aSkillLevel = {I32(10), I32(5), I32(99)};
    CSkillData skill;
    hero.aSkill[0].tbl = hero.aSkill[1].tbl = &skill;
    CItemData sword{.nGrade = eGrade::Rare, .fRare = 1}, card{.nGrade = eGrade::Magic};
    hero.equip[0]->m_Tbl = &sword;
    hero.equip[0]->m_Data.byUpgrade = 5;
    hero.equip[0]->m_aCard[1]->m_Tbl = &card;
    hero.equip[1]->m_aCard[1]->m_Tbl = &card; // in no item
    EXPECT_EQ(CUnitInfo::Calc_Power(hero), 668);
    hero.data.byUpgrade = 2;
    EXPECT_EQ(CUnitInfo::Calc_Power(hero), 848);
    // Without a table row there is nothing to count.
    EXPECT_EQ(CUnitInfo::Calc_Power({}), 0);
}
