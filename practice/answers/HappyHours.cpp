#include "practice/answers/HappyHours.h"

#include "practice/Make.h"

HappyHours HappyHoursAt(std::time_t time) {
    enum { Sunday, Friday = 5, Saturday };
    std::tm local{};
    localtime_r(&time, &local);
    bool isEvening = local.tm_hour >= 19 && local.tm_hour < 23;
    return {.isGoldOnMapDouble = local.tm_wday == Friday && isEvening,
            .isGoldInDungeonDouble = local.tm_wday == Saturday,
            .isExpOfHeroesDouble = local.tm_wday == Sunday};
}

HappyHours HappyHoursNow() { return areHappyHoursKept ? HappyHoursAt(Now()) : HappyHours(); }
