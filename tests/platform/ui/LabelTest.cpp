/*
 * Checks how labels measure, wrap, shrink and draw their text, and which letters the fonts know.
 * Most tests need no picture: the fixture's label is hidden and has size 20, so each letter is 10
 * wide and the expected numbers can be worked out by hand. Tests about real scripts take RealFont
 * or the built standard font instead. The two that look at pixels first need a camera and a panel
 * above the label, then a frame, then a picture of the screen.
 */
#include "platform/ui/Label.h"
#include "platform/app/Folders.h"
#include "platform/assets/Assets.h"
#include "platform/render/Camera.h"
#include "platform/render/FontFile.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Sprite.h"
#include "support/GameTest.h"

namespace {

// Without font files every character is half as wide as the font is high.
class LabelTest : public GameTest {
protected:
    // Hidden on purpose, so that no measure can depend on the label having been drawn.
    LabelTest() {
        label->Owner().SetActive(false);
        label->SetFontSize(20);
    }

    Ref<Label> label = Object::Make("label")->Add<Label>();
};

// The game's letters, as the standard font lists them.
Ref<Font> RealFont() {
    // Static, because the returned Ref points to it and the tests share it.
    static Font font("real", {FontFile::Installed("NotoSans-Bold.ttf", 0),
                              FontFile::Installed("NotoSansCJK-Bold.ttc", 1),
                              FontFile::Installed("NotoSansThai-Bold.ttf", 0)});
    return &font;
}

}

TEST_F(LabelTest, MeasuresAreRightInTheSameCallWhileHidden) {
    struct Case {
        LabelSizing sizing;
        std::string_view text;
        // 0 sets no limit.
        int mostLines;
        int width, height, size, lines;
    };
    // Colour codes take no room: the sixth text counts as "abcde" in the fifth row, 50 wide, while
    // "[FF80]" is no code and shows its six letters. "Unbreakable" has eleven letters and needs
    // 110, so at width 100 it is broken within the word, or shrunk to size 18, where it takes 99.
    // The last text fits at size 10: 20 letters to a line, two lines, height 20.
    const Case cases[] = {
        {LabelSizing::Free, "Hello", 0, 50, 20, 20, 1},
        {LabelSizing::Free, "", 0, 0, 20, 20, 1},
        {LabelSizing::Free, "two\nlines", 0, 50, 40, 20, 2},
        {LabelSizing::Free, "two\nlines", 1, 30, 20, 20, 1},
        {LabelSizing::Free, "[FF8000]ab[c0ffee]c[-]d[-]e", 0, 50, 20, 20, 1},
        {LabelSizing::Free, "[FF80]", 0, 60, 20, 20, 1},
        {LabelSizing::FixedWidth, "ten chars, ten chars", 0, 100, 40, 20, 2},
        {LabelSizing::FixedWidth, "no more than one line", 1, 100, 20, 20, 1},
        {LabelSizing::FixedWidth, "Unbreakable", 0, 100, 40, 20, 2},
        {LabelSizing::FixedWidth, "문장은 낱말 사이에서", 0, 100, 40, 20, 2},
        {LabelSizing::Shrink, "fits", 0, 100, 20, 20, 1},
        {LabelSizing::Shrink, "Unbreakable", 0, 100, 18, 18, 1},
        {LabelSizing::Shrink, "twenty characters ok", 1, 100, 10, 10, 1},
        {LabelSizing::Shrink, "this takes two lines at half its size", 0, 100, 20, 10, 2},
    };
    for (const Case& expected : cases) {
        SCOPED_TRACE(expected.text);
        label->SetSizing(expected.sizing);
        label->SetMostLines(expected.mostLines);
        if (expected.sizing != LabelSizing::Free) label->SetWidth(100);
        // Bounds the text when it shrinks: at size 11 the last row would take three lines, 33
        // high. In the other two modes the height follows from the lines.
        label->SetHeight(30);
        label->SetText(expected.text);
        EXPECT_EQ(label->Text(), expected.text);
        EXPECT_EQ(label->Width(), expected.width);
        EXPECT_EQ(label->Height(), expected.height);
        EXPECT_EQ(label->FinalFontSize(), expected.size);
        EXPECT_EQ(label->LineCount(), expected.lines);
    }
}

