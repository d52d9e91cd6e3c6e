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
    m_This->m_fTempTime = 0;
    m_This->m_fLimitTime = fLimit;
    m_This->m_bStart = true;
    return m_This;
}

void CpUI_Connecting::WaitFor(Message reply) {
    if (!Show(true)) return;
    m_This->m_Reply = reply;
    m_This->m_eScreen = UIMgr::CurUIState();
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
    // A fading one must not take down the next.
    m_bStart = false;
    if (bDestroyImmediately) return Destroy(&Owner());
    CpTweenCmd::Active(&Owner(), m_goConnect, false, 0.2f, TimeBase::Real);
    if (m_BG) CpTweenCmd::Alpha(m_BG, 0.2f, 0, 0.2f, Curve::EaseOut, PlayStyle::Once, TimeBase::Real);
    CpTweenCmd::Destroy(&Owner(), 0.42f, TimeBase::Real);
}

void CpUI_Connecting::OnUpdate() {
    if (!m_bStart) return;
    m_fTempTime += Clock::Delta();
    if (m_fTempTime >= m_fLimitTime) Show(false);
}

// A question, its request and the answer follow each other fast. Two shades, one on the other, would let the
// screen flicker, so this one gives way to that of a message box.
void CpUI_Connecting::OnAfterUpdate() {
    if (m_BG) m_BG->Owner().GetAbove<Panel>()->SetAlpha(m_fShade * (1 - MsgBox::Shade()));
}
