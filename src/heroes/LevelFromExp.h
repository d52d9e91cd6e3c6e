#pragma once

#include "player/model/CUnitInfo.h"

// How far experience takes a hero, a medal or an item: what the server says he has now, or what the player
// would give him. Gauges and previews show it.

struct LevelReached {
    int nLevel = 0;
    float fShare = 0; // of the way to the next level, from 0 to 1; the highest one is full
};

// A hero or a pet with so much more.
LevelReached LevelFromExp(const CUnitInfo& info, int nMoreExp = 0);

// Anything else. Each level begins at one amount of experience and ends at another; the last one never ends.
struct LevelSpan {
    int nFrom = 0, nTo = 0;
};
LevelReached LevelFromExp(int nLevel, int nMaxLevel, int nExp,
                          const std::function<std::optional<LevelSpan>(int nLevel)>& span);

// The same where experience counts from the beginning of each level, which says only how much fills it; the
// last one stays full.
struct LevelWithin {
    int nLevel = 0;
    float fExp = 0;
};
LevelWithin FillLevels(LevelWithin now, int nLastLevel, const std::function<int(int nLevel)>& need);
