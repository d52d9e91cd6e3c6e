#pragma once

#include "help/CpUI_HelpMsgBox.h"
#include "tour/Windows.h"

// Presses the button of the open window that explains it.
inline void AskAbout(CpUI_HelpMsgBox::eHelpMsgState topic) { Press(eCmd::HelpOpen, static_cast<int>(topic)); }
