/*
 * Edits a line of text while it is selected, which at most one field is at a time. Each frame the
 * selected field takes what was typed, character by character; Enter submits, and Tab hands the
 * rest to the next field of the panel. Changes to the text go through SetText, which applies the
 * limit, refreshes the label and tells the listeners. The label shows the part of the text that
 * fits.
 */
#include "platform/ui/InputField.h"

#include "platform/base/Text.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Typed.h"

REGISTER(InputField)

namespace {

InputField* selected = nullptr; // is running
std::int64_t readUntil = 0;     // the frame whose text the field before has divided with this one

constexpr float CaretSeconds = 0.5f;
constexpr float PlaceholderAlpha = 0.5f;

bool IsLetter(char c) { return c != Input::Erased && c != Input::Tabbed && c != Input::Entered; }

void TakeLastCharacter(std::string& text) {
    // In UTF-8 these are the bytes after a character's first: of the two bytes C3 A9 the loop
    // takes A9, and the line after it takes C3.
    auto belongsToOneBefore = [](char byte) { return (byte & 0xC0) == 0x80; };
    while (!text.empty() && belongsToOneBefore(text.back())) text.pop_back();
    if (!text.empty()) text.pop_back();
}

}

std::string InputField::WithinLimit(std::string_view text) const {
    return m_limit > 0 ? Cut16(text, m_limit) : std::string(text);
}

void InputField::SetText(std::string_view text) {
    std::string allowed = WithinLimit(WhatWasTyped(text));
    if (allowed == m_text) return;
    m_text = std::move(allowed);
    Show();
    // A listener that sets the text again changes it, but is not told a second time; otherwise the
    // two could call each other without end.
    if (std::exchange(m_isTelling, true)) return;
    if (!m_onChange.empty()) Owner().CallAbove(m_onChange);
    if (auto changed = onChange) Guard("change of a text", changed);
    m_isTelling = false;
}

void InputField::SetPlaceholder(std::string_view text) {
    m_placeholder = text;
    Show();
}

void InputField::SetLimit(int units) {
    m_limit = units;
    // Cuts what is already there, and tells the listeners if that changes it.
    SetText(m_text);
}

void InputField::SetSecret(bool secret) {
    m_secret = secret;
    Show();
}

void InputField::Select() {
    if (!IsRunning() || IsSelected()) return;
    // Comes before the new keyboard is asked for, since deselecting withdraws the keyboard.
    if (selected) selected->Deselect();
    selected = this;
    // The first digit typed is to replace the old number instead of being added to it.
    m_beginsAnew = m_keyboard == Keyboard::Numbers;
    Input::WantKeyboard(m_keyboard);
    Show();
}

void InputField::Deselect() {
    if (!IsSelected()) return;
    // The selection and the keyboard are given up even when there is no label left to update.
    selected = nullptr;
    m_beginsAnew = false;
    Input::WantKeyboard({});
    if (!m_label) return;
    m_label->ShowCaret(false);
    Show();
}

bool InputField::IsSelected() const { return selected == this; }

void InputField::OnCreated() {
    m_label->SetMarkup(Markup::Show);
    Show();
}

// Keeps the selection from pointing to a field that no longer runs.
void InputField::OnDisabled() { Deselect(); }

void InputField::OnUpdate() {
    if (!IsSelected()) return;
    if (!Input::WantedKeyboard()) return Deselect(); // the player has put it away
    if (readUntil != Clock::Frame()) Take(Input::Typed());
    // After the typed text, so that letters from the frame in which the player presses elsewhere
    // still count.
    for (const Finger& finger : Input::Fingers()) {
        if (finger.pressed && Touch::At(finger.place).Get() != &Owner()) Deselect();
    }
    // Half a second on, half a second off; in real time, so it also blinks while the game is
    // stopped.
    if (IsSelected()) m_label->ShowCaret(std::fmod(Clock::RealTime(), 2 * CaretSeconds) < CaretSeconds);
}