TEST_F(LabelTest, WidthZeroGivesTheNaturalWidth) {
    label->SetText("ten chars!");
    label->SetWidth(40);
    EXPECT_EQ(label->Width(), 40);
    EXPECT_EQ(label->LineCount(), 1);
    // The same text again changes nothing, so the width that was set stays.
    label->SetText("ten chars!");
    EXPECT_EQ(label->Width(), 40);
    label->SetWidth(0);
    EXPECT_EQ(label->Width(), 100);
    label->SetWidth(40);
    // A new font size drops the width of 40: ten letters, now 5 wide each, take 50.
    label->SetFontSize(10);
    EXPECT_EQ(label->Width(), 50);

    label->SetSizing(LabelSizing::FixedWidth);
    // Room for six letters: "ten" and "chars!" each get a line.
    label->SetWidth(30);
    EXPECT_EQ(label->LineCount(), 2);
    label->SetWidth(0);
    EXPECT_EQ(label->Width(), 50);
    EXPECT_EQ(label->LineCount(), 1);

    label->SetSizing(LabelSizing::Free);
    // A free label can wrap as well. Its width is then that of its longest line, 30.
    label->SetLineWidth(30);
    EXPECT_EQ(label->LineCount(), 2);
    EXPECT_EQ(label->Width(), 30);
    label->SetLineWidth(0);
    EXPECT_EQ(label->Width(), 50);
}

TEST_F(LabelTest, LongTextsAreCutIntoPages) {
    label->SetSizing(LabelSizing::FixedWidth);
    label->SetWidth(100);
    const std::string text = "The first page.\n\nA second one that is much longer, 그리고 한국어도 있다.\n";
    std::string joined;
    int pages = 0;
    for (std::string_view rest = text; !rest.empty(); ++pages) {
        // 60 is three lines. The nine lines, with the empty one after "page." counted, make three
        // pages.
        std::string_view page = label->LeadingPart(rest, 60);
        // An empty page would take nothing off the rest, and the loop would never end.
        ASSERT_FALSE(page.empty());
        joined += page;
        rest.remove_prefix(page.size());
    }
    // The pages together are the text again: blanks and line ends at the cuts belong to the page
    // before them.
    EXPECT_EQ(joined, text);
    EXPECT_EQ(pages, 3);
    // Less than one line high, so not even the first line fits.
    EXPECT_EQ(label->LeadingPart(text, 19), "");
}

TEST_F(LabelTest, LinesBreakWhereReadersExpectIt) {
    label->SetSizing(LabelSizing::FixedWidth);
    // Five letters to a line, and the height of 20 below allows one line, so LeadingPart gives
    // just the first.
    label->SetWidth(50);
    // The blank after "one" stays on its line. A fifth letter would fit in the next two Chinese
    // texts, but "。" must not begin a line and "「" must not end one. Thai marks take no width, so
    // the eleven characters of the first Thai text fit into five places; the second is cut after
    // its first word, though no blank stands there.
    const std::pair<std::string_view, std::string_view> firstLines[] = {
        {"one two three", "one "},
        {"中文的句子没有空格", "中文的句子"},
        {"一二三四五。六", "一二三四"},
        {"他说了：「好」", "他说了："},
        {"ที่นี่มีน้ำ", "ที่นี่มีน้ำ"},
        {"กาแฟไทยดีมาก", "กาแฟ"},
    };
    for (auto [text, line] : firstLines) EXPECT_EQ(label->LeadingPart(text, 20), line);
}

TEST_F(LabelTest, BrokenTextsAreHarmless) {
    // Broken UTF-8, colour codes that are cut off or close nothing, a mark without its letter, and
    // a zero byte, which needs the length beside it.
    const std::string_view texts[] = {"\xFF\xFE[", "\xED\xA0\x80", "[FFFFFF",  "[-][-]",
                                      "a\xE1",     "\xCC\x81",     {"a\0b", 3}};
    for (std::string_view text : texts) {
        label->SetText(text);
        EXPECT_EQ(label->Text(), text);
        EXPECT_GE(label->Width(), 0);
    }
    // The height must not overflow and turn negative.
    label->SetFontSize(std::numeric_limits<int>::max());
    EXPECT_GT(label->Height(), 0);
}

TEST_F(LabelTest, FontsKnowTheLettersOfEveryLanguage) {
    for (char16_t unit : std::u16string_view(u"aßộ한★漢、ก"))
        EXPECT_TRUE(RealFont()->HasGlyph(unit)) << static_cast<int>(unit);
    // Half of a surrogate pair is no letter of its own.
    EXPECT_FALSE(RealFont()->HasGlyph(0xD800));
    EXPECT_FALSE(Font("none").HasGlyph('a'));
    EXPECT_FALSE(Font("none").HasGlyphTable());

    // Marks take no room of their own, pairs stand closer, and blanks count.
    EXPECT_EQ(RealFont()->Measure("ที่", 100), RealFont()->Measure("ท", 100));
    EXPECT_LT(RealFont()->Measure("AV", 100), RealFont()->Measure("A", 100) + RealFont()->Measure("V", 100));
    EXPECT_GT(RealFont()->Measure("a ", 100), RealFont()->Measure("a", 100) + 10);
}

