/*
 * Feeds one made-up hero to a hero slot and to the icon inside it, and reads back the texts,
 * pictures and gauges they show. The hero and his table entry belong to the fixture, so a test
 * changes a field, updates the slot and looks again. The Shown helpers tell a hidden part from one
 * that is merely wrong, and the same slot is used repeatedly, so leftovers of the previous update
 * would be noticed.
 */
#include "core/Language.h"
#include "core/resources/ResourceMgr.h"
#include "heroes/CpUI_UnitSlot.h"
#include "heroes/UnitProfile.h"
#include "player/DB.h"
#include "support/PlayerWindowTest.h"

namespace {

class UnitSlotTest : public PlayerWindowTest {
protected:
    UnitSlotTest() {
        CurLanguage = eLanguage::EN;
        m_Slot = Instantiate("UnitSlot")->Get<CpUI_UnitSlot>();
        m_Icon = m_Slot->m_CpUI_UnitIcon;
        m_Hero = Shared<CUnitInfo>::Make();
        m_Tbl = {.Code = "Sivra0",
                 .classType = eClassType::Mage,
                 .grade = eGrade::Legend,
                 .attribute = eAttribute::Water,
                 .IconCode = "Sivra0"};
        m_Tbl.aName[eLanguage::EN] = "Sivra";
        // The hero only points to m_Tbl, so later changes to it count at the next update. As m_Tbl
        // is declared before m_Hero, it is also destroyed after it.
        m_Hero->tbl = &m_Tbl;
        m_Hero->data.Serial = 12;
    }

    static Ref<Object> Instantiate(std::string_view strTemplate) {
        Ref<Object> made = ResourceMgr::Instantiate("UI", strTemplate, eLoadType::AssetBundle);
        made->SetParent(UIMgr::UINormal());
        return made;
    }
    // A label's text or a sprite's picture, or "hidden".
    static std::string Shown(const Ref<Label>& label) {
        return label->Owner().IsActive() ? label->Text() : "hidden";
    }
    static std::string Shown(const Ref<Sprite>& sprite) {
        return sprite->Owner().IsActive() ? sprite->PictureName() : "hidden";
    }

    CUnitData m_Tbl;
    Shared<CUnitInfo> m_Hero;
    Ref<CpUI_UnitSlot> m_Slot;
    Ref<CpUI_UnitIcon> m_Icon;
};

}

TEST_F(UnitSlotTest, LevelsReadMaxAtTheHighest) {
    struct Case {
        eGrade grade;
        int nLevel, nUpgrade;
        const char *hero, *pet;
    };
    // The highest level depends on grade and upgrade, and a pet may reach it earlier: a Legend
    // with upgrade 3 at level 75 is "75" as a hero but "Max" as a pet. With upgrade 0, level 69 is
    // not yet the highest for either.
    for (const Case& c : {Case{eGrade::Normal, 19, 0, "19", "19"}, Case{eGrade::Normal, 20, 0, "Max", "Max"},
                          Case{eGrade::Legend, 75, 3, "75", "Max"}, Case{eGrade::Legend, 76, 3, "Max", "Max"},
                          Case{eGrade::Legend, 69, 0, "69", "69"}, Case{eGrade(6), 99, 0, "99", "99"}}) {
        auto level = static_cast<std::uint8_t>(c.nLevel), upgrade = static_cast<std::uint8_t>(c.nUpgrade);
        EXPECT_EQ(CpUI_UnitIcon::LevelToString(c.grade, level, upgrade), c.hero);
        EXPECT_EQ(CpUI_UnitIcon::LevelToStringPet(c.grade, level, upgrade), c.pet);
    }
}

TEST_F(UnitSlotTest, IconShowsWhatIsKnownOfAHero) {
    m_Hero->data.byLevel = 75;
    m_Hero->data.byUpgrade = 3;
    m_Hero->data.byEnchant = 4;
    m_Icon->UpdateUI(m_Hero, true, true, true);
    EXPECT_EQ(m_Icon->m_Icon->UsedTexture()->Name(), "Sivra0");
    EXPECT_EQ(Shown(m_Icon->m_Lv), "Lv.75");
    EXPECT_EQ(Shown(m_Icon->m_ulEnchant), "+4");
    EXPECT_EQ(Shown(m_Icon->m_usTrans), "Img_Line_Transcendence3");
    EXPECT_EQ(Shown(m_Icon->m_Attribute), "Img_Material_Water_L");
    // The pictures do not follow the names of the classes: a Mage gets the one called Supporter.
    EXPECT_EQ(Shown(m_Icon->m_Type), "Img_UnitType_Supporter_s");
    EXPECT_EQ(Shown(m_Icon->m_Grade), "Img_RN_Star_06");

    // The same icon for a pet, which has a level of its own and no class
    m_Tbl.unitDataType = eUnitDataType::Pet;
    m_Tbl.classType = eClassType::Etc;
    m_Icon->UpdateUI(m_Hero, true, true, true);
    EXPECT_EQ(Shown(m_Icon->m_Lv), "Lv.Max");
    // For a pet the number after the plus is byUpgrade, 3 here, and not byEnchant, which is still
    // 4.
    EXPECT_EQ(Shown(m_Icon->m_ulEnchant), "+3");
    EXPECT_EQ(Shown(m_Icon->m_usTrans), "hidden");

    // This overload needs no hero: the last two numbers are level and upgrade. It takes the small
    // element picture, ending in _S, where the hero's had _L.
    m_Icon->UpdateUI("Keld0", eGrade::Rare, eAttribute::Fire, 12, 1);
    EXPECT_EQ(Shown(m_Icon->m_Lv), "Lv.12");
    EXPECT_EQ(Shown(m_Icon->m_usTrans), "Img_Line_Transcendence1");
    EXPECT_EQ(Shown(m_Icon->m_Attribute), "Img_Material_Fire_S");

    m_Icon->UpdateUI_Icon("", 0);
    EXPECT_EQ(m_Icon->m_Icon->UsedTexture()->Name(), "icon_question");
    EXPECT_EQ(Shown(m_Icon->m_Lv), "hidden");

    m_Icon->UpdateUI(nullptr, true, true, true);
    EXPECT_FALSE(m_Icon->m_Icon->Owner().IsActive());
    // Null hides the picture but does not replace m_UnitInfo, so whoever reads it afterwards still
    // finds the last hero.
    EXPECT_EQ(m_Icon->m_UnitInfo, m_Hero);
}

