/*
 * Turns a span of seconds into a text by trying the units from the largest down.
 */
#include "ui/TimeAgo.h"

#include "data/KW.h"
#include "platform/base/Durations.h"
#include "platform/tasks/Clock.h"

std::string TimeAgo(std::int64_t tWhen, const AgoTexts& texts) {
    return SecondsAgo(Clock::UtcSeconds() - tWhen, texts);
}

std::string SecondsAgo(std::int64_t nSeconds, const AgoTexts& texts) {
    constexpr int Month = 31 * Day;
    if (nSeconds < Minute && !texts.strSeconds.empty()) return Format(KW::Get(texts.strSeconds), nSeconds);
    // From here on, less than a minute or a time ahead of the clock counts as one minute, so no
    // text says 0.
    std::int64_t tAgo = std::max<std::int64_t>(nSeconds, Minute);
    if (tAgo >= Month) return std::string(KW::Get(texts.strMonth));
    if (tAgo >= Day) return Format(KW::Get(texts.strDays), tAgo / Day);
    // Whole units, rounded down: 7199 s is 1 hour.
    if (tAgo >= Hour) return Format(KW::Get(texts.strHours), tAgo / Hour);
    if (tAgo < 2 * Minute && !texts.strNow.empty()) return std::string(KW::Get(texts.strNow));
    return Format(KW::Get(texts.strMinutes), tAgo / Minute);
}
