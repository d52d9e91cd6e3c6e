/*
 * Checks the rules of a single unit: how far its level goes, how skill levels add up, which
 * equipment it may wear and what it does with data it can't use. Most tests build a UNIT_DATA,
 * turn it into a CUnitInfo through Make and then ask the unit. Make expects the data to be
 * accepted, so a test about refused data calls UpdateData itself. Units, items and skills come
 * from the tables of PlayerTest; the experience table is loaded where it is needed.
 */
#include "player/model/CUnitInfo.h"
#include "support/PlayerTest.h"

namespace {

class UnitInfoTest : public PlayerTest {
protected:
    // Every level takes 10 more.
    void LoadLevels() {
        std::string table = "nLv\taNeedTotalExp\n";
        // Six equal numbers in a row, so it makes no difference which of them a unit reads. Level
        // 18 needs 180, level 20 needs 200.
        for (int level = 1; level <= 90; ++level)
            table += fmt::format("{}\t{}\n", level, fmt::join(std::vector(6, level * 10), ","));
        LoadTable("CharExpData", table);
    }
    static CUnitInfo Make(const UNIT_DATA& data) {
        CUnitInfo unit;
        EXPECT_TRUE(unit.UpdateData(data, false));
        return unit;
    }
};

}

TEST_F(UnitInfoTest, LevelsEndWithTheGrade) {
    UNIT_DATA legend = MakeUnit(Wizard, 1), pet = MakeUnit(Cat, 2);
    // The same upgrade takes them to different ends: 76 for the wizard and 70 for the cat.
    legend.byUpgrade = pet.byUpgrade = 3;
    EXPECT_EQ(CUnitInfo::GetMaxLevel(Make(legend)), 76);
    EXPECT_EQ(CUnitInfo::GetMaxLevel(Make(pet)), 70);
    legend.byLevel = 75;
    EXPECT_FALSE(CUnitInfo::CheckLvMax(Make(legend)));
    legend.byLevel = 76;
    EXPECT_TRUE(CUnitInfo::CheckLvMax(Make(legend)));
    // The grade past the last one still has an end, 20, but no level counts as having reached it,
    // not even 99.
    EXPECT_EQ(CUnitInfo::GetMaxLevel(eGrade::CNT), 20);
    EXPECT_FALSE(CUnitInfo::CheckLvMax(eGrade::CNT, 99) || CUnitInfo::CheckLvMax(eGrade::CNT, 99, 0));
}

TEST_F(UnitInfoTest, ExperienceRaisesTheLevel) {
    LoadLevels();
    UNIT_DATA data = MakeUnit(Archer, 1);
    data.byLevel = 18;
    // Enough for level 25 by the table, but the archer ends at 20. The experience beyond that is
    // kept.
    data.nExp = 250;
    CUnitInfo archer = Make(data);
    EXPECT_TRUE(CUnitInfo::UnitLevelUp(archer));
    EXPECT_EQ(archer.data.byLevel, 20);
    EXPECT_EQ(archer.data.nExp, 250);
    EXPECT_FALSE(CUnitInfo::UnitLevelUp(archer));
    archer.SetLevel(7);
    // Setting a level also sets the experience it needs, 7 * 10.
    EXPECT_EQ(archer.data.nExp, 70);
    // The table has no level 91, so the unit stays as it was.
    archer.SetLevel(91);
    EXPECT_EQ(archer.data.byLevel, 7);
}

TEST_F(UnitInfoTest, SkillsHaveTheirLevel) {
    UNIT_DATA data = MakeUnit(Knight, 1);
    data.aSkillLevel[1] = 4;
    CUnitInfo knight = Make(data);
    // Sets the effect and doesn't add to it: a second call for the same effect replaces the first.
    auto add = [&](eContEff effect, float levels) {
        knight.aContEffect[effect].bActive = true;
        knight.aContEffect[effect].fAddValue = levels;
    };
    add(eContEff::AddSkillLv_Active, 10);
    add(eContEff::AddSkillLv_All, 1.9f);
    // 1 + 10 + 1.9 is 12.9, and the fraction is cut off.
    EXPECT_EQ(knight.GetSkillLevel(0), 12);
    // The second skill gets nothing from the effect for active skills: 4 + 1.9, cut to 5.
    EXPECT_EQ(knight.GetSkillLevel(1), 5);
    // Places without a skill and places outside the list have level 0, and no effect raises them.
    EXPECT_EQ(knight.GetSkillLevel(2) + knight.GetSkillLevel(7) + knight.GetSkillLevel(-1), 0);
    add(eContEff::AddSkillLv_All, 1e30f);
    // The sum is held at the largest int; converting a float that doesn't fit is undefined in C++.
    EXPECT_EQ(knight.GetSkillLevel(0), std::numeric_limits<int>::max());
}

