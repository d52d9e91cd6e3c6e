#include "arena/CpUI_BattleArenaUserInfo.h"
#include "modes/DefenseDungeon.h"
#include "pending/NotBuiltYet.h"

// What battles call of other features.

PENDING void CpUI_BattleArenaUserInfo::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
