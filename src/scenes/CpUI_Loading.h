#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// Covers the screen while a scene is loaded: a picture with a tip, or one of the heroes.

class CpUI_Loading : public Window<CpUI_Loading> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Loading",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -650},
                                     .bFadeIn = false,
                                     .bStays = true};

    enum class eLoadingType { Char, Tutorial };
    // One that is open stays as it is. Closing it, it can be seen for half a second at least.
    static Ref<CpUI_Loading> Show(bool bShow, eLoadingType type = eLoadingType::Char, bool bGage = false);

    Ref<Picture> m_texBG;
    Ref<Object> m_goGage; // hidden unless somebody fills the gauge
    Ref<Sprite> m_usGage;
    Ref<Label> m_ulDiscription;
    FIELDS(m_texBG, m_goGage, m_usGage, m_ulDiscription)

private:
    void UpdateUI(eLoadingType type);

    static inline float m_ShowTime = 0;
};
