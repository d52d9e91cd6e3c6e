#pragma once

#include "platform/ui/InputField.h"

// Tells a window of each change of a text that the player types, and how long the text was before:
//
//     CpUI_InputListener::Get(m_uiSerial)->onInput = onInputAuthCode;

class CpUI_InputListener : public Component {
public:
    // The one of this field, made when there is none.
    static Ref<CpUI_InputListener> Get(const Ref<InputField>& input) {
        return input->Owner().GetOrAdd<CpUI_InputListener>();
    }

    // May change the text.
    std::function<void(const Ref<InputField>& input, int nStrLen)> onInput;

    void OnCreated() override;

private:
    void OnInputChanged();

    Ref<InputField> m_UIInput;
    int m_nStrLen = 0;
};