void InputField::Take(std::string_view typed) {
    std::string text = m_text;
    if (!typed.empty() && std::exchange(m_beginsAnew, false)) {
        // With 12 in the field, typing 5 gives 5, but erasing gives 1.
        if (IsLetter(typed.front())) text.clear();
        // Takes back the faded look here, because SetText shows nothing when the same number is
        // typed again.
        Show();
    }
    while (!typed.empty()) {
        char c = typed.front();
        typed.remove_prefix(1);
        if (c == Input::Entered || c == Input::Tabbed) {
            SetText(text);
            if (!IsSelected()) return; // whoever heard of it has closed the window
            return c == Input::Entered ? Submit() : GoToNext(typed);
        }
        if (c == Input::Erased) {
            // Letters beyond the limit were never accepted, so erasing must not be spent on them:
            // with a limit of 3, typing abcd and erasing once leaves ab.
            text = WithinLimit(text);
            TakeLastCharacter(text);
        } else {
            text += c;
        }
    }
    SetText(text);
}

void InputField::GoToNext(std::string_view typed) {
    Ref<Panel> panel = Owner().GetAbove<Panel>();
    if (!panel) return Take(typed);
    List<Ref<InputField>> fields = panel->Owner().GetAllBelow<InputField>(Inactive::Skip);
    // The last field is followed by the first; a field that is alone gets the rest itself.
    auto next = std::ranges::find(fields, Ref<InputField>(this)) + 1;
    Ref<InputField> field = next == fields.end() ? fields.front() : *next;
    field->Select();
    // The next field may have its own update still to come in this frame and would then read the
    // whole input again.
    readUntil = Clock::Frame();
    field->Take(typed);
}

void InputField::Submit() {
    // First, so that a handler may select a field, even this one, without losing it again.
    Deselect();
    if (!m_onSubmit.empty()) Owner().CallAbove(m_onSubmit);
    if (auto submitted = onSubmit) submitted();
}

void InputField::Show() {
    ShowCount();
    bool isEmpty = m_text.empty() && !IsSelected();
    m_label->SetAlpha(isEmpty || m_beginsAnew ? PlaceholderAlpha : 1);
    // A secret text shows one star for each UTF-16 unit, the same measure as the count.
    if (isEmpty)
        ShowFitting(m_placeholder);
    else
        ShowFitting(m_secret ? std::string(ToUtf16(m_text).size(), '*') : m_text);
}

// From a quarter before the end on, and in red at the end, where nothing more is taken.
void InputField::ShowCount() {
    if (!m_count) return;
    constexpr Color Near{0.97f, 0.93f, 0.82f, 1}, Full{1, 0.48f, 0.42f, 1};
    constexpr float Below = 11;
    int letters = static_cast<int>(ToUtf16(m_text).size());
    // With a limit of 20 the count appears at 15, for 60 >= 60, and not yet at 14.
    bool isNear = m_limit > 0 && m_keyboard != Keyboard::Numbers && letters * 4 >= m_limit * 3;
    m_count->Owner().SetActive(isNear);
    if (!isNear) return;
    m_count->SetText(fmt::format("{}/{}", letters, m_limit));
    m_count->SetTint(letters < m_limit ? Near : Full);
    Ref<Widget> frame = Owner().Get<Widget>();
    m_count->Owner().SetX(static_cast<float>(frame->Width()) / 2);
    m_count->Owner().SetY(-static_cast<float>(frame->Height()) / 2 - Below);
}

int InputField::RoomForText() const {
    Ref<Widget> frame = Owner().Get<Widget>();
    // A frame of 200 by 40 leaves 180; without a frame everything fits.
    return frame ? frame->Width() - frame->Height() / 2 : std::numeric_limits<int>::max();
}

// The end of what is being typed, otherwise the beginning.
void InputField::ShowFitting(std::string_view text) {
    int room = RoomForText();
    // Measuring puts the part into the label, so a whole text that fits is already shown, while
    // after the search the label must be set once more.
    auto fits = [&](std::string_view part) {
        m_label->SetText(part);
        return m_label->Width() <= room;
    };
    if (fits(text)) return;

    List<std::string_view> parts; // from the longest to the shortest
    // Steps by whole characters. For abc the parts are abc, bc, c when selected, otherwise ab, a
    // and the empty text once reversed.
    for (std::string_view rest = text; !rest.empty(); TakeCharacter(rest))
        parts.push_back(IsSelected() ? rest : text.substr(0, text.size() - rest.size()));
    if (!IsSelected()) std::reverse(parts.begin(), parts.end());
    // Searches by halves, which needs the parts ordered from long to short and counts on a shorter
    // one not being wider.
    auto fitting = std::partition_point(parts.begin(), parts.end(), [&](auto part) { return !fits(part); });
    m_label->SetText(fitting != parts.end() ? *fitting : std::string_view());
}
