/*
 * Hands results to ProcActResult_DamageFont, or experience to ProcExpFont, and reads back from the
 * UI camera which templates have risen and with what text. Risen clears away what it has read, so
 * each check sees only its own numbers.
 */
#include "battle/units/ActResultSteps.h"
#include "battle/units/CActResult.h"
#include "core/Language.h"
#include "core/resources/ResourceMgr.h"
#include "platform/ui/Label.h"
#include "support/WindowTest.h"

namespace {

class DamageFontTest : public WindowTest {
protected:
    DamageFontTest() {
        std::map<std::string, std::string> files;
        // All templates share one small layout: a label below a panel below the root. Risen counts
        // on this depth when it climbs from a label to its number.
        for (const char* name : {"pf_DamageFont", "pf_DamageFont_Critical", "pf_DamageFont_Miss_JP",
                                 "pf_DamageFont_Dodge_JP", "pf_DamageFont_Immune_JP", "UI_Unit_Lv_Up"})
            files[fmt::format("{}.xml", name)] =
                R"(<Object><Object name="panel"><Label name="label" text="word"/></Object></Object>)";
        ResourceMgr::AddBundle("effect", OpenBundle("effect", MakeBundle(files)));
        // The words for a miss, a dodge and an immunity have a template per language, and the
        // bundle holds those ending in _JP.
        CurLanguage = eLanguage::JP;
        for (CUnit* unit : {&hero, &wolf}) {
            unit->m_UnitInfo = Shared<CUnitInfo>::Make();
            unit->m_UnitInfo->tbl = &row;
        }
    }
    // What has risen since the last time: each template with its text.
    std::string Risen() {
        std::string text;
        for (const Ref<Label>& label : UIMgr::UICamera()->GetAllBelow<Label>()) {
            // Two steps up from the label is the root of the number. Labels that aren't exactly
            // that deep below the camera belong to something else and are passed over.
            Ref<Object> number = label->Owner().Parent()->Parent();
            if (!number || number->Parent() != UIMgr::UICamera()) continue;
            // The name is cut at the first parenthesis, which leaves the template's name. Without
            // one, find gives npos and the whole name stays.
            std::string_view strTemplate =
                std::string_view(number->Name()).substr(0, number->Name().find('('));
            text += fmt::format("{}{} {}", text.empty() ? "" : ", ", strTemplate, label->Text());
            Destroy(number);
        }
        Advance();
        return text;
    }

    // Both units point to this row, so it is declared before them and destroyed after them.
    CUnitData row;
    CUnit hero, wolf;
};

}

TEST_F(DamageFontTest, EveryResultHasItsNumbersAndWords) {
    // Each character is followed by an underscore and a letter that picks its look, so 125 becomes
    // 1_M2_M5_M. One result can raise several numbers: damage 5, life steal 3 and reflected 2 give
    // three, in this order. Absorbed damage shows 0 whatever its amount.
    struct {
        eDmgType dt;
        int nDmg, nHeal, nLifeSteal, nReflectDmg;
        bool bCri;
        const char* strExpected;
    } cases[] = {
        {eDmgType::Dmg, 125, 0, 0, 0, false, "pf_DamageFont 1_M2_M5_M"},
        {eDmgType::Dmg, 1234, 0, 0, 0, true, "pf_DamageFont_Critical 1_G2_G3_G4_G"},
        {eDmgType::Dmg, 5, 0, 3, 2, false, "pf_DamageFont 5_M, pf_DamageFont 3_H, pf_DamageFont 2_M"},
        {eDmgType::CNT, 0, 30, 0, 0, false, "pf_DamageFont 3_H0_H"},
        {eDmgType::AbsorbDmg, 100, 0, 0, 0, false, "pf_DamageFont 0_M"},
        {eDmgType::SpecialGage, 30, 0, 0, 0, false, "pf_DamageFont P_S3_W0_W"},
        {eDmgType::SpecialGage, -40, 0, 0, 0, false, "pf_DamageFont 4_F0_F"},
        {eDmgType::Miss, 1000, 0, 0, 0, false, "pf_DamageFont_Miss_JP word"},
        {eDmgType::Dodge, 1000, 0, 0, 0, false, "pf_DamageFont_Dodge_JP word"},
        {eDmgType::ImmuneDmg, 0, 0, 0, 0, false, "pf_DamageFont_Immune_JP word"},
        {eDmgType::ImmuneSkill, 0, 0, 0, 0, false, ""},
        {eDmgType::Cooltime, -2000, 0, 500, 0, false, ""}, // a share of the time, which heals nobody
    };
    for (const auto& [dt, nDmg, nHeal, nLifeSteal, nReflectDmg, bCri, strExpected] : cases) {
        CActResult result{.actor = &hero, .target = &wolf};
        result.DmgInfo.byDmgType = dt;
        result.DmgInfo.nDmg = nDmg;
        result.DmgInfo.nHeal = nHeal;
        result.DmgInfo.nLifeSteal = nLifeSteal;
        result.DmgInfo.nReflectDmg = nReflectDmg;
        result.DmgInfo.bCri = bCri;
        ProcActResult_DamageFont(result);
        EXPECT_EQ(Risen(), strExpected) << NameOf(dt) << " " << nDmg;
    }
}

TEST_F(DamageFontTest, ExperienceRisesAfterABattle) {
    // Without experience nothing rises, not even the template for a new level, though the flag is
    // the same as below.
    hero.ProcExpFont(0, true);
    EXPECT_EQ(Risen(), "");
    hero.ProcExpFont(120, true);
    // Two spaces stand before the plus: one comes from Risen, the other begins the label's own
    // text.
    EXPECT_EQ(Risen(), "pf_DamageFont  +1_G2_G0_Gexp, UI_Unit_Lv_Up word");
}
