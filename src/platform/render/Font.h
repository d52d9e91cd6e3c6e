#pragma once

#include "platform/render/Texture.h"

// The letters of the game, shaped for all its languages. Labels lay their lines out with it. Without a font
// file every character has a fixed advance above 0.

// A short text as one white picture, which labels tint.
struct TextPicture {
    Ref<Texture> page;
    Rect area;      // in pixels of the page
    Vec2 offset{0}; // from the pen position on the line's upper edge
};

class Font : public Asset {
public:
    explicit Font(std::string name) : Asset(std::move(name)) {}

    // Natural width of a text in one line, in the same units as the size.
    virtual float Measure(std::string_view text, int size) const = 0;
    // For drawing alone. Pages are used again: a picture is valid while PagesVersion stays as it is.
    virtual TextPicture Draw(std::string_view text, int size) const = 0;
    virtual std::uint32_t PagesVersion() const = 0;
    // Whether there is a glyph for a 16-bit unit; false for all when the font has no table of glyphs.
    virtual bool HasGlyph(char16_t unit) const = 0;
    virtual bool HasGlyphTable() const = 0;

    // A text, such as a digit with a suffix, that is shown as one picture of an atlas.
    void AddPicture(std::string sequence, Ref<Atlas> atlas, std::string picture);
    // The longest sequence that the text begins with, or null.
    struct Sequence {
        std::string text;
        Ref<Atlas> atlas;
        std::string picture;
    };
    const Sequence* SequenceAt(std::string_view text) const;

private:
    List<Sequence> m_sequences; // longest first
};
