#include "ui/Connecting.h"

#include "core/debug/CpDebug.h"
#include "platform/render/Canvas.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Connecting)

void CpUI_Connecting::OnCreated() {
    if (!m_BG) CpDebug::Log("m_BG is null");
}

Ref<CpUI_Connecting> CpUI_Connecting::Show(bool bShow, float fLimit, bool bDestroyImmediately) {
    if (!bShow) {
        Hide(bDestroyImmediately);
        return {};
    }
    if (!Open()) return {};
    m_This->m_fTempTime = 0;
    m_This->m_fLimitTime = fLimit;
    m_This->m_bStart = true;
    return m_This;
}

void CpUI_Connecting::Hide(bool bDestroyImmediately) {
    if (!m_This) return;
    m_This->m_bStart = false;
    Close(bDestroyImmediately);
}

void CpUI_Connecting::OnUpdate() {
    if (!m_bStart) return;
    m_fTempTime += Clock::Delta();
    if (m_fTempTime >= m_fLimitTime) Show(false);
}