// Lists show one hero after the other in the same slot.
TEST_F(UnitSlotTest, GaugesOfNothingAreEmpty) {
    // Only the sixth value of each list is filled in. The gauge is measured on the row of the next
    // level: at level 1 with 25 points, row 2 runs from 0 to 100 and gives 0.25.
    LoadTable("CharExpData", "nLv\taPrevNeedTotalExp\taNeedTotalExp\n"
                             "1\t,,,,,0\t,,,,,0\n"
                             "2\t,,,,,0\t,,,,,100\n"
                             "3\t,,,,,100\t,,,,,100\n");
    // Level 70 has no next row here, and level 2 comes to row 3, which runs from 100 to 100 and
    // leaves nothing to divide by; both must read full. The first tuple fixes the type of the bare
    // braces after it.
    for (auto [nLevel, nExp, fFill] : {std::tuple(1, 25, 0.25f), {70, 100, 1.0f}, {2, 100, 1.0f}}) {
        m_Hero->data.byLevel = static_cast<std::uint8_t>(nLevel);
        m_Hero->data.nExp = nExp;
        m_Slot->UpdateUI(m_Hero, false);
        EXPECT_EQ(m_Slot->m_exp_gage->FillAmount(), fFill);
    }
    // A maximum of 0 must read as empty, even with 7 points left, and 333 of 1000 is cut to whole
    // percent.
    for (auto [nLeft, nMost, strRate] :
         {std::tuple(333, 1000, "33%"), {0, 500, "0%"}, {0, 0, "0%"}, {7, 0, "0%"}}) {
        m_Slot->UpdateUI_HP(m_Hero, nLeft, nMost);
        EXPECT_EQ(Shown(m_Slot->m_hp_rate), strRate);
        // The expected value needs its own guard, as the test would otherwise divide by zero too.
        EXPECT_NEAR(m_Slot->m_hp_gauge->FillAmount(), nMost ? nLeft / float(nMost) : 0, 0.001f);
    }
}

TEST_F(UnitSlotTest, EmptyPlacesAreMarkedWhenThereIsSomethingForThem) {
    m_Tbl.classType = eClassType::Defencer;
    User::AddItem(MakeItem(Staff, 70), false); // for mages
    User::AddItem(MakeItem(Ring, 71), false);
    m_Hero->equip[eEquipSlot::Armor]->m_Tbl = ItemTbl::GetData(std::uint16_t(Armor));
    // One sign for each place in order, plus for a visible mark, so that a single comparison
    // covers them all.
    auto marks = [&] {
        std::string strMarks;
        for (const Ref<Sprite>& mark : m_Slot->m_equip_enable)
            strMarks += mark->Owner().IsActive() ? '+' : '-';
        return strMarks;
    };
    m_Slot->UpdateUI(m_Hero, true);
    // Place 1 wears the armor, so it shows its picture and no mark. Place 3 is empty while a ring
    // lies in the bag, so it is marked.
    EXPECT_EQ(marks(), "+--+");
    EXPECT_TRUE(m_Slot->m_equip[1]->Owner().IsActive());
    EXPECT_FALSE(m_Slot->m_equip[3]->Owner().IsActive());
    // The marks depend on the open screen and are worked out during the update, so UpdateUI_Equip
    // has to follow each change of screen. Coming to the lobby after the upgrade screen also shows
    // that hidden marks return.
    for (auto [screen, strMarks] : {std::pair(eUI::UnitUpgrade, "----"), {eUI::Lobby, "+--+"}}) {
        UIMgr::Show(screen);
        m_Slot->UpdateUI_Equip(m_Hero);
        EXPECT_EQ(marks(), strMarks);
    }
}

TEST_F(UnitSlotTest, NewHeroesAreMarked) {
    // The key is the hero's serial, 12, written as text.
    DB::Save_NewKey("12");
    m_Slot->UpdateUI(m_Hero, false);
    EXPECT_TRUE(m_Slot->m_goNewObj->IsActive());
    EXPECT_EQ(Shown(m_Slot->m_name), "Sivra");
    DB::Delete_NewKey("12");
    // Deleting the key does not touch the slot; the mark goes when the slot is updated again.
    m_Slot->Update_NewAlram(m_Hero);
    EXPECT_FALSE(m_Slot->m_goNewObj->IsActive());
}

TEST_F(UnitSlotTest, WhatHasNoElementOrClassHasNoMark) {
    // Picture names have words of their own here too: Iron is Metal, and a Supporter is a Healer.
    EXPECT_EQ(UnitProfile::Get_AttributeSpr_L(eAttribute::Iron), "Img_Material_Metal_L");
    EXPECT_EQ(UnitProfile::Get_AttributeSpr_L(eAttribute::CNT), "");
    EXPECT_EQ(UnitProfile::Get_ClassSpr(eClassType::Supporter), "Img_UnitType_Healer");
    EXPECT_EQ(UnitProfile::Get_ClassSpr_S(eClassType::Etc), "");
}
