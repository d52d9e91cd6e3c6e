#pragma once

#include "platform/ui/TextLayout.h"
#include "platform/ui/Widget.h"

// A text in a window. Its width, height, final font size and line count are right as soon as its text, font
// or size was set, also while it is hidden.

struct PlacedLetter;

enum class LabelSizing {
    Free,       // the size follows the text
    FixedWidth, // long lines are broken, the height grows
    Shrink,     // the font size falls until the text fits
    FitAround,  // until it fits the widget around it: captions of buttons and the like
};
enum class Alignment { Automatic, Left, Center, Right, Justified }; // automatic: as the pivot
enum class LabelEffect { None, Shadow, Outline };

class Label : public Widget {
public:
    const std::string& Text() const { return m_text; }
    // Colours: "[FF0000]red[-]". An equal text changes nothing.
    void SetText(std::string_view text);
    void SetMarkup(Markup markup);

    // The standard font when it is none.
    void SetFont(const Ref<Font>& font);
    // The height of a line.
    int FontSize() const { return m_size; }
    void SetFontSize(int size);
    // The size at which the text is shown; smaller than the font size when it had to shrink.
    int FinalFontSize() const;
    int LineCount() const;

    LabelSizing Sizing() const { return m_sizing; }
    void SetSizing(LabelSizing sizing);
    // 0 gives the natural width. With free sizing a width holds until the text, the font or its size changes.
    int Width() const override;
    void SetWidth(float width) override;
    // That of all lines. Writing it sets the room that a shrinking text has.
    int Height() const override;
    void SetHeight(float height) override;
    // Lines are broken at this width whatever the sizing; 0 for no limit.
    int LineWidth() const { return m_lineWidth; }
    void SetLineWidth(float width);
    // 0 for no limit. What follows isn't shown.
    int MostLines() const { return m_mostLines; }
    void SetMostLines(int lines);

    Alignment Aligned() const { return m_alignment; }
    void SetAlignment(Alignment alignment);
    LabelEffect Effect() const { return m_effect; }
    Color EffectColor() const { return m_effectColor; }
    Vec2 EffectDistance() const { return m_effectDistance; }
    void SetEffect(LabelEffect effect);
    void SetEffectColor(const Color& color);
    void SetEffectDistance(Vec2 distance);

    // Behind the last letter, while the player types here.
    void ShowCaret(bool shows);

    // The leading part of a text that this label could show within a height; empty when not even a line fits.
    std::string_view LeadingPart(std::string_view text, int height) const;

    FIELDS(Inherited<Widget>(this), m_text, m_markup, m_font, m_size, m_sizing, m_lineWidth, m_mostLines,
           m_alignment, m_effect, m_effectColor, m_effectDistance)

protected:
    void Fill(WidgetLook& look) const override;

private:
    const TextLayout& Layout() const;
    void LayOutAgain();
    const Font& FontInUse() const;
    // What the text has to fit; 0 for no limit.
    Vec2 Room() const;
    float WidestLine() const;
    float AlignedFraction() const;
    List<PlacedLetter> PlaceLetters(float pixelsPerUnit) const;
    void Shrink(const MeasuredText& text, float height) const;

    std::string m_text;
    Markup m_markup = Markup::Read;
    Ref<Font> m_font;
    int m_size = 24;
    LabelSizing m_sizing = LabelSizing::Free;
    int m_lineWidth = 0;
    int m_mostLines = 0;
    Alignment m_alignment = Alignment::Automatic;
    LabelEffect m_effect = LabelEffect::None;
    Color m_effectColor{0, 0, 0, 1};
    Vec2 m_effectDistance{1, 1};

    bool m_showsCaret = false;
    int m_heldWidth = 0; // written in free sizing
    // Found out when somebody asks for it. A copy finds out for itself: its template may change before.
    struct Known {
        Known() = default;
        Known(const Known&) {}

        bool isLaidOut = false;
        Vec2 room{0};
        int finalSize = 0;
        TextLayout layout;
    };
    mutable Known m_known;
};
