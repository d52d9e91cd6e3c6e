#include "heroes/CUnitInfo.h"

#include "core/debug/CpDebug.h"

void CUnitInfo::UpdateAbility(CUnitInfo&) { CpDebug::Log("CUnitInfo::UpdateAbility does nothing yet"); }
