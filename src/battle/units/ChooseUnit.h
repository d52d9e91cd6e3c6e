#pragma once

#include "battle/units/UnitMgr.h"
#include "platform/base/Random.h"

// One unit out of all that fit, as skills and blows choose their targets:
//
//     LowestUnit([&](const CUnit& unit) { return SkillSys::IsValidSkillTarget(actor, &unit, tbl); },
//                [](const CUnit& unit) { return unit.HealthShare(); })
//
// None when nobody fits. Of equals it is the one that came first.

template <class Fits, class Value> Ref<CUnit> LowestUnit(const Fits& fits, const Value& value) {
    Ref<CUnit> lowest;
    std::invoke_result_t<const Value&, CUnit&> least{};
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        if (!fits(*unit)) continue;
        auto here = value(*unit);
        if (lowest && !(here < least)) continue;
        lowest = unit;
        least = here;
    }
    return lowest;
}

template <class Fits, class Value> Ref<CUnit> HighestUnit(const Fits& fits, const Value& value) {
    return LowestUnit(fits, [&](CUnit& unit) { return -value(unit); });
}

template <class Fits> Ref<CUnit> RandomUnit(const Fits& fits) {
    List<Ref<CUnit>> fitting;
    std::ranges::copy_if(UnitMgr::Units(), std::back_inserter(fitting),
                         [&](const Ref<CUnit>& unit) { return fits(*unit); });
    return fitting.empty() ? nullptr : fitting[Random::Below(static_cast<int>(fitting.size()))];
}
