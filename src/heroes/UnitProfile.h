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

// The marks of elements and classes, large and small, in the atlas Heroes. Empty for what has none.
std::string Get_AttributeSpr_L(eAttribute attr);
std::string Get_AttributeSpr_S(eAttribute attr);
std::string Get_ClassSpr(eClassType classType);
std::string Get_ClassSpr_S(eClassType classType);

}
