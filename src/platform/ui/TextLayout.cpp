/*
 * Breaks text into lines in two stages. MarkedText walks through it, skips colour markings and
 * gives the extent and advance of one letter or picture at a time. MeasuredText keeps these as
 * steps, so that Break can try several widths without asking the font again. Places in the
 * finished lines are offsets into the original text, markings included.
 */
#include "platform/ui/TextLayout.h"

#include "platform/base/ReadValue.h"

// Moves the end past one marking and returns true, or leaves everything as it was. A [-] with no
// colour open is skipped all the same.
bool MarkedText::SkipMarkup() {
    std::string_view rest = m_text.substr(end);
    if (rest.starts_with("[-]")) {
        if (!m_colors.empty()) m_colors.pop_back();
        end += 3;
        return true;
    }
    constexpr std::size_t length = 8; // [RRGGBB]
    if (rest.size() < length || rest[0] != '[' || rest[length - 1] != ']') return false;
    std::uint32_t rgb = 0;
    auto [stopped, error] = std::from_chars(rest.data() + 1, rest.data() + length - 1, rgb, 16);
    // All six places must be hex digits: [12G456] stops at the G and stays ordinary text.
    if (error != std::errc() || stopped != rest.data() + length - 1) return false;
    m_colors.push_back(Color::FromHex(rgb));
    end += length;
    return true;
}

bool MarkedText::Next() {
    // The font gets the previous letter for the advance; after a picture there is none.
    Letter before = sequence ? Letter() : letter;
    if (m_markup == Markup::Read) {
        while (end < m_text.size() && m_text[end] == '[' && SkipMarkup()) {}
    }
    // Set after the markings, so that they belong to no step.
    begin = end;
    if (end >= m_text.size()) return false;

    std::string_view rest = m_text.substr(end);
    sequence = m_font.SequenceAt(rest);
    const AtlasPicture* picture =
        sequence && sequence->atlas ? sequence->atlas->Find(sequence->picture) : nullptr;
    // Without a usable picture the sequence is read as ordinary letters.
    if (picture && picture->area.height > 0) {
        end += sequence->text.size();
        letter = {};
        // The width for a height of 1: a picture of 64 by 32 advances by 2.
        advance = picture->area.width / picture->area.height;
        return true;
    }
    sequence = nullptr;
    letter = TakeLetter(rest);
    // TakeLetter shortens the rest by what it read: with 7 of 10 bytes left, the end is 3.
    end = m_text.size() - rest.size();
    bool isUnseen = letter.character == '\n' || letter.character == '\r';
    advance = isUnseen ? 0 : m_font.Advance(letter, before);
    return true;
}

MeasuredText::MeasuredText(std::string_view text, const Font& font, Markup markup) : m_length(text.size()) {
    m_steps.reserve(text.size());
    Letter before;
    for (MarkedText at(text, font, markup); at.Next();) {
        // A line may break before any picture but the first step; between letters MayBreakBetween
        // decides.
        bool mayBreak = !m_steps.empty() && (at.sequence || MayBreakBetween(before, at.letter));
        m_steps.push_back({at.begin, at.end, at.advance, at.letter.IsBlank(), at.IsLineBreak(), mayBreak});
        before = at.letter;
    }
}

TextLayout MeasuredText::Break(float widest, int mostLines) const {
    constexpr float rounding = 1e-3f;
    TextLayout layout;
    std::size_t first = 0, lastBreak = 0;
    float width = 0;
    // Ends the line before a step; false when no other line may follow.
    auto endLine = [&](std::size_t end, bool endsParagraph) {
        // Kept because the loop below moves the end back over blanks. These count neither for this
        // line's width nor for the next line, which starts after them.
        std::size_t next = end;
        while (!endsParagraph && end > first && m_steps[end - 1].isBlank) width -= m_steps[--end].advance;
        TextLine line{.width = width, .endsParagraph = endsParagraph};
        line.begin = first < m_steps.size() ? m_steps[first].begin : m_length;
        line.end = end > first ? m_steps[end - 1].end : line.begin;
        layout.lines.push_back(line);
        layout.width = std::max(layout.width, width);
        // After a paragraph the line break itself is passed over, too.
        first = lastBreak = endsParagraph ? next + 1 : next;
        layout.shown = first < m_steps.size() ? m_steps[first].begin : m_length;
        width = 0;
        return mostLines <= 0 || static_cast<int>(layout.lines.size()) < mostLines;
    };

    for (std::size_t i = 0; i < m_steps.size(); ++i) {
        const Step& step = m_steps[i];
        if (step.isLineBreak) {
            if (!endLine(i, true)) return layout;
            continue;
        }
        if (step.mayBreakBefore) lastBreak = i;
        // Blanks may stick out, as endLine takes them off. A line keeps at least one step however
        // narrow it is, or the loop would never get on.
        if (!step.isBlank && widest > 0 && width + step.advance > widest + rounding && i > first) {
            layout.tearsWords |= lastBreak <= first;
            // Goes back to the last place for a break, or tears the word here. With advances of 1
            // and a width of 5, "one two" overflows at the w, goes back to the t and leaves "one"
            // with a width of 3.
            std::size_t end = lastBreak > first ? lastBreak : i;
            while (i > end) width -= m_steps[--i].advance;
            if (!endLine(end, false)) return layout;
        }
        // Not step: i may have gone back, and then this is the first step of the new line.
        width += m_steps[i].advance;
    }
    // Even empty text gets one line, and so does the end after a final line break.
    endLine(m_steps.size(), true);
    return layout;
}
