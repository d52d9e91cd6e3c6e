/*
 * Gives dates nine hours ahead of server seconds, the shift DayOf uses too.
 */
#include "player/ServerDate.h"

#include "player/User.h"

Date ServerDate(std::int64_t tTime) {
    constexpr int NineHours = 9 * 3600;
    return DateAt(tTime, NineHours);
}
Date ServerDate() { return ServerDate(User::ServerTime()); }
