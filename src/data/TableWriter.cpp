/*
 * Puts a text's length in front, lowest seven bits first: 300 becomes AC 02.
 */
#include "data/TableWriter.h"

void TableWriter::WriteText(std::string_view text) {
    std::size_t rest = text.size();
    for (; rest >= 0x80; rest >>= 7) m_bytes += static_cast<char>(0x80 | (rest & 0x7F));
    m_bytes += static_cast<char>(rest);
    m_bytes += text;
}
