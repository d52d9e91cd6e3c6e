/*
 * Turns a map of fields into text, a line for each with its name, record size and bytes in hex,
 * and back again. Reading is all or nothing: one damaged line or a missing last line gives no
 * fields at all, so a caller never gets a part of them.
 */
#include "practice/SavedFields.h"

#include "platform/base/ReadValue.h"

static constexpr std::string_view LastLine = "whole\n";

static bool FromHex(std::string_view hex, std::string& bytes) {
    if (hex.size() % 2 != 0) return false;
    for (; !hex.empty(); hex.remove_prefix(2)) {
        std::uint8_t byte = 0;
        auto [end, error] = std::from_chars(hex.data(), hex.data() + 2, byte, 16);
        // Parsing stops at the first character that isn't a hex digit, so "4g" gives no error but
        // ends early.
        if (error != std::errc() || end != hex.data() + 2) return false;
        bytes += static_cast<char>(byte);
    }
    return true;
}

std::string WriteFields(const SavedFields& fields) {
    std::string text;
    for (const auto& [name, field] : fields) {
        text += fmt::format("{} {} ", name, field.nSize);
        for (char byte : field.bytes) text += fmt::format("{:02x}", static_cast<std::uint8_t>(byte));
        text += '\n';
    }
    return text += LastLine;
}

std::optional<SavedFields> ReadFields(std::string_view text) {
    if (!text.ends_with(LastLine)) return {};
    text.remove_suffix(LastLine.size());
    SavedFields fields;
    for (const std::string& line : SplitLines(text)) {
        List<std::string> parts = Split(line, ' ');
        SavedField field;
        // The size is checked before it divides: with records of 130 bytes, 260 are two of them
        // and 200 are damage.
        bool isSound = parts.size() == 3 && ReadValue(parts[1], field.nSize) &&
                       FromHex(parts[2], field.bytes) && field.nSize > 0 &&
                       field.bytes.size() % field.nSize == 0;
        if (!isSound) return {};
        fields.insert_or_assign(parts[0], std::move(field));
    }
    return fields;
}
