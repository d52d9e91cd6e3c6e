/*
 * Lays a text out when somebody asks for its size or its picture, and turns the result into pieces
 * to draw. Setters that change the lines mark m_known as stale; Layout() then breaks the text
 * again, shrinking the font where the sizing wants it, and keeps the outcome for the next
 * question. The size getters read that outcome, and so does Fill(), which adds the effect, the
 * letters, the pictures and the caret in this order. Lines are measured in multiples of the font
 * size.
 */
#include "platform/ui/Label.h"

#include "platform/ui/WidgetLook.h"

REGISTER(Label)

// A letter or a picture that stands for some, in pixels from the upper left corner of the text.
struct PlacedLetter {
    Letter letter;
    // Null for a plain letter; Fill() draws the two kinds in separate passes.
    const Font::Sequence* sequence;
    Vec2 pen;
    // For letters. A picture keeps its own colours and takes just the alpha of the tint.
    Color color;
};

namespace {

// Larger letters are stretched.
constexpr float MostPixels = 200;
constexpr int LargestSize = 10000;

Rect PartOf(const Texture& texture, const Rect& area) {
    auto width = static_cast<float>(texture.Width()), height = static_cast<float>(texture.Height());
    return {area.x / width, area.y / height, area.width / width, area.height / height};
}

}

// Also lets go of the width held in free sizing. SetWidth() must not come through here, or it
// would lose what it has just written.
void Label::LayOutAgain() {
    m_known.isLaidOut = false;
    m_heldWidth = 0;
    Changed();
}

void Label::SetText(std::string_view text) {
    if (m_text == text) return;
    m_text = text;
    LayOutAgain();
}

void Label::SetFont(const Ref<Font>& font) {
    if (m_font == font) return;
    m_font = font;
    LayOutAgain();
}

void Label::SetFontSize(int size) {
    if (m_size == size) return;
    m_size = size;
    LayOutAgain();
}

void Label::SetSizing(LabelSizing sizing) {
    m_sizing = sizing;
    LayOutAgain();
}

void Label::SetMarkup(Markup markup) {
    if (m_markup == markup) return;
    m_markup = markup;
    LayOutAgain();
}

void Label::SetWidth(float width) {
    // The held width breaks no lines, as Room() is 0 in free sizing, so the layout stays valid. It
    // gives the alignment room to work in; 0 or less brings back the natural width.
    if (m_sizing == LabelSizing::Free) {
        m_heldWidth = std::max(ToWhole<int>(width), 0);
        Changed();
        return;
    }
    Widget::SetWidth(width);
    m_known.isLaidOut = false;
}

void Label::SetHeight(float height) {
    Widget::SetHeight(height);
    m_known.isLaidOut = false;
}

void Label::SetLineWidth(float width) {
    m_lineWidth = std::max(ToWhole<int>(width), 0);
    m_known.isLaidOut = false;
    Changed();
}

void Label::SetMostLines(int lines) {
    m_mostLines = lines;
    m_known.isLaidOut = false;
    Changed();
}

// Moves lines within the width without breaking them anew, so the layout is kept; the same goes
// for the effect and the caret.
void Label::SetAlignment(Alignment alignment) {
    m_alignment = alignment;
    Changed();
}

void Label::SetEffect(LabelEffect effect) {
    m_effect = effect;
    Changed();
}

void Label::SetEffectColor(const Color& color) {
    m_effectColor = color;
    Changed();
}

void Label::SetEffectDistance(Vec2 distance) {
    m_effectDistance = distance;
    Changed();
}

void Label::ShowCaret(bool shows) {
    if (m_showsCaret == shows) return;
    m_showsCaret = shows;
    Changed();
}

int Label::Width() const {
    if (m_sizing == LabelSizing::Free && m_heldWidth > 0) return m_heldWidth;
    if ((m_sizing == LabelSizing::FixedWidth || m_sizing == LabelSizing::Shrink) && m_width > 0)
        return m_width;
    // A layout 7.3 wide at font size 24 takes 175.2 units, which gives 176.
    return ToWhole<int>(std::ceil(Layout().width * static_cast<float>(m_known.finalSize)));
}

int Label::Height() const { return ToWhole<int>(static_cast<double>(LineCount()) * FinalFontSize()); }

int Label::LineCount() const { return static_cast<int>(Layout().lines.size()); }

int Label::FinalFontSize() const {
    // Sets finalSize, so it has to run before the size is read.
    Layout();
    return m_known.finalSize;
}

const Font& Label::FontInUse() const { return m_font ? *m_font : *Font::Standard(); }

