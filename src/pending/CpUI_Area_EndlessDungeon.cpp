#include "modes/CpUI_Area_EndlessDungeon.h"

#include "pending/NotBuiltYet.h"

void CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText() { NotBuiltYet(); }
