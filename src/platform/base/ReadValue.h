#pragma once

// Values as they stand in templates and other text files: "3", "0.5", "true", "120 -40", "FFCC00", "Left".
// False when the text is no such value; the value then stays as it was.

bool ReadValue(std::string_view text, bool& value);
bool ReadValue(std::string_view text, float& value);
bool ReadValue(std::string_view text, std::string& value);
bool ReadValue(std::string_view text, Vec2& value);
bool ReadValue(std::string_view text, Vec3& value);
bool ReadValue(std::string_view text, Vec4& value);
bool ReadValue(std::string_view text, Rect& value);  // x y width height
bool ReadValue(std::string_view text, Color& value); // RRGGBB or RRGGBBAA

std::string_view Trimmed(std::string_view text);

template <class T>
requires(std::integral<T> && !std::same_as<T, bool>) bool ReadValue(std::string_view text, T& value) {
    text = Trimmed(text);
    if (text.starts_with('+')) text.remove_prefix(1);
    T read{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
    if (error != std::errc() || end != text.data() + text.size() || text.empty()) return false;
    value = read;
    return true;
}

// By name or by number.
template <class E>
requires std::is_enum_v<E>
bool ReadValue(std::string_view text, E& value) {
    if (FromName(Trimmed(text), value)) return true;
    std::underlying_type_t<E> number{};
    if (!ReadValue(text, number)) return false;
    value = static_cast<E>(number);
    return true;
}
