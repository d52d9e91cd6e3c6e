/*
 * Checks the rules around skills that need no running battle: which hero level a skill needs, how
 * its values grow, how its description is filled in, whom it may reach, and what energy a raid
 * object takes. Most tests build a unit or a skill row by hand and pass it straight to the
 * function. SkillTextTest keeps one skill row, whose description Fill replaces on each call.
 */
#include "battle/units/SkillSys.h"

#include "battle/ClientBattleSys.h"
#include "battle/units/CUnit.h"
#include "core/Language.h"
#include "support/PlayerTest.h"

using SkillSysTest = PlayerTest;

TEST_F(SkillSysTest, SkillsLagBehindTheirHero) {
    CSkillData skill;
    CUnitData row;
    CUnitInfo unit;
    unit.tbl = &row;
    // All slots share one skill row, so setting its adjustment once per case holds for whichever
    // slot is asked about.
    for (SKILL& slot : unit.aSkill) slot.tbl = &skill;
    struct {
        eUnitDataType kind;
        int upgrade, slot, level, adjust;
        int least, next, most; // hero levels that the next level takes and that are shown, skill level
    } cases[] = {
        {eUnitDataType::Human, 0, 1, 5, 2, 40, 40, 41}, {eUnitDataType::Human, 3, 3, 1, 1, 51, 51, 27},
        {eUnitDataType::Human, 3, 0, 1, 1, 2, 2, 76},   {eUnitDataType::Pet, 0, 3, 1, 1, 51, 51, 21},
        {eUnitDataType::Pet, 2, 0, 1, 3, 2, 4, 82},
    };
    for (const auto& [kind, upgrade, slot, level, adjust, least, next, most] : cases) {
        row.unitDataType = kind;
        skill.nSkillUpLvAdjust = adjust;
        unit.data.byUpgrade = upgrade;
        unit.data.aSkillLevel[slot] = level;
        // One level below the limit is tried first, so that the limit is proved exact and not just
        // sufficient.
        unit.data.byLevel = least - 1;
        EXPECT_FALSE(SkillSys::CanSkillLvUp(unit, slot)) << slot;
        unit.data.byLevel = least;
        EXPECT_TRUE(SkillSys::CanSkillLvUp(unit, slot)) << slot;
        EXPECT_EQ(SkillSys::NeedUnitLvForNextSkillLvUp(unit, slot), next);
        EXPECT_EQ(SkillSys::GetSkillLvMax(slot, unit), most);
    }
    // A slot past the last one and a unit without a row are both refused, and a slot of -1 gives
    // -1 for the level.
    EXPECT_FALSE(SkillSys::CanSkillLvUp(unit, 7) || SkillSys::CanSkillLvUp({}, 0));
    EXPECT_EQ(SkillSys::NeedUnitLvForNextSkillLvUp(unit, -1), -1);
}

TEST_F(SkillSysTest, ValuesGrowWithLevelAndAttack) {
    CUnitInfo hero;
    hero.aAbility[eAbility::AD] = 200;
    hero.aAbility[eAbility::AP] = 1000;
    auto value = [&](int kind, float add) {
        return ClientBattleSys::CalcSkillEffectValue(&hero, 3, kind, add, 0.5f, 0.5f);
    };
    // The factor at level 3 is 0.5 + 3 * 0.5 = 2, so without an added number kind 0 gives 200 * 2
    // = 400 from AD and kind 1 gives 1000 * 2 = 2000 from AP.
    EXPECT_FLOAT_EQ(value(0, 100), 701.5f);
    EXPECT_FLOAT_EQ(value(0, 0), 400);
    EXPECT_FLOAT_EQ(value(1, 0), 2000);
    EXPECT_FLOAT_EQ(value(2, 100), 103.5f);
    // Without a hero, kind 0 comes to the same as kind 2: 100 + 3 * 0.5 for the added number and 2
    // for the factor, together 103.5.
    EXPECT_FLOAT_EQ(ClientBattleSys::CalcSkillEffectValue(nullptr, 3, 0, 100, 0.5f, 0.5f), 103.5f);
    // For guild skills kind 0 is the added number alone, 101.5, kind 1 the factor alone, 2, and
    // kind 2 both, 103.5.
    EXPECT_FLOAT_EQ(ClientBattleSys::CalcGuildSkillEffectValue(3, 0, 100, 0.5f, 0.5f), 101.5f);
    EXPECT_FLOAT_EQ(ClientBattleSys::CalcGuildSkillEffectValue(3, 1, 0, 0.5f, 0.5f), 2);
    EXPECT_FLOAT_EQ(ClientBattleSys::CalcGuildSkillEffectValue(3, 2, 100, 0.5f, 0.5f), 103.5f);
}

