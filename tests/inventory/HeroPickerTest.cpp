/*
 * Checks whom the unit picker lists for promotion, succession, transcendence and upgrading. The
 * fixture gives User seven heroes and four pets, the tests set the static state of the hero
 * windows, and Offered shows the picker and reads its rows back as serials. That state has to be
 * set before the picker is shown, because Show is told no more than the purpose.
 */
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "support/PlayerWindowTest.h"

namespace {

using Picker = CpUI_InvenUnitPopUp;

class HeroPickerTest : public PlayerWindowTest {
protected:
    // Everybody's serial is his index.
    HeroPickerTest() {
        LoadTable("EvolutionData", "nIdx\tcode\n1\tEvo\n2\tEvoAs\n3\tEvoCh\n");
        // 101 and 107 agree in every column but index and code, so their level has to tell them
        // apart. 102 and 103 differ in AwakenCode, which decides between the Awaken tab and the
        // Change tab.
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tstrBaseCode\tgrade\tEvolutionCode\tAwakenCode\n"
                              "101\tSquire\tHuman\tKnights\tRare\tEvo\t-1\n"
                              "102\tPaladin\tHuman\tKnights\tLegend\t-1\tEvoAs\n"
                              "103\tCount\tHuman\tKnights\tLegend\t-1\tEvoCh\n"
                              "104\tSlime\tHuman\tUpslime00\tMaster\t-1\t-1\n"
                              "105\tShifter\tHuman\tEventCh09\tNormal\t-1\t-1\n"
                              "106\tEventCh04\tHuman\tMirror\tLegend\t-1\t-1\n"
                              "107\tScout\tHuman\tKnights\tRare\tEvo\t-1\n"
                              "201\tKitten\tPet\tCats\tRare\tEvo\t-1\n"
                              "202\tLynx\tPet\tCats\tLegend\t-1\t-1\n"
                              "203\tTiger\tPet\tCats\tLegend\t-1\t-1\n"
                              "204\tDog\tPet\tDogs\tLegend\t-1\t-1\n");
        for (int wIdx : {101, 102, 103, 104, 105, 106, 107, 201, 202, 203, 204}) {
            UNIT_DATA unit = MakeUnit(wIdx, wIdx);
            // 106 and 107 stay at level 1. That is why evolution offers 101 but not 107, and why
            // 106 is missing among those to be transcended although it is Legend like 102 and 103.
            unit.byLevel = static_cast<std::uint8_t>(wIdx == 106 || wIdx == 107 ? 1 : 70);
            wIdx < 200 ? User::AddUnit(unit, false) : User::AddPet(unit, false);
        }
    }

    // In the order of the list.
    static Serials Offered(Picker::eUIState state) {
        Picker::Show(true, state);
        Serials serials;
        // Thirty rows are more than the eleven units of the fixture. Rows without a unit give null
        // and are skipped.
        for (int nRow = 0; nRow < 30; ++nRow)
            if (Shared<CUnitInfo> unit = Picker::GetUnitByUIIdx(nRow)) serials.push_back(unit->data.Serial);
        // Sorted by serial, so the expectations say who is offered and not in which row he stands.
        std::ranges::sort(serials);
        return serials;
    }
    // Reads the notice for an empty list as the last Show left it, so Offered has to run first.
    static bool SaysThatNobodyIsThere() { return Picker::m_This->m_ulDefault->Owner().IsActive(); }
    // Sets all three windows alike, so that a case need not know which of them the picker asks. A
    // base of 0 means that nobody is placed yet.
    static void Grow(eUnitDataType eUnit, std::int64_t base) {
        UnitEvolution::m_eUnit = UnitSuccession::m_eUnit = UnitTranscendence::m_eUnit = eUnit;
        UnitEvolution::m_lBaseUnit = UnitSuccession::m_lBaseUnit = UnitTranscendence::m_lBaseUnit = base;
    }
};

}

