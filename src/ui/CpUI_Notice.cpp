/*
 * Shows a queue of texts one after another in a window. Show opens it and fills the queue by the
 * type of notice; OnUpdate takes the next text from the front each time more than 5 seconds have
 * passed.
 */
#include "ui/CpUI_Notice.h"

#include "data/KW.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Notice)

Ref<CpUI_Notice> CpUI_Notice::Show(bool bShow, std::string_view strDesc, int nMinitue, eNoticeType eType) {
    if (!bShow) Close(true);
    if (!bShow || !Open()) return {};
    if (eType == eNoticeType::Manual) m_This->m_aText = {std::string(strDesc)};
    if (eType == eNoticeType::Auto)
        m_This->m_aText = {std::string(KW::Get("STR_MESSAGE_28_01")),
                           Format(KW::Get("STR_MESSAGE_28_02"), nMinitue),
                           std::string(KW::Get("STR_MESSAGE_28_03"))};
    return m_This;
}

void CpUI_Notice::OnUpdate() {
    constexpr float Duration = 5;
    m_fTime += Clock::Delta();
    if (m_fTime <= Duration) return;
    m_fTime = 0;
    // The last text also gets its full time, as the window closes only on the round after it.
    if (m_aText.empty()) return Close(true);
    CpTweenCmd::Alpha(&Owner(), 0.3f, 1);
    m_ulNotice->SetText(m_aText.front());
    m_aText.pop_front();
}
