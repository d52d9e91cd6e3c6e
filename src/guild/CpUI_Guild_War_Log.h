#pragma once

#include "ui/Window.h"

// Who has fought in the guild war.

class CpUI_Guild_War_Log : public Window<CpUI_Guild_War_Log> {
public:
    static void Show(bool bShow);
};
