#include "ui/LastWord.h"

#include "ui/MsgBox.h"

static Ref<MsgBox> box;

void LastWord::Tell(std::string_view strMsg, eCmd cmd, std::string_view strTitle) {
    constexpr int InFront = 100;
    box = nullptr;       // there may be news about the end
    MsgBox::Close(true); // a question would wait behind it, and come back
    MsgBox::Open(eMsgBoxType::OneButton, strMsg, strTitle, cmd, cmd);
    MsgBox::SetCamDepth(InFront);
    box = MsgBox::m_This;
}

bool LastWord::IsTold() { return box && box == MsgBox::m_This; }
void LastWord::Press() { MsgBox::ProcBtnCmd(MsgBox::eButton::Middle, box); }
