/*
 * Checks how numbers, flags, vectors, colours and enum values are written by ToText and read by
 * ReadValue. A form such as "n1" gives the style and the count of decimals, and without one a
 * float gets at most seven digits. ReadValue returns whether the whole text was a value, and a
 * failed read must leave the target untouched. Where several reads are joined by "or" inside
 * EXPECT_FALSE, each of them has to fail.
 */
#include "platform/base/Numbers.h"
#include "platform/base/ReadValue.h"
#include "support/GameTest.h"

using NumbersTest = GameTest;

TEST_F(NumbersTest, FormsWriteWholeNumbers) {
    EXPECT_EQ(ToText(1234567, "n0"), "1,234,567");
    EXPECT_EQ(ToText(-999, "N0"), "-999");
    EXPECT_EQ(ToText(1000, "n1"), "1,000.0");
    EXPECT_EQ(ToText(7, "D2"), "07");
    // The width counts digits and not the sign.
    EXPECT_EQ(ToText(-7, "D2"), "-07");
    EXPECT_EQ(ToText(123, "00"), "123");
    // This value has no positive counterpart in 64 bits, so it cannot simply be negated and
    // written.
    EXPECT_EQ(ToText(std::numeric_limits<std::int64_t>::min()), "-9223372036854775808");
    EXPECT_EQ(ToText(std::numeric_limits<std::uint64_t>::max(), "n0"), "18,446,744,073,709,551,615");
}

TEST_F(NumbersTest, FormsRoundHalvesAwayFromZero) {
    EXPECT_EQ(ToText(2.5f, "n0"), "3");
    EXPECT_EQ(ToText(-2.5f, "n0"), "-3");
    EXPECT_EQ(ToText(0.35f, "f1"), "0.4"); // stored as 0.34999999
    // Like 0.35f, this is stored a little below the half. Rounding has to start from the short
    // decimal digits, not from the exact stored value.
    EXPECT_EQ(ToText(1.005f, "f2"), "1.01");
    // Rounding carries into a new digit, so the separators must be placed afterwards.
    EXPECT_EQ(ToText(999.95f, "n1"), "1,000.0");
    EXPECT_EQ(ToText(0.5f, "f0"), "1");
    EXPECT_EQ(ToText(0.04f, "f1"), "0.0");
    // A value that rounds to zero loses its sign.
    EXPECT_EQ(ToText(-0.04f, "f1"), "0.0");
    EXPECT_EQ(ToText(0.0004f, "f0"), "0");
    // Eight digits are kept here; the limit of seven for short floats would give 16,777,220.
    EXPECT_EQ(ToText(16777216.0f, "n0"), "16,777,216");
    EXPECT_EQ(ToText(1e10f, "f2"), "10000000000.00");
    EXPECT_EQ(ToText(2.675, "f2"), "2.68");
}

TEST_F(NumbersTest, ShortFloatsHaveSevenDigits) {
    EXPECT_EQ(ToText(12.5f), "12.5");
    EXPECT_EQ(ToText(100.0f), "100");
    EXPECT_EQ(ToText(1.0f / 3), "0.3333333");
    EXPECT_EQ(ToText(9999999.0f), "9999999");
    EXPECT_EQ(ToText(1e7f), "1E+07");
    EXPECT_EQ(ToText(-0.0f), "0");
}

TEST_F(NumbersTest, WholeNumbersAreReadStrictly) {
    int value = 42;
    EXPECT_TRUE(ReadValue(" +17\t", value));
    EXPECT_EQ(value, 17);
    EXPECT_TRUE(ReadValue("-2147483648", value));
    // The digits alone are one too great for an int, so the sign must be known before the range is
    // checked.
    EXPECT_EQ(value, std::numeric_limits<int>::min());
    for (std::string_view text : {"", " ", "+", "+-5", "- 5", "5x", "5 5", "2.0", "0x10", "2147483648"})
        EXPECT_FALSE(ReadValue(text, value)) << text;
    EXPECT_EQ(value, std::numeric_limits<int>::min());

    std::uint8_t small = 0;
    // A byte is read as a number, not as a character.
    EXPECT_TRUE(ReadValue("255", small));
    EXPECT_FALSE(ReadValue("256", small));
    EXPECT_FALSE(ReadValue("-1", small));
}

TEST_F(NumbersTest, FlagsAreWrittenOneWayAndReadInAnyCase) {
    EXPECT_EQ(ToText(true) + ToText(false), "TrueFalse");
    bool flag = false;
    EXPECT_TRUE(ReadValue("TRUE", flag) && flag);
    EXPECT_TRUE(ReadValue(" false ", flag) && !flag);
    EXPECT_FALSE(ReadValue("1", flag) || ReadValue("", flag));
}

TEST_F(NumbersTest, TemplateValuesAreReadOrLeftAlone) {
    enum class Side { Left, Right };
    float number = 1;
    Vec2 place(1, 1);
    Vec3 point(1, 1, 1);
    Color color;
    Side side = Side::Left;

    EXPECT_TRUE(ReadValue("-0.5", number) && ReadValue("120 -40", place) && ReadValue("1, 2,3", point) &&
                ReadValue("Right", side));
    EXPECT_EQ(number, -0.5f);
    EXPECT_EQ(place, Vec2(120, -40));
    EXPECT_EQ(point, Vec3(1, 2, 3));
    EXPECT_EQ(side, Side::Right);
    // An enum value may be given by its name or by its number.
    EXPECT_TRUE(ReadValue("0", side));
    EXPECT_EQ(side, Side::Left);
    EXPECT_TRUE(ReadValue("ff000080", color));
    // The last two digits are the alpha, and hex 80 is 128.
    EXPECT_EQ(color, (Color{1, 0, 0, 128 / 255.0f}));

    EXPECT_FALSE(ReadValue("nan", number) || ReadValue("1e99", number) || ReadValue("inf", number));
    EXPECT_FALSE(ReadValue("1 2 3", place) || ReadValue("1 x", place) || ReadValue("1", point));
    EXPECT_FALSE(ReadValue("Up", side) || ReadValue("FFCC0", color) || ReadValue("FFCC0G", color));
    // "1 x" failed at its second part, yet the first was not stored either.
    EXPECT_EQ(place, Vec2(120, -40));
}
