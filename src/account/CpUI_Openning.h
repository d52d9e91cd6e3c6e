#pragma once

#include "ui/Window.h"

// The opening story.

class CpUI_Openning : public Window<CpUI_Openning> {
public:
    static void Show(bool bShow, int nOpenType);
};
