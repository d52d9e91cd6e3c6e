/*
 * Checks how levels, moments and large counts are written in three languages, all from the same
 * numbers.
 */
#include "ui/Figures.h"
#include "core/Language.h"
#include "support/PlayerWindowTest.h"

using FiguresTest = PlayerWindowTest;

TEST_F(FiguresTest, EachLanguageHasItsOwn) {
    constexpr int Moment = 1'798'191'000; // 18:30 on Christmas Day 2026, where the server is
    CurNumberSigns = SignsOfNumbers;
    struct {
        eLanguage language;
        std::string_view strLevel, strMoment, strExact, strRounded;
    } cases[] = {{eLanguage::EN, "Lv.7", "2026.12.25 - 18:30", "130K", "12.5K"},
                 {eLanguage::KR, "Lv.7", "2026.12.25 - 18:30", "130K", "12.5K"},
                 {eLanguage::DE, "St.7", "25.12.2026, 18:30", "130\u00a0Tsd.", "12,5\u00a0Tsd."}};
    for (const auto& each : cases) {
        CurLanguage = each.language;
        EXPECT_EQ(AtLevel(7), each.strLevel);
        EXPECT_EQ(DayAndTime(Moment), each.strMoment);
        EXPECT_EQ(ShortCount(130'000), each.strExact);
        EXPECT_EQ(ShortCount(12'500), each.strRounded);
        EXPECT_EQ(ShortCount(1000), "1000");
        // 1000 is written out unless the limit given is lower. The short form differs by language,
        // so only the difference is checked.
        EXPECT_NE(ShortCount(1000, 999), "1000");
    }
}
