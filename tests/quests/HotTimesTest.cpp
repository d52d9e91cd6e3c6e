/*
 * Checks that the hours of an event are told in the reader's time zone, with the weekday, whatever
 * day the server has.
 */
#include "quests/HotTimes.h"
#include "data/KW.h"
#include "platform/base/Durations.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "support/PlayerTest.h"

using HotTimesTest = PlayerTest;

TEST_F(HotTimesTest, EverybodyReadsThemOnHisOwnClock) {
    LoadTable("StringData", "code\taText[EN]\n"
                            "STR_GUILDRAIDINFO07\tSun\nSTR_GUILDRAIDINFO12\tFri\nSTR_GUILDRAIDINFO13\tSat\n");
    CurLanguage = eLanguage::EN;
    // In TZ the sign is reversed: KST-9 is nine hours ahead of UTC and CET-1 one hour. The same
    // event therefore begins at 19:00 in the one and at 11:00 in the other.
    struct {
        const char* strZone;
        int nHot;
        std::string_view strWhen;
    } cases[] = {{"KST-9", HotTimes::GoldOnMap, "Fri 19:00 – 23:00"},
                 {"CET-1", HotTimes::GoldOnMap, "Fri 11:00 – 15:00"},
                 {"CET-1", HotTimes::GoldInDungeon, "Fri 16:00 – Sat 16:00"},
                 {"CET-1", HotTimes::ExpOfHeroes, "Sat 16:00 – Sun 16:00"}};
    for (int nDay = 0; nDay < 7; ++nDay) {
        User::SetServerTime(PlainNoon + nDay * Day);
        for (const auto& each : cases) {
            setenv("TZ", each.strZone, 1);
            EXPECT_EQ(HotTimes::WhenIs(HotTimes::All[each.nHot]), each.strWhen) << nDay;
        }
    }
}
