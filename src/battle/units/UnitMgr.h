#pragma once

#include "battle/units/CUnit.h"

// All heroes, pets and monsters that stand anywhere.

namespace UnitMgr {

// Once a frame.
void Update();
void ClearAll();

int GetAllyCnt();
Ref<CUnit> GetAllyAt(int nIdx);
int GetEnemyCnt();
Ref<CUnit> GetEnemyAt(int nIdx);

}
