/*
 * Plays the lead-in to a growth and then shows the grown unit until the player goes on. Announce
 * runs the sounds and calls reveal at their end. Show fills the screen, remembers it as the last
 * one shown and starts the delayed celebration, which Hide stops. The static functions work on
 * that remembered screen, so GoOn needs a Show before it.
 */
#include "heroes/CpUI_GrowthResult.h"

#include "battle/presentation/EffectMgr.h"
#include "core/Def.h"
#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/CpCmd.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_GrowthResult)

static Ref<CpUI_GrowthResult> shown; // the last one

void CpUI_GrowthResult::Announce(std::function<void()> reveal) {
    m_MsgBlock->SetActive(true);
    m_Lead = Start(Lead(std::move(reveal)));
}
// The block stays up just as long as the lead-in runs. Announce raises it at once and doesn't wait
// for this update.
void CpUI_GrowthResult::OnUpdate() { m_MsgBlock->SetActive(static_cast<bool>(m_Lead)); }

// The function is taken by value, so the task still owns it after the pauses, when the caller has
// long returned.
Task CpUI_GrowthResult::Lead(std::function<void()> reveal) {
    SoundMgr::PlayUIEffectSound("CharEvolution_1");
    co_await NextFrame();
    SoundMgr::PlayUIEffectSound("CharEvolution_2");
    co_await NextFrame();
    reveal();
}

// Only Korean has words of its own for pets.
static std::string TitleFor(bool bPet) {
    bool bOwnWords = bPet && CurLanguage == eLanguage::KR;
    return fmt::format("Img_Growth{}{}", bOwnWords ? "_Pet" : "", Def::GetWordCode());
}

void CpUI_GrowthResult::Show(Row<CUnitData> unitTbl, eCmd back, int nState) {
    auto unit = Shared<CUnitInfo>::Make();
    unit->tbl = unitTbl;
    shown = this;
    m_UIResult->SetActive(true);
    CpTweenCmd::Texture(m_Title, "UITexture_Etc", TitleFor(unit->IsPet()));
    m_Bg_White->SetAlpha(1);
    CpTweenCmd::Alpha(m_Bg_White, 2, 0, 0.2f);
    m_Result_TouchScreen->Show(back, {nState}, 1.3f);
    m_Unit->Show(unit);
    if (!unitTbl) return;
    ShowName(*unitTbl);
    // The effect is made on the first showing and kept for later ones.
    if (!m_UnitEffect) m_UnitEffect = EffectMgr::CreateUIEffect("UI_EvolutionEffect", m_UnitRoot);
    SoundMgr::PlayUIEffectSound(m_strSound, m_fSoundDelay);
    // A second showing within the delay would otherwise leave two celebrations running.
    m_Celebration.Stop();
    m_Celebration = Start(Celebrate());
}

// His star stands before it, both in the middle.
void CpUI_GrowthResult::ShowName(const CUnitData& unit) {
    constexpr float Gap = 10;
    Icon::SetStars(m_usGrade, unit.grade);
    Utility::SetTextWithFont(m_ulName, unit.aName[CurLanguage]);
    auto fStar = static_cast<float>(m_usGrade->Width()), fName = static_cast<float>(m_ulName->Width());
    // Half of the other part's width and the gap moves each one aside. With a star of 40 and a
    // name of 100 they stand at -55 and 25, and together reach from -75 to 75.
    m_usGrade->Owner().SetX(-(fName + Gap) / 2);
    m_ulName->Owner().SetX((fStar + Gap) / 2);
}

Task CpUI_GrowthResult::Celebrate() {
    co_await Seconds(0.8f); // the flash has faded enough
    m_Unit->Celebrate();
}

void CpUI_GrowthResult::Hide() {
    // Stopped first, or the delayed celebration could still start on the emptied unit.
    m_Celebration.Stop();
    m_Unit->Show({});
    m_UIResult->SetActive(false);
}

bool CpUI_GrowthResult::IsAnyShown() { return shown && shown->m_UIResult->IsActive(); }
void CpUI_GrowthResult::GoOn() {
    const Ref<CpUI_TouchScreen>& touch = shown->m_Result_TouchScreen;
    // While the touch screen is inactive, the call does nothing.
    if (!touch->Owner().IsActive()) return;
    // By itself, for the button that leads back has just had its press.
    const CpCmd& back = *touch->Owner().Get<CpCmd>();
    CpCmd::ProcessCmd(back.Cmd(), back.Value);
}
