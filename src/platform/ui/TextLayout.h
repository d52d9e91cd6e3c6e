#pragma once

#include "platform/render/Font.h"

// Walks through the text of a label and breaks it into lines. Colour markup such as [FF0000]red[-] has no
// width.

// Whether brackets mean colours or are shown, as in what players type.
enum class Markup { Read, Show };

class MarkedText {
public:
    MarkedText(std::string_view text, const Font& font, Markup markup)
        : m_text(text), m_font(font), m_markup(markup) {}

    // Goes on to the next letter; false at the end.
    bool Next();

    // Where it stands in the text.
    std::size_t begin = 0, end = 0;
    Letter letter;
    // A text that is shown as one picture; null for a letter.
    const Font::Sequence* sequence = nullptr;
    // In sizes.
    float advance = 0;

    bool IsLineBreak() const { return letter.character == '\n' && !sequence; }
    // What the markup before it says; null for the label's own colour.
    const Color* MarkedColor() const { return m_colors.empty() ? nullptr : &m_colors.back(); }

private:
    bool SkipMarkup();

    std::string_view m_text;
    const Font& m_font;
    Markup m_markup;
    List<Color> m_colors;
};

struct TextLine {
    std::size_t begin = 0, end = 0; // in the text, without the blanks at which it was broken
    float width = 0;                // in sizes
    bool endsParagraph = false;
};

struct TextLayout {
    List<TextLine> lines;
    float width = 0;       // of the widest line, in sizes
    std::size_t shown = 0; // how much of the text the lines hold
    bool tearsWords = false;
};

// A text whose letters are measured, ready to be broken into lines of any width.
class MeasuredText {
public:
    MeasuredText(std::string_view text, const Font& font, Markup markup);

    // The width is in sizes. 0 lines: as many as it takes.
    TextLayout Break(float widest, int mostLines) const;

private:
    struct Step {
        std::size_t begin, end;
        float advance;
        bool isBlank, isLineBreak, mayBreakBefore;
    };
    List<Step> m_steps;
    std::size_t m_length;
};