TEST_F(LabelTest, PlayersMayHaveNamesInAnyScript) {
    // Takes the game's built content, so that the standard font is the one players get.
    Folders::SetBuiltIn(std::filesystem::path(BUILT_CONTENT) / "builtin");
    for (char16_t unit : std::u16string_view(u"مשहபთէአខ☺"))
        EXPECT_TRUE(Font::Standard()->HasGlyph(unit)) << static_cast<int>(unit);
    // This letter lies beyond 16 bits, so the file is asked with a 32-bit character.
    EXPECT_TRUE(FontFile::Installed("Symbola_hint.ttf", 0)->Has(U'😀'));

    // Their letters join, so a word is drawn as a whole; a very long one still fits into lines.
    for (std::string_view name : {"محمد", "שרה", "सीता"}) {
        // Takes the first unit that is drawn as a whole off the front of name. For these scripts
        // that is the entire word, so nothing is left.
        TakeLetter(name);
        EXPECT_EQ(name, "");
    }
    std::string endless;
    for (int i = 0; i < 100; ++i) endless += "م";
    label->SetSizing(LabelSizing::FixedWidth);
    label->SetWidth(500);
    // A hundred joined letters are wider than 500, so even such a word has to be cut somewhere.
    EXPECT_LT(label->LeadingPart(endless, 20).size(), endless.size());
}

TEST_F(LabelTest, FontIsAListOfFilesAndPictures) {
    // Lines with # are skipped. The missing file costs a log line, and the letters of the files
    // around it are still found.
    WriteFile("content/Fonts/Standard.font",
              "# for every label\nNotoSans-Bold.ttf\nMissing.ttf\nNotoSansCJK-Bold.ttc 1\n");
    WriteFile("content/Fonts/Lost.font", "pictures Nowhere\n");
    label->SetText("한 ab");
    // The label rounds the measured width up to a whole number.
    EXPECT_EQ(label->Width(), std::ceil(Font::Standard()->Measure("한 ab", 20)));
    EXPECT_TRUE(Font::Standard()->HasGlyph(u'한'));
    EXPECT_TRUE(Logged("Missing.ttf"));

    ExpectError("there are no pictures Nowhere");
    // Unlike a missing file, missing pictures leave the font unloaded.
    EXPECT_FALSE(Assets::Load<Font>("Fonts/Lost"));
}

TEST_F(LabelTest, TemplatesSetEverything) {
    Ref<Label> made =
        Make("<Label text='Hello' size='30' color='FF0000' sizing='FixedWidth' width='45' pivot='Left' "
             "effect='Outline' effectColor='0000FF' effectDistance='2 2' alignment='Right'/>")
            ->Get<Label>();
    EXPECT_EQ(made->Text(), "Hello");
    // At size 30 a letter is 15 wide, so 45 holds three: "Hel" and "lo", two lines of 30.
    EXPECT_EQ(made->LineCount(), 2);
    EXPECT_EQ(made->Height(), 60);
    EXPECT_EQ(made->Tint(), Color::FromHex(0xFF0000));
    EXPECT_EQ(made->EffectColor(), Color::FromHex(0x0000FF));
    EXPECT_EQ(made->PivotPoint(), Pivot::Left);
    EXPECT_EQ(made->Aligned(), Alignment::Right);
}

TEST_F(LabelTest, BrokenFontFileIsNoMoreThanALogLine) {
    ExpectError("broken.ttf");
    Font font("broken", {std::make_shared<FontFile>("broken.ttf", 0, "garbage")});
    label->SetFont(&font);
    label->SetText("Hello");
    EXPECT_GE(label->Width(), 0);
    EXPECT_FALSE(font.HasGlyph('H'));
}

