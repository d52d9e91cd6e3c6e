/*
 * Checks text that is stored as UTF-8 but measured in UTF-16 units, so a character beyond U+FFFF
 * counts as two. A cut can therefore divide such a character, and each half is then kept as three
 * bytes of its own, which standard UTF-8 does not allow. The other tests cover ASCII case,
 * splitting, replacing and the filling of formats.
 */
#include "platform/base/Text.h"
#include "support/GameTest.h"

using TextTest = GameTest;

namespace {

const std::string Smile = "\U0001F600";
const std::string HighHalf = "\xED\xA0\xBD", LowHalf = "\xED\xB8\x80"; // of the smile

}

TEST_F(TextTest, LengthsAndCutsCount16BitUnits) {
    struct {
        std::string text;
        int length;
        std::string firstThree;
    } cases[] = {
        {"", 0, ""},
        {"Aria", 4, "Ari"},
        {"기사단장", 4, "기사단"},
        {std::string("a\0b", 3), 3, std::string("a\0b", 3)},
        {"a" + Smile, 3, "a" + Smile},
        {"ab" + Smile, 4, "ab" + HighHalf},
        {HighHalf + LowHalf + "a", 3, HighHalf + LowHalf + "a"},
    };
    for (const auto& [text, length, firstThree] : cases) {
        EXPECT_EQ(Len16(text), length) << text;
        EXPECT_EQ(Cut16(text, 3), firstThree) << text;
    }
    EXPECT_EQ(Cut16("Aria", -1), "");
}

TEST_F(TextTest, LoneHalvesSurviveConversionAndFindEachOtherAgain) {
    EXPECT_EQ(ToUtf16(HighHalf + "é"), u"\xD83D\u00E9");
    EXPECT_EQ(ToUtf8(u"\xD83D\u00E9"), HighHalf + "é");
    EXPECT_EQ(ToUtf8(u"\xDE00\xD83D"), LowHalf + HighHalf);
    // Once the halves stand together in UTF-16 they are an ordinary pair, so the way back gives
    // the four bytes of the smile. In the wrong order, as above, they remain two halves.
    EXPECT_EQ(ToUtf8(ToUtf16(HighHalf + LowHalf)), Smile);
}

TEST_F(TextTest, EveryUnitAndEveryByteConverts) {
    for (int unit = 0; unit < 0x10000; ++unit) {
        std::u16string units(1, static_cast<char16_t>(unit));
        // The units include all lone halves, D800 to DFFF. ASSERT stops at the first failure
        // instead of reporting thousands.
        ASSERT_EQ(ToUtf16(ToUtf8(units)), units);
    }
    // Cut off, overlong, too great, or no beginning of anything.
    for (std::string_view broken :
         {"\xE2\x82", "\xC0\xAF", "\xE0\x80\xAF", "\xF4\x90\x80\x80", "\x80", "\xFF"}) {
        std::u16string units = ToUtf16(broken);
        // Each broken byte becomes one replacement character, and Len16 must count the same way
        // without converting.
        EXPECT_EQ(units, std::u16string(broken.size(), 0xFFFD));
        EXPECT_EQ(Len16(broken), static_cast<int>(units.size()));
    }
}

TEST_F(TextTest, OnlyAsciiChangesItsCase) {
    // The brackets and braces directly follow Z and z in ASCII, so a range one too wide would
    // change them.
    EXPECT_EQ(ToLower("UI_Äpfel[Z]"), "ui_Äpfel[z]");
    EXPECT_EQ(ToUpper("ui_äpfel{z}"), "UI_äPFEL{Z}");
}

TEST_F(TextTest, TextsFallIntoPartsAndLines) {
    EXPECT_EQ(Split("True,2", ','), (List<std::string>{"True", "2"}));
    EXPECT_EQ(Split(",a,,", ','), (List<std::string>{"", "a", "", ""}));
    EXPECT_EQ(Split("", ','), (List<std::string>{""}));
    // A carriage return with a line feed is one line end, and each carriage return alone is
    // another. A line end at the very end begins no further line.
    EXPECT_EQ(SplitLines("a\nb\r\n\r\rc"), (List<std::string>{"a", "b", "", "", "c"}));
    EXPECT_EQ(SplitLines("a\n"), (List<std::string>{"a"}));
    EXPECT_EQ(Replace("a  b", " ", "##"), "a####b");
    // The search goes on behind what was put in: the first two letters become one, and the last
    // has no partner left.
    EXPECT_EQ(Replace("aaa", "aa", "a"), "aa");
    EXPECT_EQ(Replace("abc", "", "-"), "abc");
}

TEST_F(TextTest, FormatFillsItsPlacesInOnePass) {
    EXPECT_EQ(Format("{0}: {1:n0} / {2:00}", "Gold", 1234567, 7), "Gold: 1,234,567 / 07");
    EXPECT_EQ(Format("{1}{0}{1}", std::string("a"), std::string_view("b")), "bab");
    // Values that look like places are not filled in turn.
    EXPECT_EQ(Format("{0}{1}", "{1}", "{0}"), "{1}{0}");
    EXPECT_EQ(Format("{0} {1} {2}", true, 0.1f + 0.2f, std::uint8_t(65)), "True 0.3 65");
}

TEST_F(TextTest, FormatLeavesAllElseAsWritten) {
    for (std::string_view text : {"{1}", "{", "}", "{}", "{a}", "{-0}", "{ 0}", "{0", "{0:", "{0:x9}",
                                  "{0,5}", "{99999999999999999999}", "%s%n%"})
        EXPECT_EQ(Format(text, 5), text);
    // Doubled braces are no escape. The inner {0} is filled and the braces around it stay; in the
    // second part the first "{0" finds no end before the next brace and is kept.
    EXPECT_EQ(Format("{{0}} {0{0}", 5), "{5} {05");
}
