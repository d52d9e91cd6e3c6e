/*
 * Converts between seconds since 1970, calendar dates and their texts, and splits lengths of time
 * into units. DateAt adds the offset before it takes the seconds apart, and SecondsAt subtracts it
 * again. ReadValue sends what it has read through both, which yields the weekday and shows up
 * dates that don't exist.
 */
#include "platform/base/Date.h"

#include "platform/base/Text.h"

#include <ctime>

namespace {

using namespace std::chrono;

constexpr std::int64_t FirstSecond = -62'135'596'800; // of the year 1
constexpr std::int64_t LastSecond = 253'402'300'799;  // of the year 9999

int LocalOffsetAt(std::int64_t seconds) {
    std::time_t time = std::clamp(seconds, FirstSecond, LastSecond);
    std::tm local{};
    tzset(); // the player may have travelled
    localtime_r(&time, &local);
    return static_cast<int>(local.tm_gmtoff);
}

}

Date DateAt(std::int64_t seconds, int offset) {
    // Clamping comes before the addition, so the sum can't overflow and the local year stays in
    // range. With an offset of 32400, second 0 becomes 09:00 on 1 January 1970.
    seconds = std::clamp(seconds, FirstSecond - offset, LastSecond - offset) + offset;
    sys_seconds moment{std::chrono::seconds(seconds)};
    // Rounds down before 1970 as well: second -1 is 23:59:59 on 31 December 1969, not a negative
    // time on 1 January.
    sys_days day = floor<days>(moment);
    year_month_day date(day);
    hh_mm_ss time(moment - day);
    return {.year = static_cast<int>(date.year()),
            .month = static_cast<int>(static_cast<unsigned>(date.month())),
            .day = static_cast<int>(static_cast<unsigned>(date.day())),
            .hour = static_cast<int>(time.hours().count()),
            .minute = static_cast<int>(time.minutes().count()),
            .second = static_cast<int>(time.seconds().count()),
            .weekday = static_cast<int>(weekday(day).c_encoding()),
            .offset = offset};
}

std::int64_t SecondsAt(const Date& date) {
    // A day beyond the month's end runs on into the next month: 30 February 2023 counts as 2
    // March.
    sys_days day = year(date.year) / date.month / date.day;
    return sys_seconds(day).time_since_epoch().count() + date.hour * 3600 + date.minute * 60 + date.second -
           date.offset;
}

std::string ToText(const Date& date) {
    int minutes = std::abs(date.offset) / 60;
    return fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}{}{:02}:{:02}", date.year, date.month, date.day,
                       date.hour, date.minute, date.second, date.offset < 0 ? '-' : '+', minutes / 60,
                       minutes % 60);
}

bool ReadValue(std::string_view text, Date& date) {
    std::string copy(Trimmed(text));
    std::tm parts{};
    const char* rest = strptime(copy.c_str(), "%Y-%m-%dT%H:%M:%S", &parts);
    if (!rest) return false;
    Date read{.year = parts.tm_year + 1900,
              .month = parts.tm_mon + 1,
              .day = parts.tm_mday,
              .hour = parts.tm_hour,
              .minute = parts.tm_min,
              .second = parts.tm_sec};
    if (*rest) {
        rest = strptime(rest, "%z", &parts);
        read.offset = static_cast<int>(parts.tm_gmtoff);
    } else {
        parts.tm_isdst = -1; // summer time or not, as it was on that day
        // mktime may change parts, but read has already been filled from it.
        read.offset = LocalOffsetAt(std::mktime(&parts));
    }
    // Refuses whatever follows the date, and also an offset that strptime couldn't read, which
    // leaves rest null.
    if (rest != copy.data() + copy.size()) return false;
    Date real = DateAt(SecondsAt(read), read.offset);
    read.weekday = real.weekday;
    if (read != real) return false; // there is no 30th of February
    date = read;
    return true;
}

Duration::Duration(double length) {
    constexpr double longest = 1e14; // its days fit an int
    // Rounded before it is split, so 59.9996 s becomes one minute and not 60 seconds.
    auto rest = ToWhole<std::int64_t>(std::round(std::clamp(length, -longest, longest) * 1000));
    // Asked after rounding, so -0.0002 s is a plain 0 without a sign.
    negative = rest < 0;
    rest = std::abs(rest);
    // Gives the remainder and leaves the quotient in rest, so the units must go from small to
    // large. 93784.5 s gives 500 ms, 4 s, 3 min and 2 h, and leaves 1 day.
    auto take = [&](int unit) { return static_cast<int>(std::exchange(rest, rest / unit) % unit); };
    milliseconds = take(1000);
    seconds = take(60);
    minutes = take(60);
    hours = take(24);
    days = static_cast<int>(rest);
}

std::string ToText(const Duration& duration) {
    std::string text = duration.negative ? "-" : "";
    if (duration.days) text += fmt::format("{}.", duration.days);
    text += fmt::format("{:02}:{:02}:{:02}", duration.hours, duration.minutes, duration.seconds);
    // The zeros fill the fraction up to seven digits: 7 ms becomes .0070000.
    if (duration.milliseconds) text += fmt::format(".{:03}0000", duration.milliseconds);
    return text;
}
