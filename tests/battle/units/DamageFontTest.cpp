#include "core/Language.h"
#include "core/resources/ResourceMgr.h"
#include "net/protocol/BattleAction.h"
#include "platform/assets/Assets.h"
#include "platform/ui/Label.h"
#include "support/BattleTest.h"
#include "support/Tables.h"
#include "ui/UIMgr.h"

namespace {

class DamageFontTest : public BattleTest {
protected:
    DamageFontTest() {
        LoadTable("CharData", "wIdx\tCode\n1\tKnight\n");
        Copy(Assets::Load("Prefabs/UI/Interface"));
        std::map<std::string, std::string> files;
        for (const char* name : {"pf_DamageFont", "pf_DamageFont_Critical", "pf_DamageFont_Miss_JP",
                                 "pf_DamageFont_Dodge_EN", "UI_Unit_Lv_Up"})
            files[fmt::format("{}.xml", name)] =
                "<Object><Panel name='panel'><Label name='label' text='word'/></Panel></Object>";
        ResourceMgr::AddBundle("effect", OpenBundle("effect", MakeBundle(files)));
        knight = Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
    }
    // What has risen since the last time: templates and texts.
    static std::string Risen() {
        std::string risen;
        for (Object* number : List(UIMgr::UICamera()->Children())) {
            if (!number->Find("panel/label")) continue;
            std::string_view strName = number->Name();
            risen += fmt::format("{} {};", strName.substr(0, strName.find('(')),
                                 number->Find("panel/label")->Get<Label>()->Text());
            Destroy(Ref<Object>(number));
        }
        return risen;
    }
    Ref<CUnit> knight;
};

}

TEST_F(DamageFontTest, EachResultHasNumbersOfItsOwn) {
    using enum eDmgType;
    struct {
        eDmgType dt;
        int nValue;
        bool bCri;
        eLanguage language;
        std::string_view strRisen;
    } cases[] = {
        {Dmg, 125, false, eLanguage::EN, "pf_DamageFont 1_M2_M5_M;"},
        {Dmg, 1234, true, eLanguage::EN, "pf_DamageFont_Critical 1_G2_G3_G4_G;"},
        {Heal, 0, false, eLanguage::EN, "pf_DamageFont 0_H;"},
        {AbsorbDmg, 70, false, eLanguage::EN, "pf_DamageFont 0_M;"},
        {SpecialGage, 30, false, eLanguage::EN, "pf_DamageFont P_S3_W0_W;"},
        {SpecialGage, -40, false, eLanguage::EN, "pf_DamageFont 4_F0_F;"},
        {Miss, 5, false, eLanguage::JP, "pf_DamageFont_Miss_JP word;"},
        {Dodge, 5, false, eLanguage::FR, "pf_DamageFont_Dodge_EN word;"},
        {Cooltime, 5, false, eLanguage::EN, ""},
        {Takeoff, 5, false, eLanguage::EN, ""},
    };
    for (const auto& [dt, nValue, bCri, language, strRisen] : cases) {
        CurLanguage = language;
        knight->ProcDamageFont(dt, nValue, bCri);
        EXPECT_EQ(Risen(), strRisen) << NameOf(dt);
    }
    knight->ProcExpFont(0, true);
    EXPECT_EQ(Risen(), "");
    knight->ProcExpFont(70, true);
    EXPECT_EQ(Risen(), "pf_DamageFont  +7_G0_Gexp;UI_Unit_Lv_Up word;");
}
