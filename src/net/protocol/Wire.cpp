/*
 * Converts between the fixed UTF-16 fields of records and UTF-8 strings, passing the text through
 * the Ghostwriter functions where they are set.
 */
#include "net/protocol/Wire.h"

#include "net/protocol/Ghostwriter.h"
#include "platform/ui/Typed.h"

std::string ReadText(std::span<const std::byte> units) {
    std::u16string text(units.size() / sizeof(char16_t), 0);
    std::memcpy(text.data(), units.data(), units.size());
    // Without a zero, find gives npos and the whole field is read.
    std::string read = ToUtf8(text.substr(0, text.find(u'\0')));
    return AsTyped(Ghostwriter::m_Write ? Ghostwriter::m_Write(std::move(read), text.size()) : read);
}

void WriteText(std::string_view text, std::span<std::byte> units) {
    std::string typed = WhatWasTyped(text);
    std::u16string utf16 = ToUtf16(Ghostwriter::m_Undo ? Ghostwriter::m_Undo(std::move(typed)) : typed);
    // Cuts or pads with zeros, so nothing of an older text stays behind. In a field of 14 units,
    // 20 are cut to 14 and the last becomes 0, which leaves 13.
    utf16.resize(units.size() / sizeof(char16_t));
    utf16.back() = 0;
    std::memcpy(units.data(), utf16.data(), units.size());
}
