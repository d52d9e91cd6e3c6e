/*
 * Splits text into the units that are measured and drawn, and decides where a line may end between
 * two of them. TakeLetter reads one character and joins the marks behind it, or more of the word
 * in a script shaped by words; MayBreakBetween then judges two units by their first characters
 * alone. Both rest on sorted tables of character ranges, which IsIn searches.
 */
#include "platform/render/Letters.h"

#include "platform/base/Text.h"

namespace {

struct Range {
    char32_t first, last;
};

// What stands above, below or around the letter before it.
constexpr Range Marks[] = {
    {0x0300, 0x036F}, {0x0483, 0x0489},   {0x0591, 0x05BD},   {0x0610, 0x061A}, {0x064B, 0x065F},
    {0x0E31, 0x0E31}, {0x0E33, 0x0E3A},   {0x0E47, 0x0E4E},   {0x1160, 0x11FF}, {0x1AB0, 0x1AFF},
    {0x1DC0, 0x1DFF}, {0x200C, 0x200D},   {0x20D0, 0x20FF},   {0x3099, 0x309A}, {0xFE00, 0xFE0F},
    {0xFE20, 0xFE2F}, {0x1F3FB, 0x1F3FF}, {0xE0100, 0xE01EF},
};
// Hebrew, Arabic and others
constexpr Range FromRightToLeft[] = {{0x0590, 0x08FF}, {0xFB1D, 0xFDFF}, {0xFE70, 0xFEFE}};
// From Hindi to Sinhala, Tibetan, Burmese and Khmer
constexpr Range Joining[] = {{0x0900, 0x0DFF}, {0x0F00, 0x109F}, {0x1780, 0x17FF}};
// Scripts without blanks between the words: a line may end after any of their letters.
constexpr Range WithoutBlanks[] = {
    {0x0E01, 0x0E5B}, {0x2E80, 0x303F}, {0x3040, 0x30FF}, {0x31F0, 0x31FF},   {0x3400, 0x4DBF},
    {0x4E00, 0x9FFF}, {0xF900, 0xFAFF}, {0xFF00, 0xFFEF}, {0x20000, 0x3FFFF},
};

constexpr std::u32string_view NeverFirst =
    U"!%),.:;?]}»’”…‥ๅะาๆฯ、。々〉》」』】〕゛゜ヽヾゝゞー・！％），．：；？］｝～"
    U"ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";
constexpr std::u32string_view NeverLast = U"$([{«‘“เแโใไ〈《「『【〔（［｛＄￥";

// The ranges must ascend without overlapping, since only one candidate is checked: the last range
// that begins at or before the character. In Marks, 0x0E34 and 0x0E40 both lead to 0x0E33 to
// 0x0E3A; the first is a hit, the second a miss.
template <std::size_t N> bool IsIn(const Range (&ranges)[N], char32_t character) {
    auto after = std::upper_bound(std::begin(ranges), std::end(ranges), character,
                                  [](char32_t sought, const Range& range) { return sought < range.first; });
    return after != std::begin(ranges) && character <= std::prev(after)->last;
}

bool IsMark(char32_t character) { return character >= 0x0300 && IsIn(Marks, character); }
bool IsShapedByWords(char32_t character) {
    return character >= 0x0590 && (RunsFromRightToLeft(character) || IsIn(Joining, character));
}
// Setting 0x20 turns capitals into small letters, while '5' stays 0x35, below 'a', so a minus
// isn't parted from its number.
bool IsLatin(char32_t character) { return (character | 0x20) >= 'a' && character < 0x0300; }

}

bool RunsFromRightToLeft(char32_t character) { return IsIn(FromRightToLeft, character); }

Letter TakeLetter(std::string_view& text) {
    constexpr std::size_t LongestWord = 60; // bytes; a longer one must fit into lines, too
    std::string_view rest = text;
    Letter letter;
    letter.character = TakeCharacter(rest);
    while (!rest.empty() && static_cast<unsigned char>(rest.front()) >= 0x80) {
        std::string_view behind = rest;
        char32_t next = TakeCharacter(behind);
        // Arabic letters of two bytes each join up to 30 at a time; marks are taken even beyond
        // that, so that none is cut from its letter.
        bool isInWord = IsShapedByWords(letter.character) && IsShapedByWords(next) &&
                        text.size() - behind.size() <= LongestWord;
        if (!IsMark(next) && !isInWord) break;
        rest = behind;
        letter.hasMarks = true;
    }
    letter.text = text.substr(0, text.size() - rest.size());
    text = rest;
    return letter;
}

bool MayBreakBetween(const Letter& before, const Letter& after) {
    // In a run of blanks the line can end only after the last one, so blanks never begin the next
    // line.
    if (after.IsBlank()) return false;
    if (before.IsBlank()) return true;
    if (before.character < 0x0E00 && after.character < 0x0E00)
        return before.character == '-' && IsLatin(after.character);
    // One neighbour from these scripts is enough, so a line may also end between a Latin word and
    // a Chinese character.
    if (!IsIn(WithoutBlanks, before.character) && !IsIn(WithoutBlanks, after.character)) return false;
    return NeverFirst.find(after.character) == std::u32string_view::npos &&
           NeverLast.find(before.character) == std::u32string_view::npos;
}
