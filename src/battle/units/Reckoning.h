#pragma once

#include "data/tables/Effects.h"
#include "platform/base/Random.h"

// How battles reckon: chances, and values that grow with the level of a skill.

// A rate of 0 still happens once in a hundred times, 0.3 in 31.
inline bool Happens(float fRate) { return Random::Between(0, 99) <= fRate * 100; }

// Which values of an effect grow: whatever isn't 0, as on buffs, in guild skills and at once, or only what is
// greater, as in passive skills. Shields and shares of the target's health leave out what isn't greater.
// (Resurrect and AddCooltime grow in any case.)
enum class Growth { UnlessZero, IfPositive };

inline float Grown(float fValue, float fIncrease, int nLevel, Growth growth) {
    bool bGrows = growth == Growth::UnlessZero ? fValue != 0 : fValue > 0;
    return bGrows ? fValue + fIncrease * nLevel : fValue;
}
inline CONT_EFFECT Grown(CONT_EFFECT effect, int nLevel, Growth growth) {
    effect.fAddValue = Grown(effect.fAddValue, effect.fIncrease, nLevel, growth);
    effect.fMultiValue = Grown(effect.fMultiValue, effect.fIncrease, nLevel, growth);
    return effect;
}
