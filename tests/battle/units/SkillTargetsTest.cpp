/*
 * Asks CUnit::SelectSkillTargets whom a skill of the knight would reach and compares the names in
 * the order chosen. Strike and Help build the skills, TargetsOf runs the choice and turns it into
 * text, and the tests move health, effects or targets beforehand. No skill is carried out, so one
 * case doesn't change the units for the next.
 */
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

using enum eSkillRange;

// A knight at 1 who reaches 4 far. His enemies stand before him: a wolf at -1, a bear at -2, a witch at -4.
class SkillTargetsTest : public BattleTest {
protected:
    SkillTargetsTest() {
        LoadTable("CharData",
                  "wIdx\tCode\tunitDataType\tclassType\tgender\tfAD\tfAP\tfADDef\tfAPReg\tfHealth\tfAtkDist\t"
                  "fAtkSpeed\tfDodgeRate\n"
                  "1\tKnight\tHuman\tEtc\tMale\t10\t10\t10\t10\t1000\t4\t1000\t10\n"
                  "2\tWolf\tMonster\tEtc\tMale\t30\t5\t7\t20\t400\t1\t900\t5\n"
                  "3\tBear\tMonster\tEtc\tFemale\t50\t5\t9\t20\t900\t1\t1500\t1\n"
                  "4\tWitch\tHuman\tEtc\tFemale\t20\t80\t2\t60\t300\t6\t1100\t9\n"
                  "5\tCat\tPet\tEtc\tMale\t1\t1\t1\t1\t100\t1\t1000\t1\n");
        knight = AddAt(eUnitType::Ally, "Knight", 1);
        wolf = AddAt(eUnitType::Enemy, "Wolf", -1);
        bear = AddAt(eUnitType::Enemy, "Bear", -2);
        witch = AddAt(eUnitType::Enemy, "Witch", -4);
        // The cat is the nearest to the knight and the lowest in most values, so it would turn up
        // in many answers if pets could be chosen.
        AddAt(eUnitType::Enemy, "Cat", 0.5f);
    }
    static Ref<CUnit> AddAt(eUnitType side, std::string_view strCode, float x) {
        Ref<CUnit> unit = Add(side, ePartyPos::BackMid, strCode);
        // All units are added at the same party position, so the place that matters is set
        // afterwards.
        unit->SetPosition({x, 0, 0});
        return unit;
    }
    // The share is of the maximum, not of what is left, so calls on the same unit don't add up.
    static void Hurt(const Ref<CUnit>& unit, float fShare) {
        unit->m_nCurHealth = ToWhole<int>(unit->Ability(eAbility::Health_Max) * fShare);
    }

    // The names of those whom a skill reaches, in the order in which they were chosen.
    std::string TargetsOf(const CSkillData& skill, bool bAuto = false) {
        List<Ref<CUnit>> aTarget;
        // The spot the player has picked, used by Area as long as bAuto is false.
        Vec3 pos{-4, 0, 0};
        CUnit::SelectSkillTargets(knight, &skill, aTarget, pos, bAuto, true);
        std::string names;
        // Each name has a space before it, so an empty text means that nobody was chosen.
        for (const Ref<CUnit>& unit : aTarget) names += fmt::format(" {}", unit->Tbl()->Code);
        return names;
    }

    Ref<CUnit> knight, wolf, bear, witch;
};

CSkillData Strike(eSkillRange range, float fSize = 0) {
    // From 1, a reach of 4 ends at -3: the wolf and the bear are within it, the witch is not.
    return {.targeting = eSkillTarget::Enemy, .range = range, .fSkillSize = fSize, .fSkillDist = 4};
}
CSkillData Help(eSkillRange range, eActEff kind, eContEff lasting = eContEff::CNT) {
    CSkillData skill{
        .targeting = eSkillTarget::Ally, .range = range, .fSkillSize = range == One ? 0.0f : 5.0f};
    // The effects lie in later slots, so the choice has to look through all of them and not just
    // the first. CNT stands for no effect.
    skill.aActEffect[1].eEffect = kind;
    skill.aContEffect[2].eEffect = lasting;
    return skill;
}

}

TEST_F(SkillTargetsTest, SkillsReachEnemiesByTheirRange) {
    // The size is measured from a centre that depends on the range: the wolf for One, the knight
    // for Circle, the picked spot for Area, the witch for Farthest. Circle with 3.5 takes the
    // bear, 3 away, but not the witch, 5 away. Farthest with 2.5 takes the bear, 2 from the witch,
    // but not the wolf, 3 from her. Choices by sex, kind or value reach the witch even beyond
    // fSkillDist.
    struct {
        eSkillRange range;
        float fSize;
        std::string_view expected;
    } cases[] = {
        {One, 0, " Wolf"},
        {One, 1.5f, " Wolf Bear"},
        {Front, 0, " Wolf Bear"},
        {All, 0, " Wolf Bear Witch"},
        {Others, 0, " Wolf Bear Witch"},
        {Circle, 3.5f, " Wolf Bear"},
        {Circle, 0, ""},
        {Area, 2.5f, " Bear Witch"}, // around -4
        {Area, 0, ""},
        {Female, 0, " Bear Witch"},
        {Male, 0, " Wolf"},
        {Human, 0, " Witch"},
        {Monster, 0, " Wolf Bear"},
        {Farthest, 0, " Witch"},
        {Farthest, 2.5f, " Witch Bear"},
        {AdHigh, 0, " Bear"},
        {AdLow, 0, " Witch"},
        {ApHigh, 0, " Witch"},
        {ApLow, 0, " Wolf"}, // as little as the bear, who came later
        {HpHigh, 0, " Bear"},
        {HpLow, 0, " Witch"},
        {AdDefHigh, 0, " Bear"},
        {AdDefLow, 0, " Witch"},
        {ApRegHigh, 0, " Witch"},
        {ApRegLow, 0, " Wolf"},
        {DodgeHigh, 0, " Witch"},
        {DodgeLow, 0, " Bear"},
        {AtkSpdHigh, 0, " Bear"}, // milliseconds from blow to blow
        {AtkSpdLow, 0, " Wolf"},
    };
    for (const auto& [range, fSize, expected] : cases)
        EXPECT_EQ(TargetsOf(Strike(range, fSize)), expected) << NameOf(range) << " " << fSize;

    // Without the player, an area is that around the nearest one.
    EXPECT_EQ(TargetsOf(Strike(Area, 1.5f), true), " Wolf Bear");
}

