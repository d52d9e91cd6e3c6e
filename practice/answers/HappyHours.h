#pragma once

// Happy hours: on some days victories bring more. The window of the special events says when.

struct HappyHours {
    bool isGoldOnMapDouble = false, isGoldInDungeonDouble = false, isExpOfHeroesDouble = false;
};

HappyHours HappyHoursAt(std::int64_t time);
// None, unless the program follows the calendar: tests would reckon otherwise on a Sunday.
inline bool areHappyHoursKept = false;
HappyHours HappyHoursNow();
