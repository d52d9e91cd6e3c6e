/*
 * Shows queued messages in one window, one after the other. Open adds a text and, if no window is
 * there, starts ShowNext; from then on OnUpdate counts the time and either calls ShowNext again or
 * closes the window once the queue is empty.
 */
#include "ui/CenterBox.h"

#include "core/Utility.h"
#include "player/Forgets.h"
#include "ui/CpTweenCmd.h"

REGISTER(CenterBox)

static constexpr Vec3 Above{0, 100, 0};
static std::deque<std::string> m_Waiting; // outlive the box, which goes with all windows
static const Forgets forgets{[] { m_Waiting.clear(); }};

void CenterBox::Open(std::string_view strMsg) {
    // The text on show has already left the queue, so the same one can wait again behind it.
    if (std::ranges::find(m_Waiting, strMsg) == m_Waiting.end()) m_Waiting.emplace_back(strMsg);
    if (!m_This && Window::Open()) m_This->ShowNext();
}

void CenterBox::ShowNext() {
    constexpr float Slide = 0.2f, Leave = 2.2f;
    constexpr auto Once = PlayStyle::Once;
    m_fDtTime = 0;
    // The queue must not be empty here; Open has just filled it, and OnUpdate tests it.
    Utility::SetTextWithFont(m_ulMsg, m_Waiting.front());
    m_Waiting.pop_front();
    m_usBox->SetWidth(static_cast<float>(m_ulMsg->Width() + 50));
    m_usBox->SetHeight(static_cast<float>(m_ulMsg->Height() + 20));
    // In a fast battle the last message isn't on its way out yet, and would take this one along.
    Destroy(Ref<Component>(m_goParent->Get<CpTweenCmd>()));
    m_goParent->SetPosition(Above);
    CpTweenCmd::Position(m_goParent, Slide, {0, 0, 0}, 0, Curve::EaseIn, Once, TimeBase::Real);
    CpTweenCmd::SetAlpha(&Owner(), m_goParent, Slide, 1, 0.4f, 0, Curve::EaseIn, Once, TimeBase::Real);
    CpTweenCmd::Position(m_goParent, Slide, Above, Leave, Curve::EaseOut, Once, TimeBase::Real);
    CpTweenCmd::Alpha(m_goParent, Slide, 0, Leave, Curve::EaseOut, Once, TimeBase::Real);
}

void CenterBox::OnUpdate() {
    // At normal speed the way out ends at 2.2 + 0.2 = 2.4 seconds, just before this.
    constexpr float Duration = 2.5f;
    m_fDtTime += Clock::Delta();
    if (m_fDtTime < Duration) return;
    if (m_Waiting.empty())
        Close(true);
    else
        ShowNext();
}
