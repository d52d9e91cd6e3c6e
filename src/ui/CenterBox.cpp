#include "ui/CenterBox.h"

#include "core/Utility.h"
#include "ui/CpTweenCmd.h"

REGISTER(CenterBox)

static constexpr Vec3 Above{0, 100, 0};

void CenterBox::Open(std::string_view strMsg) {
    if (!m_This) m_MsgList.clear(); // the box has gone with all others
    auto waiting = m_MsgList.begin() + (m_MsgList.empty() ? 0 : 1);
    if (std::find(waiting, m_MsgList.end(), strMsg) == m_MsgList.end()) m_MsgList.emplace_back(strMsg);
    if (!m_This && Window::Open()) m_This->ShowFirst();
}

void CenterBox::ShowFirst() {
    constexpr float Slide = 0.2f, Leave = 2.2f;
    constexpr auto Once = PlayStyle::Once;
    m_fDtTime = 0;
    Utility::SetTextWithFont(m_ulMsg, m_MsgList.front());
    m_usBox->SetWidth(static_cast<float>(m_ulMsg->Width() + 50));
    m_usBox->SetHeight(static_cast<float>(m_ulMsg->Height() + 20));
    m_goParent->SetPosition(Above);
    CpTweenCmd::Position(m_goParent, Slide, {0, 0, 0}, 0, Curve::EaseIn, Once, TimeBase::Real);
    CpTweenCmd::SetAlpha(&Owner(), m_goParent, Slide, 1, 0.4f, 0, Curve::EaseIn, Once, TimeBase::Real);
    CpTweenCmd::Position(m_goParent, Slide, Above, Leave, Curve::EaseOut, Once, TimeBase::Real);
    CpTweenCmd::Alpha(m_goParent, Slide, 0, Leave, Curve::EaseOut, Once, TimeBase::Real);
}

void CenterBox::OnDestroyed() {
    if (!m_This && !m_MsgList.empty()) m_MsgList.pop_front();
}

void CenterBox::OnUpdate() {
    constexpr float Duration = 2.5f;
    m_fDtTime += Clock::Delta();
    if (m_fDtTime < Duration) return;
    m_MsgList.pop_front();
    if (m_MsgList.empty())
        Close(true);
    else
        ShowFirst();
}
