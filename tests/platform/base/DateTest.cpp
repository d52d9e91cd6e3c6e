/*
 * Checks that dates go from seconds to calendar fields and text and back without loss, and that
 * lengths of time are written like a clock. Seconds count from 1970 in UTC, and a date carries its
 * own offset from UTC in seconds. Text without an offset is taken in the zone of the machine,
 * which the fixture sets through TZ.
 */
#include "platform/base/Date.h"
#include "support/GameTest.h"

namespace {

class DateTest : public GameTest {
protected:
    // The zones are spelled out, as a machine may have no list of them.
    static void TravelTo(const char* zone) { setenv("TZ", zone, 1); }
};

}

TEST_F(DateTest, SecondsBecomeCalendarAndClock) {
    Date first = DateAt(0, 9 * 3600);
    EXPECT_EQ(first, (Date{1970, 1, 1, 9, 0, 0, 4, 9 * 3600}));
    // The sum is midnight UTC on the leap day plus nine hours.
    Date leapDay = DateAt(1709164799 + 9 * 3600 + 1);
    EXPECT_EQ(ToText(leapDay), "2024-02-29T09:00:00+00:00");
    for (std::int64_t seconds : {0LL, -1LL, 1709164799LL, 253402300799LL}) {
        EXPECT_EQ(SecondsAt(DateAt(seconds)), seconds);
        EXPECT_EQ(SecondsAt(DateAt(seconds, -3600)), seconds);
    }
    // Seconds beyond the calendar stop at the years 9999 and 1. The offsets push further outwards,
    // so adding them before limiting the seconds would overflow.
    EXPECT_EQ(DateAt(std::numeric_limits<std::int64_t>::max(), 3600).year, 9999);
    EXPECT_EQ(DateAt(std::numeric_limits<std::int64_t>::min(), -3600).year, 1);
}

TEST_F(DateTest, WrittenDatesAreReadBack) {
    TravelTo("EST5EDT,M3.2.0,M11.1.0");
    // All four name 09:46:40 UTC. The third has no offset and relies on the zone above, which in
    // July is four hours behind UTC.
    for (std::string_view text : {"2024-07-03T11:46:40+02:00", "2024-07-03T05:46:40-04:00",
                                  "2024-07-03T05:46:40", "2024-07-03T09:46:40Z"}) {
        Date date;
        EXPECT_TRUE(ReadValue(text, date)) << text;
        EXPECT_EQ(SecondsAt(date), 1720000000) << text;
        EXPECT_EQ(date.weekday, 3);
    }
    Date date;
    for (std::string_view text : {"", "2024-07-03", "2023-02-29T00:00:00", "2024-07-03T24:00:00Z",
                                  "2024-07-03T09:46:40Z!", "2024-07-03T09:46:40 o'clock"})
        EXPECT_FALSE(ReadValue(text, date)) << text;
    // A failed read leaves the date as it was.
    EXPECT_EQ(date, Date());
}

TEST_F(DateTest, LengthsOfTimeReadLikeAClock) {
    struct {
        double seconds;
        const char* text;
    } cases[] = {{3909, "01:05:09"},        {26 * 3600, "1.02:00:00"},
                 {-61, "-00:01:01"},        {120.28f, "00:02:00.2800000"},
                 {59.9999, "00:01:00"},     {-0.0001, "00:00:00"},
                 {std::nan(""), "00:00:00"}};
    for (auto [seconds, text] : cases) EXPECT_EQ(ToText(Duration(seconds)), text);
    EXPECT_EQ(Duration(1e300).hours, Duration(1e14).hours);
}
