/*
 * Calls NotBuiltYet() when the endless battle screen is shown; hiding does nothing.
 */
#include "battle/CpUI_BattleEndless.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_BattleEndless::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
