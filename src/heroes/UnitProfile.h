#pragma once

#include "net/protocol/Unit.h"
#include "player/model/CUnitInfo.h"

// A hero with skills and equipment.

namespace UnitProfile {

void Init();

enum class eType { Unit, Book };
void Show(bool bShow, int nUIState, bool bDestroyImmediately);

inline Shared<CUnitInfo> m_UnitInfo;

void RecvUnitSkillLvUp(const UNIT_SKILL_LV_UP_RES_S_TO_C& recv);

}
