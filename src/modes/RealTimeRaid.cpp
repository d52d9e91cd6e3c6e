#include "modes/RealTimeRaid.h"

#include "battle/units/UnitMgr.h"

Ref<CUnit> RealTimeRaid::GetUnitByIdx(int byIdx) {
    constexpr int UnitsOfSide = 6;
    if (byIdx < 0 || byIdx >= 2 * UnitsOfSide) return {};
    return byIdx < UnitsOfSide ? UnitMgr::GetAllyAt(byIdx) : UnitMgr::GetEnemyAt(byIdx - UnitsOfSide);
}