namespace {

class SkillTextTest : public PlayerTest {
protected:
    SkillTextTest() {
        // Row 90 is reached through strFunction of the second effect; its 3 seconds tell it apart
        // from the 2.5 of the skill itself.
        LoadTable("SkillData", "nIdx\tcode\tfContEffectTime\n90\tCalled\t3\n");
        skill.aActEffect[0] = {.fAddValue = 153.7f, .nKind = 0};
        skill.aActEffect[1] = {.fMultiValue = 0.125f, .strFunction = "Called"};
        skill.aPassiveEffect[2].fMultiValue = 0.1f;
        skill.aPassiveEffect[2].fIncrease = 0.01f;
        skill.fContEffectTime = 2.5f;
    }
    // Fills the text as the description in the current language, at skill level 10 and without a
    // unit whose attack could change the numbers.
    std::string Fill(std::string_view text) {
        skill.aDesc[CurLanguage] = text;
        return SkillSys::GetSkillDescription(nullptr, &skill, 10);
    }
    CSkillData skill;
};

}

TEST_F(SkillTextTest, PlacesAreFilled) {
    // Added numbers lose their fraction, 153.7 becoming 153, while factors are shown as
    // percentages with one decimal, 0.125 becoming 12.5. A number that the effect does not have is
    // shown as 0.
    std::pair<std::string_view, std::string_view> cases[] = {
        {"Deals <aa0> damage.", "Deals [FF5E00]153[-] damage."},
        {"<am1> %, <aa1>", "[FFBB00]12.5[-] %, [FFBB00]0[-]"},
        {"<pm2> %", "[FFBB00]20.0[-] %"}, // 0.1 + 10 * 0.01
        {"<t> s, then <as1t> s", "[FAE84B]2.5[-] s, then [FAE84B]3[-] s"},
        {"a > b <t>", "a > b [FAE84B]2.5[-]"},
    };
    for (auto [text, filled] : cases) EXPECT_EQ(Fill(text), filled);
    // The place that gave 12.5 above gives 0 once the attack kind is 1.
    skill.nAttackKind = 1;
    EXPECT_EQ(Fill("<am1>"), "[FFBB00]0[-]");
    EXPECT_EQ(SkillSys::GetSkillDescription(nullptr, nullptr, 1), "");
}

TEST_F(SkillTextTest, NonsenseDoesNoHarm) {
    // Without a complete pair of brackets there is no place to fill, and the text comes back
    // unchanged.
    for (std::string_view text : {"", "<", ">", "5 > 3 <a", "no place"}) EXPECT_EQ(Fill(text), text);
    // An unknown code inside complete brackets ends the text right there: what stood before it is
    // kept, and the rest is dropped.
    for (std::string_view code : {"", "a", "aa", "aa3", "az0", "cs1t", "ps0t", "as1as1t", "as1pa0", "x"})
        EXPECT_EQ(Fill(fmt::format("Ends <{}> here", code)), "Ends ") << code;
    // Ten places are filled at most, so the eleventh keeps its brackets.
    std::string eleven;
    for (int i = 0; i < 11; ++i) eleven += "<t>";
    EXPECT_TRUE(Fill(eleven).ends_with("2.5[-]<t>"));
}

