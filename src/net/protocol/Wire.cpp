#include "net/protocol/Wire.h"

std::string ReadText(std::span<const std::byte> units) {
    std::u16string text(units.size() / sizeof(char16_t), 0);
    std::memcpy(text.data(), units.data(), units.size());
    return ToUtf8(text.substr(0, text.find(u'\0')));
}

void WriteText(std::string_view text, std::span<std::byte> units) {
    std::u16string utf16 = ToUtf16(text);
    utf16.resize(units.size() / sizeof(char16_t));
    utf16.back() = 0;
    std::memcpy(units.data(), utf16.data(), units.size());
}
