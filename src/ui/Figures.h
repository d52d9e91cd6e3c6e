#pragma once

#include "data/tables/UnitTbl.h"

// Levels, moments and large numbers where there is little room, as the player's language shortens them.

// "Lv.12", or "Lv.MAX"
std::string AtLevel(std::string_view strLevel);
inline std::string AtLevel(int nLevel) { return AtLevel(std::to_string(nLevel)); }

// "★★★" for the third grade
std::string Stars(eGrade grade);

// By the server's clock: "2026.12.25 - 18:30"
std::string DayAndTime(std::int64_t tWhen);

// "12.5K" for what is longer than the longest that stands as it is
std::string ShortCount(int nCount, int nLongest = 1000);
