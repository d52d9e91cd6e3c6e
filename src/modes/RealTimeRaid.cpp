#include "modes/RealTimeRaid.h"

#include "battle/units/UnitMgr.h"

static constexpr int PlacesOfSide = 6;

Ref<CUnit> RealTimeRaid::GetUnitByIdx(int byIdx) {
    if (byIdx < 0 || byIdx >= 2 * PlacesOfSide) return {};
    return byIdx < PlacesOfSide ? UnitMgr::GetAlly(static_cast<ePartyPos>(byIdx))
                                : UnitMgr::GetEnemy(static_cast<ePartyPos>(byIdx - PlacesOfSide));
}

std::uint8_t RealTimeRaid::GetUnitIdx(const Ref<CUnit>& unit) {
    if (!unit) return NoUnit;
    int nPlace = static_cast<int>(unit->m_ePartyPos);
    if (unit->m_eUnitType == eUnitType::Ally) return static_cast<std::uint8_t>(nPlace);
    if (unit->m_eUnitType == eUnitType::Enemy) return static_cast<std::uint8_t>(nPlace + PlacesOfSide);
    return NoUnit;
}
