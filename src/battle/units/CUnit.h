#pragma once

#include "battle/units/CpActCtrl.h"
#include "data/tables/UnitTbl.h"

// A hero, pet or monster that stands in a battle, in the lobby or in a window.

class CUnit : public Referable {
public:
    Row<CUnitData> m_Tbl;
    Ref<Object> m_GameObject; // its model
    Ref<CpActCtrl> m_ActCtrl; // that model's body
};