TEST_F(UnitInfoTest, PetsMayHaveLearntASkill) {
    UNIT_DATA data = MakeUnit(Cat, 1);
    EXPECT_EQ(Make(data).aSkill[4].tbl->code, "Guard");
    // The learnt skill takes the place of the cat's own fifth one and brings its own level.
    data.nExSkill = 57;
    data.byExSkillLevel = 3;
    EXPECT_EQ(Make(data).aSkill[4].tbl->code, "Purr");
    EXPECT_EQ(Make(data).GetSkillLevel(4), 3);
}

TEST_F(UnitInfoTest, UnknownUnitsAreRefused) {
    CUnitInfo knight = Make(MakeUnit(Knight, 1));
    // With false, an unknown unit is refused and the old data stays. With true it is accepted and
    // leaves the unit invalid.
    EXPECT_FALSE(knight.UpdateData(MakeUnit(99, 2), false));
    EXPECT_EQ(knight.data.Serial, 1);
    EXPECT_TRUE(knight.UpdateData(MakeUnit(99, 2), true));
    EXPECT_FALSE(knight.IsValid());
}

TEST_F(UnitInfoTest, EquipmentSuitsTheClass) {
    Row<CUnitData> knight = UnitTbl::GetData(Knight), wizard = UnitTbl::GetData(Wizard);
    EXPECT_TRUE(CUnitInfo::CanEquip(knight, ItemTbl::GetData(Sword)));
    EXPECT_FALSE(CUnitInfo::CanEquip(knight, ItemTbl::GetData(Staff)));
    EXPECT_TRUE(CUnitInfo::CanEquip(wizard, ItemTbl::GetData(Staff)));
    EXPECT_FALSE(CUnitInfo::CanEquip(wizard, ItemTbl::GetData(Potion)));
    EXPECT_FALSE(CUnitInfo::CanEquip(nullptr, ItemTbl::GetData(Sword)) ||
                 CUnitInfo::CanEquip(knight, nullptr));
    // The values just outside the classes, -1 and CNT, both mean that everybody may wear it.
    for (eClassType all : {eClassType(-1), eClassType::CNT}) {
        // A copy, so that the row in the table stays as it is for others.
        CItemData sword = *ItemTbl::GetData(Sword);
        sword.eEquipType = all;
        EXPECT_TRUE(CUnitInfo::CanEquip(wizard, &sword));
    }
}

TEST_F(UnitInfoTest, OpponentsComeWithTheirEquipment) {
    UNIT_ITEM_DATA worn;
    worn.ItemData[eEquipSlot::Armor] = MakeItem(Armor, 21);
    // The item names its card by serial, and the card lies at another place of the list, so it has
    // to be looked up there.
    worn.ItemData[eEquipSlot::Armor].CardSerial[1] = 31;
    worn.CardData[5] = MakeCard(31);
    CUnitInfo knight = Make(MakeUnit(Knight, 1));
    knight.equip[eEquipSlot::Weapon]->UpdateItem(MakeItem(Sword, 20), ItemTbl::GetData(Sword));
    knight.UpdateEquipData(worn);
    // The message has nothing for the weapon slot, and the sword worn before stays.
    EXPECT_EQ(knight.equip[eEquipSlot::Weapon]->m_Data.Serial, 20);
    EXPECT_TRUE(knight.equip[eEquipSlot::Armor]->m_aCard[1]->IsValid());
    EXPECT_FALSE(knight.equip[eEquipSlot::Armor]->m_aCard[0]->IsValid());
}
