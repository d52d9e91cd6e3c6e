/*
 * Asks for a count in a popup and hands it to the caller's function. Show keeps both callbacks in
 * the one open window; typing runs KeepCount, and OK runs Select, which ends in Cancel just as
 * declining does. Cancel clears m_This at once, while the window still fades.
 */
#include "ui/CpUI_SelectBox.h"

#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_SelectBox)

static constexpr float FadeTime = 0.2f;

void CpUI_SelectBox::Show(std::function<int()> available, std::function<void(int nCount)> select) {
    if (!Open()) return;
    m_This->m_Available = std::move(available);
    m_This->m_Select = std::move(select);
    m_This->m_upInput->SetText(ToText(m_This->m_Available()));
}

void CpUI_SelectBox::OnCreated() {
    UIMgr::seFade(&Owner(), true, FadeTime);
    UIMgr::seScale(m_goPopUp, true, FadeTime);
    m_upInput->onChange = [this] { KeepCount(m_upInput, m_Available()); };
}

// With 12 at hand, "1a5" becomes "15", which is too many and gives "12"; "-5" gives "12" too. An
// empty field stays empty, so that he can type anew.
void CpUI_SelectBox::KeepCount(const Ref<InputField>& input, int nAvailable) {
    std::string strDigits = input->Text();
    bool bNegative = strDigits.find('-') != strDigits.npos;
    std::erase_if(strDigits, [](char c) { return c < '0' || c > '9'; });
    int nCount = 0;
    bool bValid = strDigits.empty() || (ReadValue(strDigits, nCount) && nCount <= nAvailable);
    input->SetText(bValid && !bNegative ? strDigits : ToText(nAvailable));
}

void CpUI_SelectBox::Select() {
    if (!m_This) return;
    int nCount = 0;
    ReadValue(m_This->m_upInput->Text(), nCount);
    // There may be fewer by now than at the last change.
    nCount = std::min(nCount, m_This->m_Available());
    if (nCount > 0) m_This->m_Select(nCount); // still open, so that nobody asks again
    Cancel();
}

void CpUI_SelectBox::Cancel() {
    if (!m_This) return;
    UIMgr::seFade(&m_This->Owner(), false, FadeTime);
    UIMgr::seScale(m_This->m_goPopUp, false, FadeTime);
    CpTweenCmd::Destroy(&m_This->Owner(), FadeTime, TimeBase::Real);
    m_This = nullptr;
}

void Cmd_UU_SelectBox(int nValue) { nValue == 0 ? CpUI_SelectBox::Select() : CpUI_SelectBox::Cancel(); }
