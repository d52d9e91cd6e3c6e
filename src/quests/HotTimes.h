#pragma once

#include "platform/Prelude.h"

// The happy hours of each week, in which victories bring more. They begin and end for all players at the same
// moment, and each reads on his own clock when that is.

struct HotTime {
    int nWeekday, nBegin, nEnd; // hours by the server's calendar
};

namespace HotTimes {

enum { GoldOnMap, GoldInDungeon, ExpOfHeroes, CNT };
constexpr HotTime All[CNT] = {{5, 19, 23}, {6, 0, 24}, {0, 0, 24}};

bool IsOn(const HotTime& hot, std::int64_t tTime);
// "Fri 12:00 – 16:00" for the next one that isn't over.
std::string WhenIs(const HotTime& hot);

}
