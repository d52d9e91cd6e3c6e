#pragma once

#include "platform/render/Letters.h"
#include "platform/render/Texture.h"

// The letters of the game, shaped for all its languages. Labels lay their lines out with it. Without a font
// file every character has a fixed advance above 0.
//
// A font asset is a text file that lists font files, installed ones or such that lie beside it; the first one
// that has a letter shows it:
//
//     NotoSans-Bold.ttf
//     NotoSansCJK-Bold.ttc 1            the second face of the collection
//     pictures Atlas/DamageNumbers      each picture of the atlas stands for the text that it is named after

// A letter as a white picture, which labels tint.
struct TextPicture {
    Ref<Texture> page;
    Rect area;      // in pixels of the page; without size for a blank
    Vec2 offset{0}; // from the pen position on the line's upper edge, y downward
};

class FontFile;

class Font : public Asset {
public:
    explicit Font(std::string name, List<std::shared_ptr<FontFile>> files = {});
    ~Font() override;
    // For labels that name none: the built-in asset "Fonts/Standard".
    static Ref<Font> Standard();

    // Natural width of a text in one line, in the same units as the size. A size is the height of a line.
    float Measure(std::string_view text, float size) const;
    // How far the pen moves for a letter, in sizes; closer to some letters before it.
    float Advance(const Letter& letter, const Letter& before = {}) const;
    // For drawing alone. Pages are used again: a picture is valid while PagesVersion stays as it is.
    TextPicture Draw(const Letter& letter, int pixels, int outline = 0) const;
    static std::uint32_t PagesVersion();
    // Between two frames: starts the pages anew when letters that nobody shows any more fill too many of
    // them.
    static void TidyPages();

    // Whether there is a glyph for a 16-bit unit; false for all when the font has no table of glyphs.
    bool HasGlyph(char16_t unit) const;
    bool HasGlyphTable() const { return !m_files.empty(); }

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
    struct Known;

    FontFile& FileFor(const Letter& letter) const;
    float Closer(char32_t before, char32_t character) const;

    List<std::shared_ptr<FontFile>> m_files;
    List<Sequence> m_sequences;     // longest first
    std::unique_ptr<Known> m_known; // what was asked before; none without files
};