TEST_F(HeroPickerTest, EachPurposeOffersThoseWhomItIsFor) {
    using enum Picker::eUIState;
    using eTab = CpUI_UnitEvolution::eState;
    constexpr auto Human = eUnitDataType::Human, Pet = eUnitDataType::Pet;
    struct Case {
        Picker::eUIState state;
        eUnitDataType eUnit;
        std::int64_t base;
        Serials offered;
        // Rows that name no tab run on the evolution tab. The loop writes the tab for each case,
        // so none inherits it from the case before.
        eTab tab = eTab::Evolution_BaseUnit;
        bool bSilent = false; // nobody could help
    };
    // Neighbouring rows differ in one thing where possible. Evolution offers 101 while nobody is
    // placed and nobody once 101 is the base. Succession is not symmetric: base 101 takes 107
    // alone, but base 107 takes 101, 102 and 103.
    for (const Case& c : {
             Case{PromotionEnableUnit, Human, 0, {101}},
             Case{PromotionEnableUnit, Human, 101, {}},
             Case{PromotionEnableUnit, Human, 0, {102}, eTab::Awaken_BaseUnit},
             Case{PromotionEnableUnit, Human, 0, {103}, eTab::Change_BaseUnit},
             Case{PromotionEnableUnit, Pet, 0, {201}},
             Case{PromotionMaterialUnit, Human, 101, {104}},
             Case{PromotionMaterialUnit, Human, 0, {}, eTab::Evolution_BaseUnit, true},
             Case{PromotionMaterialUnit, Human, 102, {}, eTab::Evolution_BaseUnit, true},
             Case{PromotionMaterialUnit, Human, 103, {105}, eTab::Change_BaseUnit},
             Case{PromotionMaterialUnit, Human, 102, {}, eTab::Change_BaseUnit},
             Case{SuccessionEnableUnit, Human, 101, {104, 105, 106, 107}},
             Case{SuccessionEnableUnit, Pet, 202, {203, 204}},
             Case{SuccessionMaterialUnit, Human, 101, {107}},
             Case{SuccessionMaterialUnit, Human, 107, {101, 102, 103}},
             Case{SuccessionMaterialUnit, Pet, 202, {204}},
             Case{TranscendenceEnableUnit, Human, 102, {102, 103}},
             Case{TranscendenceEnableUnit, Pet, 202, {201, 203, 204}},
             Case{TranscendenceMaterialUnit, Human, 102, {103, 106}},
             Case{TranscendenceMaterialUnit, Pet, 202, {201, 203}},
         }) {
        Grow(c.eUnit, c.base);
        CpUI_UnitEvolution::UIState = c.tab;
        std::string strCase = fmt::format("purpose {} for {} on tab {}", int(c.state), c.base, int(c.tab));
        EXPECT_EQ(Offered(c.state), c.offered) << strCase;
        // An empty list is not enough for the notice. Base 102 has no material on either tab, yet
        // the evolution tab stays silent and the Change tab shows the notice.
        EXPECT_EQ(SaysThatNobodyIsThere(), c.offered.empty() && !c.bSilent) << strCase;
    }
}

TEST_F(HeroPickerTest, NobodyWhoFightsIsGivenAway) {
    // With base 102 the materials would be 103 and 106, as in the cases above. One becomes the
    // guild's leader and the other a party member, which leaves nobody.
    Grow(eUnitDataType::Human, 102);
    User::m_GuildInfo.m_nLeaderUnitSerial = 103;
    User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[0]->serial = 106;
    EXPECT_EQ(Offered(Picker::eUIState::TranscendenceMaterialUnit), Serials{});
    // The duties bar a hero from being used up, not from being transcended himself, so 103 is
    // still listed here.
    EXPECT_EQ(Offered(Picker::eUIState::TranscendenceEnableUnit), (Serials{102, 103}));
}

TEST_F(HeroPickerTest, WhoeverIsPlacedAlreadyIsNotOffered) {
    Grow(eUnitDataType::Human, 107);
    // Base 107 would be offered 101, 102 and 103. The one in the material place drops out.
    UnitSuccession::m_MaterialUnit = 102;
    EXPECT_EQ(Offered(Picker::eUIState::SuccessionMaterialUnit), (Serials{101, 103}));
}

TEST_F(HeroPickerTest, OnlyPetsAreChosenToBeFed) {
    UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Pet;
    // The other pets keep level 70 and are not offered, so 203 stands alone.
    User::GetPet(203)->data.byLevel = 5;
    EXPECT_EQ(Offered(Picker::eUIState::UnitUpgradeSelect), Serials{203});
    UnitUpgrade::m_lBaseUnit = 203;
    EXPECT_EQ(Offered(Picker::eUIState::UnitUpgradeSelect), Serials{});
    // Heroes 106 and 107 are at level 1, so it is not for want of low levels that the list is
    // empty for units.
    UnitUpgrade::m_eUpGradeUnit = UnitUpgrade::eUpGradeUnit::Unit;
    EXPECT_EQ(Offered(Picker::eUIState::UnitUpgradeSelect), Serials{});
}
