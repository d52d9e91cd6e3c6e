#pragma once

#include "battle/stage/Director.h"
#include "battle/units/UnitMgr.h"

// Everybody on a side falls, whenever he stands.
inline void Fell(eUnitType side) {
    for (const Ref<CUnit>& unit : List(UnitMgr::Units()))
        if (unit->m_eUnitType == side && unit->CanBattle() && Stage::m_bBattle)
            unit->ApplyDamage(eDmgType::Dmg, unit->m_nCurHealth);
}
