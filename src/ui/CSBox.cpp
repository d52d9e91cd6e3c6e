/*
 * Opens the window and sets its text; a call while it is open keeps the first description.
 */
#include "ui/CSBox.h"

#include "core/Utility.h"
#include "data/KW.h"

REGISTER(CSBox)

void CSBox::Open(std::string_view desc) {
    constexpr float GrowTime = 0.2f;
    if (m_This || !Window::Open()) return;
    UIMgr::seScale(&m_This->Owner(), true, GrowTime);
    Utility::SetTextWithFont(m_This->m_ulDesc, desc.empty() ? KW::Get("STR_COMING_24_1") : desc);
}
