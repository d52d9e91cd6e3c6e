#include "ui/Connecting.h"

#include "core/debug/CpDebug.h"
#include "platform/ui/Panel.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"

REGISTER(CpUI_Connecting)

Ref<CpUI_Connecting> CpUI_Connecting::Show(bool bShow, float fLimit, bool bDestroyImmediately) {
    if (!bShow) {
        if (m_This) std::exchange(m_This, nullptr)->Hide(bDestroyImmediately);
        return {};
    }
    if (!Open()) return {};
    m_This->m_Reply = {};
    m_This->m_bAnswered = m_This->m_bHolds = false;
    m_This->m_fSeenFrom = std::min(m_This->m_fSeenFrom, Clock::RealTime());
    m_This->m_fTempTime = 0;
    m_This->m_fLimitTime = fLimit;
    m_This->m_bStart = true;
    return m_This;
}

void CpUI_Connecting::WaitFor(Message reply, float fLimit) {
    constexpr float UntilSeen = 0.5f;
    float fSeenFrom = m_This ? m_This->m_fSeenFrom : Clock::RealTime() + UntilSeen;
    if (m_This && !m_This->m_bHolds) fLimit = std::max(fLimit, m_This->m_fLimitTime);
    if (!Show(true, fLimit)) return;
    m_This->m_Reply = reply;
    m_This->m_eScreen = UIMgr::CurUIState();
    m_This->m_fSince = Clock::RealTime();
    m_This->m_fSeenFrom = fSeenFrom;
    m_This->OnAfterUpdate();
}

void CpUI_Connecting::HoldFor(Message reply, float fLimit) {
    WaitFor(reply);
    if (!m_This) return;
    m_This->m_fLimitTime = fLimit;
    m_This->m_bHolds = true;
}
void CpUI_Connecting::EndHold(Message reply) {
    if (IsFor(reply)) Show(false);
}

void CpUI_Connecting::Answer(Message reply) {
    if (!IsFor(reply)) return;
    m_This->m_bAnswered = true;
    m_This->m_Reply = {}; // its receiver may ask for the same again
}
void CpUI_Connecting::EndAnswered() {
    if (IsShow() && m_This->m_bAnswered) Show(false);
}

void CpUI_Connecting::HideFor(Message reply) {
    if (IsShow() && m_This->m_Reply.value_or(reply) == reply) Show(false);
}

void CpUI_Connecting::GiveUp(LINE line) {
    if (!IsShow() || m_This->m_bHolds) return;
    if (m_This->m_Reply && m_This->m_Reply->Line() == line) Show(false);
}

void CpUI_Connecting::OnCreated() {
    if (m_BG) {
        m_fShade = m_BG->Owner().GetAbove<Panel>()->Alpha();
        m_BG->SetAlpha(0.5f);
        CpTweenCmd::Alpha(m_BG, 0.3f, 1);
    } else {
        CpDebug::Log("m_BG is null");
    }
    m_goConnect->SetActive(true);
}

void CpUI_Connecting::Hide(bool bDestroyImmediately) {
    // A fading one must neither take down the next nor hold the player.
    m_bStart = false;
    WindowSteps::IgnoreTouches(&Owner());
    if (bDestroyImmediately || Clock::RealTime() < m_fSeenFrom) return Destroy(&Owner());
    CpTweenCmd::Active(&Owner(), m_goConnect, false, 0.2f, TimeBase::Real);
    if (m_BG) CpTweenCmd::Alpha(m_BG, 0.2f, 0, 0.2f, Curve::EaseOut, PlayStyle::Once, TimeBase::Real);
    CpTweenCmd::Destroy(&Owner(), 0.42f, TimeBase::Real);
}

// Game time may stand still while the player waits for a reply.
bool CpUI_Connecting::IsOver() const {
    float fWaited = m_Reply && !m_bHolds ? Clock::RealTime() - m_fSince : m_fTempTime;
    return fWaited >= m_fLimitTime;
}

void CpUI_Connecting::OnUpdate() {
    if (!m_bStart) return;
    m_fTempTime += m_bHolds ? Clock::RealDelta() : Clock::Delta();
    if (IsOver()) Show(false);
}

// A question, its request and the answer follow each other fast. Two shades, one on the other, would let the
// screen flicker, so this one gives way to that of a message box.
void CpUI_Connecting::OnAfterUpdate() {
    constexpr float FadeTime = 0.3f;
    float fSeen = std::clamp((Clock::RealTime() - m_fSeenFrom) / FadeTime, 0.0f, 1.0f);
    if (m_bStart) m_goConnect->SetActive(fSeen > 0);
    if (m_BG) m_BG->Owner().GetAbove<Panel>()->SetAlpha(fSeen * m_fShade * (1 - MsgBox::Shade()));
}
