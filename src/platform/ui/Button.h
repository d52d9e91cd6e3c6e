#pragma once

#include "platform/ui/Touch.h"
#include "platform/ui/Widget.h"

// What the player presses. It stands beside a collider, darkens while a finger is on it, and more so while it
// is disabled.
//
//     m_Close->onClick = [] { CpUI_Sample::Show(false); };
//     <Button onClick="Close"/>  calls Close of the nearest component above that has it

class Button : public Component, public TouchListener {
public:
    std::function<void()> onClick;

    // Whether it darkens while it is pressed.
    void SetTinted(bool tinted) { m_tinted = tinted; }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnPress(const TouchInfo&) override;
    void OnRelease(const TouchInfo&) override;
    void OnClick(const TouchInfo&) override;

    FIELDS(m_shown, m_tinted, m_onClick)

private:
    void ShowTint(const Color& tint);

    Ref<Widget> m_shown; // the widget here, or the first one below, unless the template names another
    bool m_tinted = true;
    std::string m_onClick;
    Color m_untinted;
    std::optional<Color> m_shownTint;
};
