/*
 * Listens to the input field on its own object and passes each change on with the previous length.
 */
#include "ui/CpUI_InputListener.h"

REGISTER(CpUI_InputListener)

void CpUI_InputListener::OnCreated() {
    m_UIInput = Owner().Get<InputField>();
    m_UIInput->onChange = [this] { OnInputChanged(); };
}

void CpUI_InputListener::OnInputChanged() {
    if (!onInput) return;
    onInput(m_UIInput, m_nStrLen);
    // Measured after the call, because onInput may have changed the text.
    m_nStrLen = Len16(m_UIInput->Text());
}
