#include "platform/base/Text.h"

namespace {

constexpr char32_t Unreadable = 0xFFFD;

bool IsHighHalf(char32_t character) { return character >= 0xD800 && character < 0xDC00; }
bool IsLowHalf(char32_t character) { return character >= 0xDC00 && character < 0xE000; }

void Append(std::string& text, char32_t character) {
    if (character < 0x80) {
        text += static_cast<char>(character);
        return;
    }
    int length = character < 0x800 ? 2 : character < 0x10000 ? 3 : 4;
    text += static_cast<char>((0xF00 >> length & 0xFF) | character >> 6 * (length - 1));
    for (int i = length - 2; i >= 0; --i) text += static_cast<char>(0x80 | (character >> 6 * i & 0x3F));
}

int UnitsOf(char32_t character) { return character < 0x10000 ? 1 : 2; }
char16_t HighHalfOf(char32_t character) { return static_cast<char16_t>(0xD7C0 + (character >> 10)); }
char16_t LowHalfOf(char32_t character) { return static_cast<char16_t>(0xDC00 | (character & 0x3FF)); }

std::string ChangeCase(std::string_view text, char first, char last) {
    std::string changed(text);
    for (char& c : changed)
        if (c >= first && c <= last) c ^= 0x20;
    return changed;
}

// What the place at the start of a text, "{1:n0}", is filled with, and its length there; none when it is
// no place or has nothing to fill it.
struct Filled {
    std::string text;
    std::size_t length;
};
std::optional<Filled> FillPlace(std::string_view text, std::span<const FormatValue> values) {
    std::size_t index = 0;
    auto [digitsEnd, error] = std::from_chars(text.data() + 1, text.data() + text.size(), index);
    std::size_t end = text.find_first_of("{}", 1);
    if (error != std::errc() || index >= values.size() || end == std::string_view::npos || text[end] == '{')
        return std::nullopt;
    std::string_view name(digitsEnd, text.data() + end);
    std::optional<NumberForm> form;
    if (name.empty())
        form.emplace();
    else if (name[0] == ':')
        form = NumberForm::Find(name.substr(1));
    if (!form) return std::nullopt;
    return Filled{values[index].write(values[index].value, *form), end + 1};
}

}

char32_t TakeCharacter(std::string_view& text) {
    auto byte = [&](std::size_t at) { return static_cast<unsigned char>(text[at]); };
    unsigned char first = byte(0);
    std::size_t length = first < 0x80 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
    char32_t character = length == 1 ? first : first & (0x7F >> length);
    bool readable = length == 1 || (first >= 0xC2 && first < 0xF5 && length <= text.size());
    for (std::size_t i = 1; i < length && readable; ++i) {
        readable = (byte(i) & 0xC0) == 0x80;
        character = character << 6 | (byte(i) & 0x3F);
    }
    constexpr char32_t lowest[] = {0, 0, 0x80, 0x800, 0x10000};
    if (!readable || character < lowest[length] || character > 0x10FFFF) {
        length = 1;
        character = Unreadable;
    }
    text.remove_prefix(length);
    return character;
}

int Len16(std::string_view text) {
    int length = 0;
    while (!text.empty()) length += UnitsOf(TakeCharacter(text));
    return length;
}

std::string Cut16(std::string_view text, int units) {
    std::string_view rest = text;
    while (units > 0 && !rest.empty()) {
        std::size_t before = text.size() - rest.size();
        char32_t character = TakeCharacter(rest);
        units -= UnitsOf(character);
        if (units < 0) {
            std::string cut(text.substr(0, before));
            Append(cut, HighHalfOf(character));
            return cut;
        }
    }
    return std::string(text.substr(0, text.size() - rest.size()));
}

std::u16string ToUtf16(std::string_view text) {
    std::u16string units;
    units.reserve(text.size());
    while (!text.empty()) {
        char32_t character = TakeCharacter(text);
        if (UnitsOf(character) == 2) {
            units += HighHalfOf(character);
            units += LowHalfOf(character);
        } else {
            units += static_cast<char16_t>(character);
        }
    }
    return units;
}

std::string ToUtf8(std::u16string_view units) {
    std::string text;
    text.reserve(units.size());
    for (std::size_t i = 0; i < units.size(); ++i) {
        char32_t character = units[i];
        if (IsHighHalf(character) && i + 1 < units.size() && IsLowHalf(units[i + 1]))
            character = 0x10000 + ((character & 0x3FF) << 10) + (units[++i] & 0x3FF);
        Append(text, character);
    }
    return text;
}

std::string ToLower(std::string_view text) { return ChangeCase(text, 'A', 'Z'); }
std::string ToUpper(std::string_view text) { return ChangeCase(text, 'a', 'z'); }

std::string_view Trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    std::size_t begin = text.find_first_not_of(blanks);
    if (begin == std::string_view::npos) return {};
    return text.substr(begin, text.find_last_not_of(blanks) - begin + 1);
}

std::string Replace(std::string_view text, std::string_view what, std::string_view by) {
    std::string replaced;
    while (!what.empty()) {
        std::size_t found = text.find(what);
        if (found == std::string_view::npos) break;
        replaced.append(text.substr(0, found)).append(by);
        text.remove_prefix(found + what.size());
    }
    return replaced.append(text);
}

List<std::string> Split(std::string_view text, char separator) {
    List<std::string> parts;
    for (std::size_t end; (end = text.find(separator)) != std::string_view::npos; text.remove_prefix(end + 1))
        parts.emplace_back(text.substr(0, end));
    parts.emplace_back(text);
    return parts;
}

List<std::string> SplitLines(std::string_view text) {
    List<std::string> lines;
    while (!text.empty()) {
        std::size_t end = std::min(text.find_first_of("\r\n"), text.size());
        lines.emplace_back(text.substr(0, end));
        text.remove_prefix(end);
        text.remove_prefix(text.starts_with("\r\n") ? 2 : std::min<std::size_t>(text.size(), 1));
    }
    return lines;
}

std::string FillFormat(std::string_view format, std::span<const FormatValue> values) {
    std::string text;
    for (std::size_t open; (open = format.find('{')) != std::string_view::npos;) {
        text.append(format.substr(0, open));
        format.remove_prefix(open);
        std::optional<Filled> filled = FillPlace(format, values);
        text.append(filled ? filled->text : "{");
        format.remove_prefix(filled ? filled->length : 1);
    }
    return text.append(format);
}
