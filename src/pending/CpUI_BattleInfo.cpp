#include "world/CpUI_BattleInfo.h"

#include "pending/NotBuiltYet.h"

void CpUI_BattleInfo::ApplyTimeAndTimeText() { NotBuiltYet(); }
