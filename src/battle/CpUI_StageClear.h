#pragma once

#include "ui/Window.h"

// Celebrates a stage that has been cleared, and leads on.

class CpUI_StageClear : public Window<CpUI_StageClear> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "StageClear", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    static void Show(bool bShow, bool bDestroyImmediately);

    Ref<Object> button_next, button_explore;
    FIELDS(button_next, button_explore)
};
