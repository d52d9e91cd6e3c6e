/*
 * Opens, closes and answers the one message box. Open does nothing while a box with m_bLast
 * stands; otherwise it takes over the shade of the last box, closes that one, makes a new window
 * and leaves texts and layout to FillMsgBox. A press comes in through ProcBtnCmd, which runs the
 * button's command with the box still open and afterwards closes the box if it is still the open
 * one. m_This is the open box, m_Last the one opened most recently, which may still be fading.
 */
#include "ui/MsgBox.h"

#include "platform/tasks/Clock.h"
#include "platform/tasks/MainThread.h"
#include "platform/ui/Panel.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBoxContent.h"
#include "ui/News.h"
#include "ui/commands/CpCmd.h"

REGISTER(MsgBox)

static constexpr float FadeTime = 0.2f;
// Twice the fade, so that the box is gone from sight before it is destroyed.
static constexpr float CloseTime = 0.4f;

void MsgBox::Ask(std::string_view strMsg, eCmd yes, std::initializer_list<int> aValue,
                 const Ref<Component>& component) {
    Open(eMsgBoxType::TwoButton, strMsg, "default", yes);
    if (!m_This) return;
    std::ranges::copy(aValue, Btn()[eButton::Left].aCmdValue.begin());
    Btn()[eButton::Left].cmdComponent = component;
}

void MsgBox::AskForText(std::string_view strMsg, eCmd yes, int nMost, std::string_view strOld) {
    Open(eMsgBoxType::Input, strMsg, "default", yes);
    if (!Input()) return;
    Input()->SetLimit(nMost);
    Input()->SetText(strOld);
}

void MsgBox::Open(eMsgBoxType eType, std::string_view strMsg, std::string_view strTitle, eCmd LbtnCmd,
                  eCmd RbtnCmd, std::string_view LbtnText, std::string_view RbtnText,
                  std::string_view strItemCode, int nItemCnt, int nPrice, std::string_view strIconCode,
                  eGrade eItemGrade) {
    if (m_This && m_This->m_bLast) return;
    // The screen stays as dark as the last box leaves it; otherwise it would flash between the two.
    float fAlpha = Shade();
    // With m_Last empty, the Destroy below can't reach the question that was put aside.
    if (News::PutQuestionAside()) m_Last = nullptr;
    Close(true);
    // Dev ends here, with the old box closed and no new one.
    if (eType == eMsgBoxType::Dev || !Window::Open()) return;
    if (m_Last) Destroy(&m_Last->Owner()); // it was fading
    m_Last = m_This;
    MsgBox& box = *m_This;
    box.m_fSince = Clock::RealTime();
    box.Owner().Get<Panel>()->SetAlpha(fAlpha);
    UIMgr::seFade(&box.Owner(), true, FadeTime);
    UIMgr::seScale(box.m_Box, true, FadeTime);
    FillMsgBox(box, {eType, strMsg, strTitle, LbtnCmd, RbtnCmd, LbtnText, RbtnText, strItemCode, nItemCnt,
                     nPrice, strIconCode, eItemGrade});
}

// The open box comes first, then the one that still fades; with neither, nothing is dark.
float MsgBox::Shade() {
    Ref<MsgBox> last = m_This ? m_This : m_Last;
    return last ? last->Owner().Get<Panel>()->Alpha() : 0;
}

void MsgBox::Close(bool bNoDelay) {
    if (m_This && !m_This->m_bLast) m_This->_Close(bNoDelay);
}

void MsgBox::_Close(bool bNoDelay) {
    // Cleared first, so that bShow is false and a new box can open while this one fades.
    m_This = nullptr;
    MainThread::Post(News::BringQuestionBack);
    if (bNoDelay) return Destroy(&Owner());
    WindowSteps::IgnoreTouches(&Owner());
    UIMgr::seFade(&Owner(), false, FadeTime);
    UIMgr::seScale(m_Box, false, FadeTime);
    CpTweenCmd::Destroy(&Owner(), CloseTime, TimeBase::Real);
}

void MsgBox::ProcBtnCmd(eButton button, const Ref<Component>& component) {
    Ref<MsgBox> box = As<MsgBox>(component);
    if (!box || box != m_This) return; // one that fades has had its press
    // A copy, for the command may close the box and destroy its buttons with it.
    const BUTTON pressed = box->m_aBtn[button];
    if (pressed.cmd != eCmd::CloseMsgBox) {
        m_AskedAt = box->m_fSince;
        CpCmd::ProcessCmd(pressed.cmd, pressed.aCmdValue, pressed.cmdStrValue, pressed.cmdComponent);
        m_AskedAt.reset();
    }
    // The command may have closed it, or opened the next one.
    if (box && box == m_This) box->_Close(false);
}

static bool HasOneButton() {
    // FillMsgBox switches the middle button on only for boxes with one button.
    Ref<Object> only = MsgBox::Getbutton(MsgBox::eButton::Middle);
    return only && only->IsActiveSelf();
}
bool MsgBox::PressOnlyButton() {
    if (!HasOneButton()) return false;
    ProcBtnCmd(eButton::Middle, m_This);
    return true;
}
bool MsgBox::IsOnlyButtonWayOn() { return HasOneButton() && Btn()[eButton::Middle].cmd != eCmd::CloseMsgBox; }

Ref<Object> MsgBox::Getbutton(eButton type) {
    return m_This && type >= eButton::Left && type < eButton::CNT ? m_This->m_aBtn[type].gameObject : nullptr;
}

Ref<InputField> MsgBox::Input() { return m_This ? m_This->m_Input : nullptr; }

std::string MsgBox::GetStringLabel() {
    Ref<InputField> input = Input();
    return input ? input->Text() : "";
}

void MsgBox::SetCamDepth(int nDepth) {
    if (m_This && m_This->m_Cam) m_This->m_Cam->SetDepth(static_cast<float>(nDepth));
}
