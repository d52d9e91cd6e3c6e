#pragma once

#include "platform/base/Numbers.h"

// Texts are UTF-8. Lengths, limits and cuts count the 16-bit units of UTF-16 all the same, as the server
// does. A cut may leave half of a pair; the half keeps three bytes of its own, and no conversion fails on it.

int Len16(std::string_view text);
// The first units of a text, all of it when it has no more.
std::string Cut16(std::string_view text, int units);

// Also the way to walk through a text: for (char16_t unit : ToUtf16(strName))
std::u16string ToUtf16(std::string_view text);
std::string ToUtf8(std::u16string_view units);

// Takes off the character that a text begins with. A byte that belongs to none reads as U+FFFD; a lone half
// of a pair is a character.
char32_t TakeCharacter(std::string_view& text);

// For the names of bundles and models: only A to Z change.
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);

// Without the blanks and line breaks around it.
std::string_view Trimmed(std::string_view text);
std::string Replace(std::string_view text, std::string_view what, std::string_view by);
// Every separator counts: "a,,b" has three parts, an empty text one.
List<std::string> Split(std::string_view text, char separator);
// A line ends with a carriage return, a line feed or both; the last one needs neither.
List<std::string> SplitLines(std::string_view text);

// Whatever can fill a place of a format: a text, or anything that ToText writes.
struct FormatValue {
    const void* value;
    std::string (*write)(const void* value, const NumberForm& form);

    template <class T> FormatValue(const T& value) : value(&value), write(Write<T>) {}

private:
    template <class T> static std::string Write(const void* value, const NumberForm& form) {
        const T& typed = *static_cast<const T*>(value);
        if constexpr (std::convertible_to<const T&, std::string_view>)
            return std::string(std::string_view(typed));
        else if constexpr (requires { ToText(typed, form); })
            return ToText(typed, form);
        else
            return ToText(typed);
    }
};

std::string FillFormat(std::string_view format, std::span<const FormatValue> values);

// Fills {0}, {1:n0}, {2:00} and the like in one pass, see Numbers.h for the forms. The format may come from
// anywhere: a place without a value, an unknown form and any other brace stay as they are written.
//
//     Format(KW::Get("STR_MSG_CARDCLEAR00"), nCost)
template <class... Values> std::string Format(std::string_view format, const Values&... values) {
    return FillFormat(format, std::initializer_list<FormatValue>{values...});
}
