#pragma once

#include "platform/base/Date.h"
#include "platform/base/Durations.h"

// The server's calendar, which is the same for all players: when something has happened, and when what may be
// done daily begins anew.

Date ServerDate(std::int64_t tTime);
Date ServerDate(); // now
constexpr std::int64_t DayOf(std::int64_t tTime) { return (tTime + 9 * Hour) / Day; }

// Noon on a Wednesday: for hours no day ends, nor anything that goes by it. So tests and the tour play then.
inline constexpr std::int64_t PlainNoon = 1'778'641'200;
