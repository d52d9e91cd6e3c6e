/*
 * Opens and closes the one loading window and picks at random what it shows. Show() notes the time
 * of opening, from which closing works out how long to hold back the fade; UpdateUI() runs once
 * per opening.
 */
#include "scenes/CpUI_Loading.h"

#include "core/Language.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "platform/base/Random.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Loading)

Ref<CpUI_Loading> CpUI_Loading::Show(bool bShow, eLoadingType type, bool bGage) {
    constexpr float Shortest = 0.5f, Fade = 0.2f, End = 0.3f;
    if (bShow) {
        if (m_This || !Open()) return m_This;
        m_ShowTime = Clock::RealTime();
        m_This->m_goGage->SetActive(bGage);
        m_This->UpdateUI(type);
        return m_This;
    }
    if (!m_This) return {};
    // m_This is emptied before the fade begins, so a window on its way out no longer counts as
    // open.
    Ref<Object> window = &std::exchange(m_This, nullptr)->Owner();
    float fShown = Clock::RealTime() - m_ShowTime;
    // Shown for 0.2 s, it waits 0.3 s more; the fade then takes 0.2 s, and the window is destroyed
    // 0.1 s after that.
    float fDelay = fShown < Shortest ? Shortest - fShown : Shortest;
    CpTweenCmd::Alpha(window, Fade, 0, fDelay, Curve::EaseOut, PlayStyle::Once, TimeBase::Real);
    CpTweenCmd::Destroy(window, fDelay + End, TimeBase::Real);
    return {};
}

void CpUI_Loading::UpdateUI(eLoadingType type) {
    constexpr int TipCount = 20, CharCount = 17;
    bool bTip = type == eLoadingType::Tutorial;
    int n = bTip ? Random::Below(TipCount) : Random::Between(1, CharCount);
    std::string strNumber = ToText(n, "00");

    // One number picks both the tip and its picture, so the two go together.
    std::string_view strTip = bTip ? KW::Get(CurLanguage, "STR_MSG_LOADTL" + strNumber) : "NONE";
    bool bText = strTip != "NONE" && !strTip.empty();
    m_ulDiscription->SetActive(bText);
    if (bText) Utility::SetTextWithFont(m_ulDiscription, strTip);

    m_texBG->SetActive(true);
    std::string strPicture =
        bTip ? "Load_TL" + strNumber
             : fmt::format("Load_Ch{}{}", strNumber, CurLanguage == eLanguage::KR ? "_KR" : "_EN");
    CpTweenCmd::Texture(m_texBG, "UITexture_Loading", strPicture);
}
