#pragma once

#include "platform/ui/Touch.h"
#include "platform/ui/Widget.h"

// What the player presses. It stands beside a collider, darkens as long as letting go would be a click, and
// more so while it is disabled.
//
//     m_Close->onClick = [] { CpUI_Sample::Show(false); };
//     <Button onClick="Close"/>      calls Close of the nearest component above that has it
//     <Button onClick="ShowTab 2"/>  the same with a number or a text

class Button : public Component, public TouchListener {
public:
    std::function<void()> onClick;

    // Whether it darkens while it is pressed.
    void SetTinted(bool tinted) { m_tinted = tinted; }

    void SetEnabled(bool enabled) override;
    void OnCreated() override { ShowPressed(false); }
    void OnPress(const TouchInfo&) override { ShowPressed(true); }
    void OnDrag(const TouchInfo&) override { ShowPressed(Touch::WouldClick()); }
    void OnRelease(const TouchInfo&) override { ShowPressed(false); }
    void OnClick(const TouchInfo&) override;

    FIELDS(m_shown, m_tinted, m_onClick)

private:
    void ShowPressed(bool pressed);

    Ref<Widget> m_shown; // the widget here, or the first one below, unless the template names another
    bool m_tinted = true;
    std::string m_onClick;
    bool m_isPressed = false;
    Color m_bright;
    std::optional<Color> m_dark; // what it has given the widget instead
};