TEST_F(LabelTest, ColoursEffectsAndPicturesShowInTheText) {
    Ref<Camera> camera = Object::Make("camera")->Add<Camera>();
    camera->SetFlatHeight(720);
    Ref<Object> window = Object::Make("window");
    window->Add<Panel>();
    label->Owner().SetParent(window);
    // The constructor hid the label, and only what is active gets drawn.
    label->Owner().SetActive(true);
    label->SetFont(RealFont());
    label->SetFontSize(100);

    // How many pixels have this colour, left and right of the middle.
    auto count = [&](std::uint32_t rgb) {
        // The frame draws the latest change before the picture is taken. The colour must match
        // exactly, so blended pixels at the edges don't count; the limits below are therefore
        // rough.
        Advance();
        ScreenPicture screen = Screen::TakePicture();
        std::pair<int, int> found;
        for (int y = 0; y < screen.height; ++y) {
            for (int x = 0; x < screen.width; ++x) {
                if (screen.At(x, y) == Color::FromHex(rgb)) ++(x < 640 ? found.first : found.second);
            }
        }
        return found;
    };
    // The code colours the first square, and "[-]" returns to the tint of the label, which is
    // green.
    label->SetText("[FF0000]■[-]■");
    label->SetTint(Color::FromHex(0x00FF00));
    EXPECT_GT(count(0xFF0000).first, 1000);
    EXPECT_EQ(count(0xFF0000).second, 0);
    EXPECT_GT(count(0x00FF00).second, 1000);
    EXPECT_EQ(count(0x00FF00).first, 0);

    label->SetEffectColor(Color::FromHex(0x0000FF));
    // A colour alone shows nothing until an effect is chosen.
    EXPECT_EQ(count(0x0000FF).first, 0);
    for (LabelEffect effect : {LabelEffect::Outline, LabelEffect::Shadow}) {
        label->SetEffect(effect);
        label->SetEffectDistance({4, 4});
        EXPECT_GT(count(0x0000FF).first, 100);
    }

    Texture white("white", 32, 64, std::vector<std::uint8_t>(32 * 64 * 4, 255));
    Atlas digits("digits", &white, {{"1_M", {{0, 0, 32, 64}}}});
    static Font font("damage", {});
    // The three letters "1_M" in a text now stand for one picture.
    font.AddPicture("1_M", &digits, "1_M");
    label->SetFont(&font);
    label->SetText("1_M1_M");
    // Each picture is scaled from 64 to the font size of 100, so its width grows from 32 to 50.
    // The left one covers about 5000 pixels, and they stay white although the tint is still green.
    EXPECT_EQ(label->Width(), 100);
    EXPECT_GT(count(0xFFFFFF).first, 4000);
}

TEST_F(LabelTest, LettersStayRightWhenTheirPagesAreUsedAgain) {
    Ref<Camera> camera = Object::Make("camera")->Add<Camera>();
    camera->SetFlatHeight(720);
    Ref<Object> window = Object::Make("window");
    window->Add<Panel>();
    Ref<Label> steady = Object::Make("steady", window)->Add<Label>();
    steady->SetFont(RealFont());
    steady->SetFontSize(60);
    steady->SetText("HHHHH");
    label->Owner().SetParent(window);
    label->Owner().SetActive(true);
    label->Owner().SetY(250);
    label->SetFont(RealFont());

    // One row of pixels through the steady label. The other label is moved away from it and can't
    // change the result.
    auto seen = [&] {
        Advance();
        ScreenPicture screen = Screen::TakePicture();
        std::vector<Color> middle;
        for (int x = 540; x < 740; ++x) middle.push_back(screen.At(x, 350));
        return middle;
    };
    std::vector<Color> before = seen();
    std::uint32_t version = Font::PagesVersion();
    // Each new size needs new pictures of 26 letters. The loop ends when the pages have been
    // started anew, or at 200, where the check below fails.
    for (int size = 100; Font::PagesVersion() == version && size < 200; ++size) {
        label->SetFontSize(size);
        label->SetText("ABCDEFGHIJKLMNOPQRSTUVWXYZ");
        Advance();
    }
    EXPECT_NE(Font::PagesVersion(), version);
    // The steady label's text has not been set again, yet its letters must be looked up in the new
    // pages; old places there would show parts of other letters.
    EXPECT_EQ(seen(), before);
}

TEST_F(LabelTest, CaptionFitsTheButtonAroundIt) {
    Ref<Object> button = Make(R"(<Sprite width="120" height="40">
        <Label name="caption" sizing="FitAround" size="20" text="Unbreakable"/>
    </Sprite>)");
    Ref<Label> caption = button->GetBelow<Label>();
    // At size 20 the caption would take 110 of the 120, yet it shrinks to 18 and 99, so it keeps a
    // distance from the edges. The wider button then gives it back its full size without a new
    // text.
    EXPECT_EQ(caption->FinalFontSize(), 18);
    button->Get<Sprite>()->SetWidth(300);
    EXPECT_EQ(caption->FinalFontSize(), 20);
}
