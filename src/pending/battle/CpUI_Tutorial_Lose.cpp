/*
 * Calls NotBuiltYet() when shown, whatever the number; hiding does nothing.
 */
#include "battle/CpUI_Tutorial_Lose.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_Tutorial_Lose::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
