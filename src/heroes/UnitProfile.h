#pragma once

#include "heroes/CUnitInfo.h"

// A hero with skills and equipment.

namespace UnitProfile {

void Init();

enum class eType { Unit, Book };
void Show(bool bShow, int nUIState, bool bDestroyImmediately);

inline Shared<CUnitInfo> m_UnitInfo;

}
