#pragma once

#include "heroes/CUnitInfo.h"

// The hero's panel, which lies over other windows.

namespace TooltipUnit {

inline Shared<CUnitInfo> m_UnitInfo; // who is shown, and whom equipment is chosen for

}
