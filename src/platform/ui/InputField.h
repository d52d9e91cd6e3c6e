#pragma once

#include "platform/input/Input.h"
#include "platform/ui/Label.h"
#include "platform/ui/Touch.h"

// Where the player types: a name, a number, a password, a message. Touched, it takes the keyboard until the
// player confirms or touches something else; the Tab key leads to the next one in the same panel. A number
// begins anew: its first digit takes the place of what stood there. The field stands on a widget with a
// collider; a text that is longer than that widget shows its end. Before a limit cuts it, a count of its
// letters tells the player.

class InputField : public Component, public TouchListener {
public:
    const std::string& Text() const { return m_text; }
    // An equal text, and a change made inside onChange, is no news to anybody.
    void SetText(std::string_view text);
    // What stands there while there is no text.
    void SetPlaceholder(std::string_view text);
    Ref<Label> OwnLabel() const { return m_label; }

    // In 16-bit units; 0 for no limit.
    int Limit() const { return m_limit; }
    void SetLimit(int units);
    void SetKeyboard(Keyboard keyboard) { m_keyboard = keyboard; }
    // A password shows as stars.
    void SetSecret(bool secret);

    void Select();
    void Deselect();
    bool IsSelected() const;

    std::function<void()> onChange;
    std::function<void()> onSubmit;

    void OnCreated() override;
    void OnUpdate() override;
    void OnDisabled() override;
    void OnClick(const TouchInfo&) override { Select(); }

    // The last two call the nearest component above that has the operation, as buttons do.
    FIELDS(m_label, m_count, m_text, m_placeholder, m_limit, m_keyboard, m_secret, m_onChange, m_onSubmit)

private:
    std::string WithinLimit(std::string_view text) const;
    void Take(std::string_view typed);
    void GoToNext(std::string_view typed);
    void Submit();
    void Show();
    void ShowFitting(std::string_view text);
    void ShowCount();
    int RoomForText() const;

    Ref<Label> m_label;
    Ref<Label> m_count; // at the right end
    std::string m_text;
    std::string m_placeholder;
    int m_limit = 0;
    Keyboard m_keyboard = Keyboard::Standard;
    bool m_secret = false;
    std::string m_onChange;
    std::string m_onSubmit;
    bool m_isTelling = false;
    bool m_beginsAnew = false; // with the next letter; what stands there is pale
};