Vec2 Label::Room() const {
    switch (m_sizing) {
    case LabelSizing::Free: return {0, 0};
    case LabelSizing::FixedWidth: return {m_width, 0};
    case LabelSizing::Shrink: return {m_width, m_height};
    case LabelSizing::FitAround: break;
    }
    Ref<Object> parent = Owner().Parent();
    Ref<Widget> around = parent ? parent->Get<Widget>() : nullptr;
    if (!around) return {0, 0};
    Vec2 size(around->Width(), around->Height());
    // A widget of 200 by 40 leaves 180 by 32 for the text. The width stays at 1 or more, because 0
    // would mean no limit.
    return {std::max(size.x - size.y / 2, 1.0f), size.y * 0.8f};
}

// 0 for no limit.
float Label::WidestLine() const {
    float own = Room().x;
    auto line = static_cast<float>(m_lineWidth);
    // With both limits the narrower one counts. With one of them the other is 0, so the larger is
    // the one that was set.
    return own > 0 && line > 0 ? std::min(own, line) : std::max(own, line);
}

const TextLayout& Label::Layout() const {
    Vec2 room = Room();
    // The room is compared too, because the widget around a FitAround label can change its size
    // without telling the label.
    if (m_known.isLaidOut && m_known.room == room) return m_known.layout;
    m_known.isLaidOut = true;
    m_known.room = room;
    // At least 1, since widths are divided by it.
    m_known.finalSize = std::clamp(m_size, 1, LargestSize);
    MeasuredText text(m_text, FontInUse(), m_markup);
    bool shrinks = m_sizing == LabelSizing::Shrink || m_sizing == LabelSizing::FitAround;
    // Without a width of its own the label keeps its font size, even when a height is set.
    if (shrinks && room.x > 0)
        Shrink(text, room.y);
    else
        m_known.layout = text.Break(WidestLine() / static_cast<float>(m_known.finalSize), m_mostLines);
    return m_known.layout;
}

void Label::Shrink(const MeasuredText& text, float height) const {
    // Each try overwrites the layout in m_known, whether it fits or not. A size fits when no word
    // is torn, the whole text is shown and the lines stay within the height. At half the size a
    // line holds twice as much: 200 units are 10 sizes at 20, and 20 sizes at 10.
    auto fits = [&](int size) {
        m_known.layout = text.Break(WidestLine() / static_cast<float>(size), m_mostLines);
        float needed = static_cast<float>(m_known.layout.lines.size()) * static_cast<float>(size);
        return !m_known.layout.tearsWords && m_known.layout.shown == m_text.size() &&
               (height <= 0 || needed <= height);
    };
    if (fits(m_known.finalSize)) return;
    // Halves the gap between a size taken as fitting and one that is too large. From 24, where 10
    // is the largest that fits, it tries 12, 6, 9, 10 and 11. Size 1 is accepted untested, so a
    // text that fits nowhere ends there.
    int fitting = 1, tooLarge = m_known.finalSize;
    while (tooLarge - fitting > 1) {
        int middle = (fitting + tooLarge) / 2;
        (fits(middle) ? fitting : tooLarge) = middle;
    }
    m_known.finalSize = fitting;
    // The last try may have been one that was too large, 11 in that example, so the layout is made
    // once more for the size chosen.
    fits(fitting);
}

std::string_view Label::LeadingPart(std::string_view text, int height) const {
    // Counts with the font size as set, not the shrunk one: a height of 100 at size 24 has room
    // for 4 lines. The result is a view into the caller's text and lives no longer than that.
    int lines = height / std::max(m_size, 1);
    if (m_mostLines > 0) lines = std::min(lines, m_mostLines);
    if (lines <= 0) return {};
    float widest = WidestLine() / static_cast<float>(std::max(m_size, 1));
    return text.substr(0, MeasuredText(text, FontInUse(), m_markup).Break(widest, lines).shown);
}

float Label::AlignedFraction() const {
    switch (m_alignment) {
    case Alignment::Center: return 0.5f;
    case Alignment::Right: return 1;
    case Alignment::Automatic: return PivotOffset().x;
    default: return 0;
    }
}

