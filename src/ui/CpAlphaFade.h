#pragma once

#include "platform/scene/Object.h"

// Fades heroes, monsters and effects in and out, by the colours of all their materials. Windows fade by
// CpTweenCmd::Alpha.

// What the two kinds have in common.
class MaterialFade : public Component {
public:
    float m_fFadeSpeed = 1; // alpha a second
    float m_fFadeAlpha = 1;

protected:
    // One frame further; stops when it is there.
    void FadeTo(float fAlpha, Inactive inactive);
    void Apply(Inactive inactive);
};

class CpAlphaFade : public MaterialFade {
public:
    enum class eAlphaFadeType { FadeIn, FadeOut, FadeMid /* to 0.4 */, CNT };

    // Shows it fully again.
    static void End(const Ref<Object>& go);

    void OnUpdate() override;

    eAlphaFadeType m_Type = eAlphaFadeType::CNT;
    FIELDS(m_Type, m_fFadeSpeed, m_fFadeAlpha)
};

// The same for objects with hidden parts, which fade with the others.
class CpFade : public MaterialFade {
public:
    enum class eFadeType { FadeIn, FadeOut, CNT };

    void OnUpdate() override;

    eFadeType m_Type = eFadeType::CNT;
    FIELDS(m_Type, m_fFadeSpeed, m_fFadeAlpha)
};
