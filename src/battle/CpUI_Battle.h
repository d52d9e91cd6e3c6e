#pragma once

#include "ui/Window.h"

// What lies over the battlefield: the heroes' skills, the stage and its clock.

class CpUI_Battle : public Window<CpUI_Battle> {
public:
    // After a change of language.
    static void UpdateUI_KW();
};
