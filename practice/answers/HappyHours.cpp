#include "practice/answers/HappyHours.h"

#include "practice/Make.h"
#include "quests/HotTimes.h"

HappyHours HappyHoursAt(std::int64_t time) {
    using namespace HotTimes;
    return {.isGoldOnMapDouble = IsOn(All[GoldOnMap], time),
            .isGoldInDungeonDouble = IsOn(All[GoldInDungeon], time),
            .isExpOfHeroesDouble = IsOn(All[ExpOfHeroes], time)};
}

HappyHours HappyHoursNow() { return areHappyHoursKept ? HappyHoursAt(Now()) : HappyHours(); }
