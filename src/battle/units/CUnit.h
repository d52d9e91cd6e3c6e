#pragma once

#include "battle/units/CpActCtrl.h"
#include "heroes/CUnitInfo.h"

// A hero, pet or monster that stands in a battle, in the lobby or in a window.

class CUnit : public Referable {
public:
    Shared<CUnitInfo> m_UnitInfo;
    Ref<Object> m_GameObject; // its model
    Ref<CpActCtrl> m_ActCtrl; // that model's body

    Row<CUnitData> Tbl() const { return m_UnitInfo ? m_UnitInfo->tbl : nullptr; }
};