TEST_F(SkillTargetsTest, BlowsAndSkillsGoTheSameWay) {
    // The current target comes before the nearest one as long as it is within reach: the bear is 3
    // away, the witch 5.
    knight->m_ActTarget = bear;
    EXPECT_EQ(TargetsOf(Strike(One)), " Bear");
    knight->m_ActTarget = witch; // too far away
    EXPECT_EQ(TargetsOf(Strike(One)), " Wolf");
}

TEST_F(SkillTargetsTest, WhoeverIsHiddenIsNotAimedAt) {
    // Hiding keeps the wolf from being picked as the one target, whether by distance or by value,
    // but a skill that sweeps the front still reaches him.
    wolf->m_UnitInfo->aContEffect[eContEff::Hide].bActive = true;
    EXPECT_EQ(TargetsOf(Strike(One)), " Bear");
    EXPECT_EQ(TargetsOf(Strike(ApLow)), " Bear");
    EXPECT_EQ(TargetsOf(Strike(Front)), " Wolf Bear");
}

TEST_F(SkillTargetsTest, HelpGoesToWhomItHelpsMost) {
    // TargetsOf prints the codes of the rows, so the monk appears as Witch and the squire as Wolf.
    Ref<CUnit> monk = AddAt(eUnitType::Ally, "Witch", 3), squire = AddAt(eUnitType::Ally, "Wolf", 2);
    CSkillData heal = Help(One, eActEff::Heal), revive = Help(One, eActEff::Resurrect);
    CSkillData cleanse = Help(One, eActEff::RemoveDebuff);
    CSkillData shield = Help(One, eActEff::CNT, eContEff::AbsorbDmg);
    // Everybody is healthy, alive and free of curses, so none of these skills finds a target. A
    // buff such as AD below needs no such reason.
    for (const CSkillData& skill : {heal, revive, cleanse, shield}) EXPECT_EQ(TargetsOf(skill), "");
    EXPECT_EQ(TargetsOf(Help(One, eActEff::CNT, eContEff::AD)), " Knight");

    Hurt(monk, 0.7f);
    Hurt(squire, 0.8f);
    EXPECT_EQ(TargetsOf(heal), " Witch");
    EXPECT_EQ(TargetsOf(shield), " Witch");
    // Chosen automatically, a heal isn't spent on somebody with 0.7 of his health, though by hand
    // it is.
    EXPECT_EQ(TargetsOf(heal, true), "");
    Hurt(squire, 0.5f);
    EXPECT_EQ(TargetsOf(heal, true), " Wolf");

    CSkillData curse{.buffType = eBuffType::Debuff};
    auto cursed = Shared<CBuff>::Make();
    cursed->tbl = &curse;
    cursed->fEndTime = 1;
    // The curse is put into the list directly, without a cast, since the choice only has to find a
    // Debuff there.
    squire->m_BuffCtrl.m_BuffList.push_back(cursed);
    EXPECT_EQ(TargetsOf(cleanse), " Wolf");
    monk->m_nCurHealth = 0;
    EXPECT_EQ(TargetsOf(revive), " Witch");
}

TEST_F(SkillTargetsTest, HealsForManyWaitUntilSomebodyNeedsThem) {
    Ref<CUnit> squire = AddAt(eUnitType::Ally, "Wolf", 2);
    // By hand, any loss of health is enough, and then the unhurt knight is healed along with the
    // squire. Automatically, somebody has to be below 0.6: exactly 0.6 still waits, 0.59 doesn't.
    // Others is different by hand and reaches the squire even at full health.
    struct {
        eSkillRange range;
        float fHealth;
        bool bAuto;
        std::string_view expected;
    } cases[] = {
        {All, 1, false, ""},      {All, 0.99f, false, " Knight Wolf"},
        {All, 0.6f, true, ""},    {All, 0.59f, true, " Knight Wolf"},
        {Circle, 1, false, ""},   {Circle, 0.59f, true, " Knight Wolf"},
        {Area, 1, false, ""},     {Others, 1, false, " Wolf"},
        {Others, 0.6f, true, ""}, {Male, 0.6f, true, ""},
    };
    for (const auto& [range, fHealth, bAuto, expected] : cases) {
        Hurt(squire, fHealth);
        EXPECT_EQ(TargetsOf(Help(range, eActEff::CNT, eContEff::DotHeal), bAuto), expected)
            << NameOf(range) << " " << fHealth << (bAuto ? " by itself" : "");
    }
}
