#include "platform/ui/Button.h"

REGISTER(Button)

static constexpr Color Pressed{0.7f, 0.7f, 0.7f, 1};
static constexpr Color Disabled{0.5f, 0.5f, 0.5f, 1};

void Button::OnEnabled() { ShowTint({}); }

void Button::OnDisabled() {
    if (!IsEnabled() && !IsGone()) ShowTint(Disabled);
}

void Button::OnPress(const TouchInfo&) {
    if (m_tinted) ShowTint(Pressed);
}

void Button::OnRelease(const TouchInfo&) {
    if (IsEnabled()) ShowTint({});
}

void Button::OnClick(const TouchInfo&) {
    if (!m_onClick.empty()) Owner().CallAbove(m_onClick);
    if (auto clicked = onClick) clicked();
}

// What the game changes in the meantime, its colour or how far it has faded, is kept.
void Button::ShowTint(const Color& tint) {
    Ref<Widget> widget = m_shown ? m_shown : Owner().GetBelow<Widget>();
    if (!widget) return;
    Color now = widget->Tint();
    auto looksLike = [&](const Color& color) { return color == Color{now.r, now.g, now.b, color.a}; };
    if (!m_shownTint || !looksLike(*m_shownTint)) m_untinted = now;
    m_untinted.a = now.a;
    m_shownTint = m_untinted * tint;
    widget->SetTint(*m_shownTint);
}
