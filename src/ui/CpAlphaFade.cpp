/*
 * Moves an alpha towards its end, frame by frame, and writes it to the renderers below the object.
 * FadeTo disables the component on arrival, so another fade has to enable it again.
 */
#include "ui/CpAlphaFade.h"

#include "platform/render/Renderer.h"

REGISTER(CpAlphaFade)
REGISTER(CpFade)

void MaterialFade::FadeTo(float fAlpha, Inactive inactive) {
    float fStep = m_fFadeSpeed * Clock::Delta();
    // Only an end of 1 is reached from below: from 0.3, a fade to 0.4 jumps there at once.
    m_fFadeAlpha =
        fAlpha == 1 ? std::min(m_fFadeAlpha + fStep, 1.0f) : std::max(m_fFadeAlpha - fStep, fAlpha);
    Apply(inactive);
    // The exact comparison holds because min and max return the end itself.
    if (m_fFadeAlpha == fAlpha) SetEnabled(false);
}

void MaterialFade::Apply(Inactive inactive) {
    for (const Ref<Renderer>& renderer : Owner().GetAllBelow<Renderer>(inactive))
        renderer->SetAlpha(m_fFadeAlpha);
}

void CpAlphaFade::End(const Ref<Object>& go) {
    if (!go) return;
    Ref<CpAlphaFade> fade = go->GetOrAdd<CpAlphaFade>();
    fade->m_fFadeAlpha = 1;
    fade->Apply(Inactive::Skip);
    fade->SetEnabled(false);
}

void CpAlphaFade::OnUpdate() {
    constexpr Array<float, 3> ends{1, 0, 0.4f};
    if (m_Type != eAlphaFadeType::CNT) FadeTo(ends[m_Type], Inactive::Skip);
}

void CpFade::OnUpdate() {
    if (m_Type != eFadeType::CNT) FadeTo(m_Type == eFadeType::FadeIn ? 1 : 0, Inactive::Count);
}
