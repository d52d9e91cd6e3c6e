/*
 * Turns text into flags, numbers, vectors, rectangles and colours. Vectors go through ReadFloats,
 * which splits the text and calls the float reader for each piece; a rectangle is read as a Vec4
 * first. The number, vector and colour readers fill a local and assign it only once the whole text
 * fits, which is how a refused text leaves the caller's value alone.
 */
#include "platform/base/ReadValue.h"

namespace {

// All of the numbers, or fewer when the text holds fewer; 0 when something else stands there.
std::size_t ReadFloats(std::string_view text, std::span<float> values) {
    std::size_t count = 0;
    // "120, -40" gives 120, drops the comma, and the trimming takes the blank before -40. One
    // separator goes per number, so "1,,2" meets an empty piece and gives 0.
    while (!(text = Trimmed(text)).empty()) {
        std::size_t end = std::min(text.find_first_of(" \t\r\n,"), text.size());
        if (count == values.size() || !ReadValue(text.substr(0, end), values[count])) return 0;
        ++count;
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return count;
}

}

std::string_view Trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    std::size_t begin = text.find_first_not_of(blanks);
    if (begin == std::string_view::npos) return {};
    return text.substr(begin, text.find_last_not_of(blanks) - begin + 1);
}

bool ReadValue(std::string_view text, bool& value) {
    text = Trimmed(text);
    auto is = [&](std::string_view word) {
        // Setting bit 0x20 makes a capital letter small, so "True" matches "true".
        return std::equal(text.begin(), text.end(), word.begin(), word.end(),
                          [](char a, char b) { return (a | 0x20) == b; });
    };
    if (!is("true") && !is("false")) return false;
    value = is("true");
    return true;
}

bool ReadValue(std::string_view text, float& value) {
    text = Trimmed(text);
    // from_chars accepts no leading plus.
    if (text.starts_with('+')) text.remove_prefix(1);
    float read = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
    // Reading must reach the end: "3px" stops at the p and is refused.
    if (error != std::errc() || end != text.data() + text.size() || text.empty()) return false;
    value = read;
    return true;
}

bool ReadValue(std::string_view text, std::string& value) {
    value = text;
    return true;
}

bool ReadValue(std::string_view text, Vec2& value) {
    Vec2 read;
    if (ReadFloats(text, {&read.x, 2}) != 2) return false;
    value = read;
    return true;
}

bool ReadValue(std::string_view text, Vec3& value) {
    // Zero from the start, since z is not written when only two numbers stand there.
    Vec3 read(0);
    if (ReadFloats(text, {&read.x, 3}) < 2) return false; // a place on the screen leaves z out
    value = read;
    return true;
}

bool ReadValue(std::string_view text, Vec4& value) {
    Vec4 read;
    if (ReadFloats(text, {&read.x, 4}) != 4) return false;
    value = read;
    return true;
}

bool ReadValue(std::string_view text, Rect& value) {
    Vec4 read;
    if (!ReadValue(text, read)) return false;
    value = {read.x, read.y, read.z, read.w};
    return true;
}

bool ReadValue(std::string_view text, Color& value) {
    text = Trimmed(text);
    if (text.size() != 6 && text.size() != 8) return false;
    std::uint32_t hex = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), hex, 16);
    if (error != std::errc() || end != text.data() + text.size()) return false;
    // FFCC0080 has its colour in the upper three bytes, FFCC00, and its alpha in the last, 0x80 /
    // 255 or about 0.5.
    value = Color::FromHex(text.size() == 8 ? hex >> 8 : hex);
    if (text.size() == 8) value.a = static_cast<float>(hex & 0xFF) / 255;
    return true;
}
