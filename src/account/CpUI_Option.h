#pragma once

#include "ui/Window.h"

// The window of the options.

class CpUI_Option : public Window<CpUI_Option> {
public:
    static void ShowLanguageList(bool bShow);
    Ref<Object> m_goLanguage;
};
