#pragma once

#include "quests/Tutorial.h"
#include "ui/Window.h"

// What helps after a defeat at one of the first gates. It takes the place of the result.

class CpUI_Tutorial_Lose : public Window<CpUI_Tutorial_Lose> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Tutorial_Lose", .eRoot = eUIRoot::Normal, .vPos{0, 0, -150}, .bFadeIn = false};

    // Hiding also drops what hasn't been shown yet.
    static void Show(bool bShow, Tutorial::eLoseType type = {});

    Ref<Object> m_utBG, m_goBtn;
    FIELDS(m_utBG, m_goBtn)
};
