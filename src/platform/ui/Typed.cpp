#include "platform/ui/Typed.h"

#include "platform/render/Letters.h"

namespace {

// The sign behind them asks for the letter itself in place of what it could mean. Nobody sees it.
constexpr std::string_view Bracket = "[\uFE0E", LineBreak = " \uFE0E";

struct Range {
    char32_t first, last;
};
// Controls, blanks of all widths, fillers, directions, and what no font has.
constexpr Range Unseen[] = {
    {0x0000, 0x0020}, {0x007F, 0x00A0}, {0x00AD, 0x00AD}, {0x061C, 0x061C},   {0x115F, 0x1160},
    {0x1680, 0x1680}, {0x180B, 0x180E}, {0x2000, 0x200F}, {0x2028, 0x202F},   {0x205F, 0x206F},
    {0x2800, 0x2800}, {0x3000, 0x3000}, {0x3164, 0x3164}, {0xE000, 0xF8FF},   {0xFE00, 0xFE0F},
    {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFC}, {0xE0000, 0xE0FFF},
};

bool IsSeen(char32_t character) {
    return std::ranges::none_of(
        Unseen, [=](const Range& range) { return character >= range.first && character <= range.last; });
}

}

std::string WhatWasTyped(std::string_view text) {
    return Replace(Replace(text, Bracket, "["), LineBreak, "\n");
}
std::string AsTyped(std::string_view text) {
    if (text.find_first_of("[\n") == text.npos) return std::string(text); // as in nearly all messages
    return Replace(Replace(WhatWasTyped(text), "[", Bracket), "\n", LineBreak);
}

bool IsAnythingVisible(std::string_view text) {
    while (!text.empty())
        if (IsSeen(TakeLetter(text).character)) return true;
    return false;
}
