#pragma once

// The raid in which players fight together at the same time.

namespace RealTimeRaid {

void Show(bool bShow, int nUnitIdx, bool bDestroyImmediately);
void LeaveDungeon();
// Asks the battle server for a room of the chosen level.
void EnterWaitRoom();
// While a room is being looked for, no other level can be chosen.
void LockInputLevelButton(bool bLock);

}
