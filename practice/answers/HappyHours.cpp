/*
 * Tells which bonuses hold at a given time, by the server's weekday and hour: Friday from 19:00
 * until just before 23:00, all Saturday, or all Sunday.
 */
#include "practice/answers/HappyHours.h"

#include "player/ServerDate.h"
#include "practice/Make.h"

HappyHours HappyHoursAt(std::int64_t time) {
    constexpr int Sunday = 0, Friday = 5, Saturday = 6;
    Date date = ServerDate(time);
    return {.isGoldOnMapDouble = date.weekday == Friday && date.hour >= 19 && date.hour < 23,
            .isGoldInDungeonDouble = date.weekday == Saturday,
            .isExpOfHeroesDouble = date.weekday == Sunday};
}

HappyHours HappyHoursNow() { return areHappyHoursKept ? HappyHoursAt(Now()) : HappyHours(); }
