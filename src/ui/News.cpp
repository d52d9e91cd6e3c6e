/*
 * Shows news in passing or in a message box, and lets one open question step aside for a box that
 * news opens. PutQuestionAside hides it and holds it in waiting; BringQuestionBack makes it
 * MsgBox::m_This again, or destroys it when the screen has changed since.
 */
#include "ui/News.h"

#include "platform/input/Input.h"
#include "ui/CenterBox.h"
#include "ui/MsgBox.h"

namespace {

Ref<MsgBox> waiting;
eUI askedAt = eUI::CNT;

bool IsQuestion() { return MsgBox::bShow() && MsgBox::Getbutton(MsgBox::eButton::Left)->IsActiveSelf(); }

}

void News::Tell(std::string_view strMsg) { m_bComing ? CenterBox::Open(strMsg) : MsgBox::Notice(strMsg); }

bool News::IsAsked() { return waiting || IsQuestion(); }

bool News::WouldDisturb() { return !Input::Fingers().empty() || IsAsked() || Input::WantedKeyboard(); }

bool News::PutQuestionAside() {
    // One question at most can wait: while waiting is set, a second one is refused.
    if (!m_bComing || waiting || !IsQuestion()) return false;
    waiting = std::exchange(MsgBox::m_This, nullptr);
    waiting->SetActive(false);
    askedAt = UIMgr::CurUIState();
    return true;
}

// Unless the player has gone elsewhere.
void News::BringQuestionBack() {
    if (MsgBox::bShow() || !waiting) return;
    Ref<MsgBox> question = std::exchange(waiting, nullptr);
    if (askedAt != UIMgr::CurUIState()) return Destroy(&question->Owner());
    question->SetActive(true);
    MsgBox::m_This = question;
}
