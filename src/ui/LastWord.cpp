#include "ui/LastWord.h"

#include "ui/MsgBox.h"

void LastWord::Tell(std::string_view strMsg, eCmd cmd, std::string_view strTitle) {
    constexpr int InFront = 100;
    if (IsTold()) MsgBox::m_This->m_bLast = false; // there may be news about the end
    MsgBox::Close(true);                           // a question would wait behind it, and come back
    MsgBox::Open(eMsgBoxType::OneButton, strMsg, strTitle, cmd, cmd);
    if (!MsgBox::m_This) return;
    MsgBox::SetCamDepth(InFront);
    MsgBox::m_This->m_bLast = true;
}

bool LastWord::IsTold() { return MsgBox::m_This && MsgBox::m_This->m_bLast; }
