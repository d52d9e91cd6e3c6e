#pragma once

// The raid in which players fight together at the same time.

namespace RealTimeRaid {

void Show(bool bShow, int nUnitIdx, bool bDestroyImmediately);
void LeaveDungeon();

}
