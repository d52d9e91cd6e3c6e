/*
 * Handles what the header's short paths leave over: lengths of several bytes, line marks inside
 * texts, and the exception that ends a read.
 */
#include "data/TableReader.h"

// 300 is stored as AC 02: the caller passes 2C, which is 44, and 02 << 7 adds 256 to it.
std::size_t TableReader::TakeLongLength(std::size_t length) {
    for (int shift = 7; shift < 35; shift += 7) {
        auto next = static_cast<unsigned char>(*Take(1));
        length |= static_cast<std::size_t>(next & 0x7F) << shift;
        if (next >= 0x80) continue;
        if (length > std::numeric_limits<std::int32_t>::max()) break;
        return length;
    }
    Fail("has no sound length");
}

void TableReader::BreakLines(std::string_view& text) {
    std::size_t mark = text.find("\\n");
    if (mark == text.npos) return;
    char* begin = m_bytes.data() + (text.data() - m_bytes.data());
    char* to = begin + mark;
    // Writing in place works because a break is shorter than its mark, so to never passes from.
    for (const char* from = to; from != text.data() + text.size(); ++to) {
        bool isMark = from[0] == '\\' && from + 1 != text.data() + text.size() && from[1] == 'n';
        *to = isMark ? '\n' : *from;
        from += isMark ? 2 : 1;
    }
    text = {begin, static_cast<std::size_t>(to - begin)};
}

void TableReader::Fail(std::string_view what) const {
    throw BrokenTable(fmt::format("{} {}", m_field, what));
}
