/*
 * Placeholder for the endless dungeon's time display: no time or text is updated.
 */
#include "modes/CpUI_Area_EndlessDungeon.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText() { NotBuiltYet(); }