TEST_F(SkillSysTest, SkillsReachTheirSide) {
    auto make = [](eUnitType side, int row) {
        auto unit = std::make_unique<CUnit>();
        unit->m_eUnitType = side;
        // One point of health makes the unit count as living, which skills other than a revival
        // ask for.
        unit->m_nCurHealth = 1;
        unit->m_UnitInfo = Shared<CUnitInfo>::Make();
        unit->m_UnitInfo->tbl = UnitTbl::GetData(static_cast<std::uint16_t>(row));
        return unit;
    };
    auto ally = make(eUnitType::Ally, Knight), enemy = make(eUnitType::Enemy, Archer);
    auto pet = make(eUnitType::Ally, Cat), object = make(eUnitType::RaidObject, Knight);
    CSkillData blow{.targeting = eSkillTarget::Enemy}, help{.targeting = eSkillTarget::Ally}, revive = help;
    revive.aActEffect[1].eEffect = eActEff::Resurrect;
    auto reaches = [](CUnit* actor, const std::unique_ptr<CUnit>& target, const CSkillData& skill) {
        return SkillSys::IsValidSkillTarget(actor, target.get(), &skill);
    };

    // Sides are seen from the actor: a blow reaches the other side, help one's own. Without an
    // actor the skill is judged as if it came from the allies.
    EXPECT_TRUE(reaches(ally.get(), enemy, blow) && reaches(enemy.get(), ally, blow));
    EXPECT_TRUE(reaches(enemy.get(), enemy, help) && reaches(nullptr, ally, help));
    EXPECT_TRUE(reaches(nullptr, enemy, blow));
    EXPECT_FALSE(reaches(ally.get(), ally, blow) || reaches(ally.get(), enemy, help));
    // Help does not reach a pet, nor a raid object, even when the object itself is the actor.
    EXPECT_FALSE(reaches(ally.get(), pet, help) || reaches(object.get(), object, help));

    // Fear turns the sides around: the enemy's blow now reaches its own side and no longer the
    // ally.
    enemy->m_UnitInfo->aContEffect[eContEff::Fear].bActive = true;
    EXPECT_TRUE(reaches(enemy.get(), enemy, blow));
    EXPECT_FALSE(reaches(enemy.get(), ally, blow));

    // A reviving skill takes only the dead, and other help only the living.
    EXPECT_FALSE(reaches(ally.get(), ally, revive));
    ally->m_nCurHealth = 0;
    EXPECT_TRUE(reaches(nullptr, ally, revive));
    EXPECT_FALSE(reaches(nullptr, ally, help));
}

TEST_F(SkillSysTest, RaidObjectsTakeMoreEnergyEachTime) {
    struct {
        eRaidUnitType type;
        int level, energy;
    } cases[] = {{eRaidUnitType::Balista, 1, 500},   {eRaidUnitType::Balista, 4, 2000},
                 {eRaidUnitType::Balista, 11, 5000}, {eRaidUnitType::Blocker, 1, 500},
                 {eRaidUnitType::Blocker, 7, 700},   {eRaidUnitType::Blocker, 31, 3000}};
    for (auto [type, level, energy] : cases) EXPECT_EQ(CRaidObjectInfo::GetMaxEnergy(level, type), energy);
    CRaidObjectInfo ballista;
    // A level of 0 is raised to 1.
    ballista.Init(eRaidUnitType::Balista, 0, -5);
    EXPECT_EQ(ballista.nObjectLevel, 1);
    EXPECT_FALSE(ballista.CanUse());
    ballista.Init(eRaidUnitType::Balista, 3, 9999);
    EXPECT_TRUE(ballista.CanUse());
    // Use empties the energy and raises the level from 3 to 4, hence the new maximum of 4 * 500 =
    // 2000.
    ballista.Action();
    EXPECT_EQ(ballista.nMaxEnergy, 2000);
    EXPECT_EQ(ballista.nCurEnergy, 0);
}
