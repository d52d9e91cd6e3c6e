#include "ui/MsgBox.h"

#include "core/debug/CpDebug.h"

void MsgBox::Notice(std::string_view strMsg) { CpDebug::Log(strMsg); }

bool MsgBox::bShow() { return false; }
void MsgBox::Close(bool) {}
void MsgBox::ProcBtnCmd(eButton, const Ref<Component>&) {}