// Pens stand on whole pixels, where letters are sharp.
List<PlacedLetter> Label::PlaceLetters(float pixelsPerUnit) const {
    const List<TextLine>& lines = Layout().lines;
    float size = static_cast<float>(m_known.finalSize) * pixelsPerUnit,
          room = static_cast<float>(Width()) * pixelsPerUnit;
    List<PlacedLetter> placed;
    placed.reserve(m_text.size());
    std::size_t line = 0;
    float x = 0, wider = 0; // what each blank of a justified line gets
    auto beginLine = [&] {
        // In a room of 300 a line of 240 leaves 60 to spare: centred it begins at 30, justified
        // with 3 blanks each blank grows by 20. The last line of a paragraph isn't spread.
        float spare = room - lines[line].width * size;
        x = spare * AlignedFraction();
        std::string_view text =
            std::string_view(m_text).substr(lines[line].begin, lines[line].end - lines[line].begin);
        auto blanks = std::count(text.begin(), text.end(), ' ');
        bool spreads = m_alignment == Alignment::Justified && !lines[line].endsParagraph && blanks > 0;
        wider = spreads ? std::max(spare, 0.0f) / static_cast<float>(blanks) : 0;
    };
    beginLine();
    for (MarkedText at(m_text, FontInUse(), m_markup); at.Next();) {
        // Goes on to the line that holds this letter, past several if need be; beginLine() sets
        // the pen anew for each.
        for (; line + 1 < lines.size() && at.begin >= lines[line + 1].begin; beginLine()) ++line;
        // Letters outside the range of their line, or behind the last line shown, get no place and
        // don't move the pen.
        if (at.begin < lines[line].begin || at.begin >= lines[line].end) continue;
        Color color = at.MarkedColor() ? *at.MarkedColor() : Tint();
        color.a = Tint().a;
        placed.push_back(
            {at.letter, at.sequence, glm::round(Vec2(x, static_cast<float>(line) * size)), color});
        // x itself stays unrounded, so the rounding of single pens doesn't add up along the line.
        x += at.advance * size + (at.letter.character == ' ' ? wider : 0);
    }
    return placed;
}

void Label::Fill(WidgetLook& look) const {
    const Font& font = FontInUse();
    auto size = static_cast<float>(FinalFontSize());
    // Size 100 at 4 pixels per unit would need letters of 400 pixels; this lowers the scale to 2
    // and draws them at 200. areaAt() divides by the same scale, so they still cover their full
    // size.
    float pixelsPerUnit = std::min(look.PixelsPerUnit(), MostPixels / size);
    int pixels = std::max(ToWhole<int>(std::round(size * pixelsPerUnit)), 1);
    Rect whole = LocalArea();
    // Places count downwards in pixels from the upper left corner, while the area's y goes up from
    // its lower edge; hence the subtraction from the top.
    auto areaAt = [&](Vec2 place, const Rect& picture) {
        return Rect{whole.x + place.x / pixelsPerUnit,
                    whole.y + whole.height - (place.y + picture.height) / pixelsPerUnit,
                    picture.width / pixelsPerUnit, picture.height / pixelsPerUnit};
    };

    List<PlacedLetter> placed = PlaceLetters(pixelsPerUnit);
    auto draw = [&](int outline, Vec2 shift, const Color* color) {
        for (const PlacedLetter& at : placed) {
            // Pictures are left to the loop further down, so they get neither shadow nor outline.
            if (at.sequence) continue;
            TextPicture picture = font.Draw(at.letter, pixels, outline);
            if (!picture.page) continue;
            look.AddLetter(picture.page, areaAt(at.pen + picture.offset + shift, picture.area),
                           PartOf(*picture.page, picture.area), color ? *color : at.color);
        }
    };
    Color effect = m_effectColor;
    // Lets the effect fade together with the text.
    effect.a *= Tint().a;
    Vec2 distance = glm::round(m_effectDistance * pixelsPerUnit);
    if (m_effect == LabelEffect::Shadow) draw(0, distance, &effect);
    // The thickness is the larger of the two distances, held within 1 to 32 pixels. Shadow and
    // outline go in before the letters, which then lie over them.
    if (m_effect == LabelEffect::Outline)
        draw(ToWhole<int>(std::clamp(std::max(distance.x, distance.y), 1.0f, 32.0f)), {0, 0}, &effect);
    draw(0, {0, 0}, nullptr);

    for (const PlacedLetter& at : placed) {
        if (!at.sequence) continue;
        const Atlas& atlas = *at.sequence->atlas;
        Ref<Texture> page = atlas.Page();
        if (!page) continue;
        const Rect& picture = atlas.Find(at.sequence->picture)->area;
        // One line high, with the width in proportion: a picture of 32 by 16 becomes 48 by 24 at
        // 24 pixels.
        auto height = static_cast<float>(pixels);
        look.Add(page, areaAt(at.pen, {0, 0, picture.width * height / picture.height, height}),
                 PartOf(*page, picture), {1, 1, 1, Tint().a});
    }
    if (!m_showsCaret) return;
    float width = Layout().lines.back().width * size;
    // Begins where the last line begins and adds its width: 240 centred in 300 puts the caret at
    // 30 + 240 = 270.
    float x = (whole.width - width) * AlignedFraction() + width;
    look.Add({}, {whole.x + x, whole.y, std::max(size / 16, 1.0f), size}, {}, Tint());
}
