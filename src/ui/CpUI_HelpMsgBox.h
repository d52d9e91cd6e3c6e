#pragma once

#include "ui/Window.h"

// Explains a window to the player, a topic for each.

class CpUI_HelpMsgBox : public Window<CpUI_HelpMsgBox> {
public:
    static void Show(bool bShow, int HelpState, int nValue);
};
