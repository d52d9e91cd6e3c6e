/*
 * Works out from the server's date whether a ranking is still being counted and how long the
 * present day or week has left.
 */
#include "world/RankingTimes.h"

#include "platform/base/Durations.h"
#include "player/ServerDate.h"

static constexpr int Monday = 1;

bool RankingTimes::IsCounting(ePeriod period) {
    constexpr int Minutes = 30;
    Date now = ServerDate();
    return now.hour == 0 && now.minute < Minutes && (period == ePeriod::Day || now.weekday == Monday);
}

Duration RankingTimes::UntilEnd(ePeriod period) {
    Date now = ServerDate();
    // Counts the days to the coming Monday's midnight, today included: 7 on a Monday, 5 on a
    // Wednesday, 1 on a Sunday. The time already gone today is then taken off.
    int nDays = period == ePeriod::Day ? 1 : 7 - (now.weekday + 7 - Monday) % 7;
    return Duration(nDays * Day - now.hour * Hour - now.minute * Minute - now.second);
}
