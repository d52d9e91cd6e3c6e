#pragma once

#include "platform/tasks/Task.h"

// The raid in which players fight together at the same time.

namespace RealTimeRaid {

// For as long as the game runs: ends a battle of which nothing more is heard.
Task CoUpdate();
// Leaves the raid, should the player be in one.
void Release();

void Show(bool bShow, int nUnitIdx, bool bDestroyImmediately);
void LeaveDungeon();
// Asks the battle server for a room of the chosen level.
void EnterWaitRoom();
// While a room is being looked for, no other level can be chosen.
void LockInputLevelButton(bool bLock);

}
