/*
 * Calls NotBuiltYet() when the options are shown; hiding does nothing, and the second flag is
 * unused.
 */
#include "battle/CpUI_BattleOption.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_BattleOption::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
