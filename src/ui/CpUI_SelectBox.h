#pragma once

#include "platform/ui/InputField.h"
#include "ui/Window.h"

// Asks how many pieces of a stack the player wants to use:
//
//     CpUI_SelectBox::Show([serial] { return CountOf(serial); },
//                          [serial](int nCount) { Feed(serial, nCount); });

class CpUI_SelectBox : public Window<CpUI_SelectBox> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "SelectBox", .vPos{0, 0, -60}, .bFadeIn = false};

    // How many there are is asked again with every change; select gets no more than that, and never 0.
    static void Show(std::function<int()> available, std::function<void(int nCount)> select);
    // OK
    static void Select();
    static void Cancel();
    static void Leave() { Cancel(); }

    // Whatever is typed becomes a number of pieces that there are.
    static void KeepCount(const Ref<InputField>& input, int nAvailable);

    void OnCreated() override;

    Ref<Object> m_goPopUp;
    Ref<InputField> m_upInput;
    FIELDS(m_goPopUp, m_upInput)

private:
    std::function<int()> m_Available;
    std::function<void(int nCount)> m_Select;
};
