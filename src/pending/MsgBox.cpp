/*
 * Writes the text of boxes and notices to the debug log in place of showing them. No box opens, so
 * bShow() is false and button commands aren't run.
 */
#include "ui/MsgBox.h"

#include "core/debug/CpDebug.h"

void MsgBox::Open(eMsgBoxType, std::string_view strMsg, std::string_view, eCmd, eCmd, std::string_view,
                  std::string_view, std::string_view, int, int, std::string_view, eGrade) {
    CpDebug::Log(strMsg);
}
void MsgBox::Notice(std::string_view strMsg) { CpDebug::Log(strMsg); }
bool MsgBox::bShow() { return false; }
void MsgBox::Close(bool) {}
void MsgBox::ProcBtnCmd(eButton, const Ref<Component>&) {}
