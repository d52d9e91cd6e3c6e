/*
 * Writes remaining seconds either in the largest unit that isn't zero and the next one, or as a
 * clock; negative input counts as 0.
 */
#include "ui/TimeLeft.h"

#include "data/KW.h"
#include "platform/base/Date.h"

std::string TimeLeft(std::int64_t nSeconds) {
    Duration left(static_cast<double>(std::max<std::int64_t>(nSeconds, 0)));
    if (left.days > 0) return Format(KW::Get("STR_TIMEGIFT02"), left.days, left.hours);
    // The second unit may be zero: 7200 s gives 2 and 0.
    if (left.hours > 0) return Format(KW::Get("STR_TIMEGIFT03"), left.hours, left.minutes);
    if (left.minutes > 0) return Format(KW::Get("STR_TIMEGIFT04"), left.minutes, left.seconds);
    return Format(KW::Get("STR_TIMEGIFT05"), left.seconds);
}

std::string TimeOnClock(std::int64_t nSeconds) {
    nSeconds = std::max<std::int64_t>(nSeconds, 0);
    // Hours may pass 24: 93784 s gives 26:03:04.
    return fmt::format("{:02}:{:02}:{:02}", nSeconds / 3600, nSeconds / 60 % 60, nSeconds % 60);
}
