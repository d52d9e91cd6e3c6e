#pragma once

#include "ui/Window.h"

// The window of the quests.

class CpUI_Quest : public Window<CpUI_Quest> {
public:
    static void Show(bool bShow, int nState, bool bDestroyImmediately);
};
