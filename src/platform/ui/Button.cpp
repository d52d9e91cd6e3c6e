/*
 * Passes clicks on to the handlers and darkens a widget while it is pressed or disabled,
 * remembering the bright colour to return to.
 */
#include "platform/ui/Button.h"

REGISTER(Button)

static constexpr Color Pressed{0.7f, 0.7f, 0.7f, 1};
static constexpr Color Disabled{0.5f, 0.5f, 0.5f, 1};

void Button::SetEnabled(bool enabled) {
    Component::SetEnabled(enabled);
    if (!Owner().IsTemplate()) ShowPressed(m_isPressed);
}

void Button::OnClick(const TouchInfo&) {
    if (!m_onClick.empty()) Owner().CallAbove(m_onClick);
    // A copy is called, so that the handler may replace onClick while it runs.
    if (auto clicked = onClick) clicked();
}

// What the game changes in the meantime, its colour or how far it has faded, is kept.
void Button::ShowPressed(bool pressed) {
    m_isPressed = pressed;
    bool isDark = !IsEnabled() || (pressed && m_tinted);
    if (!isDark && !m_dark) return;
    Ref<Widget> widget = m_shown ? m_shown : Owner().GetBelow<Widget>();
    if (!widget) return;

    Color now = widget->Tint();
    // Alpha is left out of the comparison: a white button darkened to 0.7 and meanwhile faded to
    // half is still ours, and returns to white at half alpha. Any other colour becomes the new
    // bright one.
    bool isOurs = m_dark && *m_dark == Color{now.r, now.g, now.b, m_dark->a};
    if (!isOurs) m_bright = now;
    m_bright.a = now.a;
    m_dark.reset();
    if (isDark) m_dark = m_bright * (IsEnabled() ? Pressed : Disabled);
    widget->SetTint(m_dark ? *m_dark : m_bright);
}
