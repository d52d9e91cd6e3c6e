/*
 * Tells whether a weekly happy hour is on and when the next one is, reckoning by the server's
 * calendar and writing local time.
 */
#include "quests/HotTimes.h"

#include "data/KW.h"
#include "player/ServerDate.h"
#include "player/User.h"

namespace {

std::string DayAndHour(const Date& date, bool bDay) {
    constexpr int Sunday = 7;
    std::string strHour = fmt::format("{:02}:{:02}", date.hour, date.minute);
    if (!bDay) return strHour;
    return fmt::format("{} {}", KW::Get(fmt::format("STR_GUILDRAIDINFO{:02}", Sunday + date.weekday)),
                       strHour);
}

}

bool HotTimes::IsOn(const HotTime& hot, std::int64_t tTime) {
    // The end hour is outside: 19 to 23 lasts until 22:59.
    Date date = ServerDate(tTime);
    return date.weekday == hot.nWeekday && date.hour >= hot.nBegin && date.hour < hot.nEnd;
}

std::string HotTimes::WhenIs(const HotTime& hot) {
    constexpr int Week = 7;
    std::int64_t tNow = User::ServerTime();
    Date now = ServerDate(tNow);
    // Adding a week keeps the remainder from being negative: from weekday 6 to 5 it is (5 - 6 + 7)
    // % 7 = 6 days. On the day itself 0 stands until the end hour, then it is 7.
    int nDays = (hot.nWeekday - now.weekday + Week) % Week;
    if (nDays == 0 && now.hour >= hot.nEnd) nDays = Week;
    // Midnight of that day by the server's calendar.
    std::int64_t tDay = tNow - now.hour * Hour - now.minute * Minute - now.second + nDays * Day;
    Date begin = LocalDateAt(tDay + hot.nBegin * Hour), end = LocalDateAt(tDay + hot.nEnd * Hour);
    // The end names its day only if it falls on another one by the local clock.
    return fmt::format("{} – {}", DayAndHour(begin, true), DayAndHour(end, begin.weekday != end.weekday));
}
