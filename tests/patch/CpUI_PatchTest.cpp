/*
 * Checks the title window in which the player picks a language and watches the patch. The language
 * starts as that of the phone, taken from LANG, and is stored under OPT_LANGUAGE once the player
 * picks one or goes on to the login.
 */
#include "patch/CpUI_Patch.h"

#include "core/Language.h"
#include "data/KW.h"
#include "platform/settings/Settings.h"
#include "support/WindowTest.h"
#include "ui/commands/CpCmd.h"

namespace {

class CpUI_PatchTest : public WindowTest {
protected:
    // In the order of the list, by the ends of their pictures' names.
    static std::string Languages() {
        std::string languages;
        for (const Ref<Sprite>& flag : CpUI_Patch::m_This->m_usLanguageList)
            languages += flag->PictureName().substr(flag->PictureName().rfind('_') + 1) + " ";
        return languages;
    }
};

}

TEST_F(CpUI_PatchTest, PlayerChoosesALanguage) {
    setenv("LANG", "de_DE.UTF-8", 1);
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::Language);
    EXPECT_EQ(CurLanguage, eLanguage::DE) << "that of the phone, until the player says otherwise";
    // The current language comes first, here DU, and the order of the others depends on it: after
    // the change to Thai the Asian ones follow next.
    EXPECT_EQ(Languages(), "DU EN FR IT ES PO KR JA CH CHb TH IN VT ");
    EXPECT_EQ(CpUI_Patch::m_This->m_ulNext->Text(), "Weiter");

    auto openList = [&] {
        AdvanceFor(0.5f); // one command after the other
        Tap(CpUI_Patch::m_This->m_goButton->FindBelow("language"));
        AdvanceFor(0.5f);
        return CpUI_Patch::m_This->m_goLanguageBG->IsActive();
    };
    EXPECT_TRUE(openList());
    // Return closes only the list; the window stays, and the list can be opened again.
    CpCmd::ProcessCmd(eCmd::Return);
    EXPECT_FALSE(CpUI_Patch::m_This->m_goLanguageBG->IsActive());
    EXPECT_TRUE(openList());
    // Flag 10 is Thai in the order above. It has to be pulled into view, and the list must come to
    // rest, before a tap can hit it.
    Drag(&CpUI_Patch::m_This->m_usLanguageList[1]->Owner(), {0, 500});
    AdvanceFor(2);
    Tap(&CpUI_Patch::m_This->m_usLanguageList[10]->Owner());
    EXPECT_EQ(CurLanguage, eLanguage::TH);
    EXPECT_EQ(Languages(), "TH KR JA CH CHb IN VT EN FR DU IT ES PO ");
    EXPECT_EQ(Settings::Int("OPT_LANGUAGE"), static_cast<int>(eLanguage::TH));
    EXPECT_TRUE(Settings::Has("Install"));
    EXPECT_TRUE(CpUI_Patch::m_This->m_goButton->IsActive());
}

TEST_F(CpUI_PatchTest, LanguageOfThePhoneIsKeptByWhoeverGoesOnWithIt) {
    setenv("LANG", "zh_CN.UTF-8", 1);
    CpCmd::ProcessCmd(eCmd::LI_OpenLogIn);
    EXPECT_EQ(CurLanguage, eLanguage::CH);
    EXPECT_EQ(Settings::Int("OPT_LANGUAGE"), static_cast<int>(eLanguage::CH));
}

TEST_F(CpUI_PatchTest, InvitationFollowsAChangedLanguage) {
    auto invite = [](eLanguage language) {
        CurLanguage = language;
        // The second call finds the window already there and has to set the text again, not keep
        // that of the first language.
        CpUI_Patch::Show(true, CpUI_Patch::eUIState::PatchComplete);
        return CpUI_Patch::m_This->m_upTouchScreen->Owner().GetBelow<Label>()->Text();
    };
    EXPECT_EQ(invite(eLanguage::EN), KW::Get(eLanguage::EN, "STR_TOUCHSTART"));
    Advance();
    EXPECT_EQ(invite(eLanguage::DE), KW::Get(eLanguage::DE, "STR_TOUCHSTART"));
}

TEST_F(CpUI_PatchTest, StepsAreShownAsPartsOfTheWhole) {
    // Progress can be reported before there is a window, which has to pass without harm. With one,
    // step 1 of 4 gives 25% and a gauge of 0.25.
    CpUI_Patch::SetProgressStep("ui", 1, 4, "Checking"); // without a window
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::AssetBundleDownLoading);
    CpUI_Patch::SetProgressStep("ui", 1, 4, "Checking");
    EXPECT_EQ(CpUI_Patch::m_This->m_ulProgress->Text(), "Checking(1 / 4)");
    EXPECT_EQ(CpUI_Patch::m_This->m_ulPercent->Text(), "25%");
    EXPECT_EQ(CpUI_Patch::m_This->m_usGauge->FillAmount(), 0.25f);
}
