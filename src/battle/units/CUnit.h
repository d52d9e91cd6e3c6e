#pragma once

#include "battle/units/CpActCtrl.h"
#include "net/protocol/BattleAction.h"
#include "player/model/CUnitInfo.h"

// A hero, pet or monster that stands in a battle, in the lobby or in a window.

class CUnit : public Referable {
public:
    static void Initialize();

    Shared<CUnitInfo> m_UnitInfo;
    Ref<Object> m_GameObject; // its model
    Ref<CpActCtrl> m_ActCtrl; // that model's body
    int m_nCurHealth = 0;

    // The health that the server has worked out, or -1 for nDmg less or more than now.
    void ApplyDamage(eDmgType dt, int nDmg, int nHP = -1);

    Row<CUnitData> Tbl() const { return m_UnitInfo ? m_UnitInfo->tbl : nullptr; }
};
