#include "ui/MsgBox.h"

#include "core/debug/CpDebug.h"

void MsgBox::Notice(std::string_view strMsg) { CpDebug::Log(strMsg); }
