/*
 * Placeholder for the battle info time display: no time or text is updated.
 */
#include "world/CpUI_BattleInfo.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_BattleInfo::ApplyTimeAndTimeText() { NotBuiltYet(); }
