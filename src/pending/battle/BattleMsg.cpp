/*
 * Calls NotBuiltYet() only when showing; hiding and the resource calls do nothing, and IsPlay
 * answers false.
 */
#include "battle/BattleMsg.h"
#include "pending/NotBuiltYet.h"

PENDING void BattleMsg::Show(bool bShow, eType, bool) {
    if (bShow) NotBuiltYet();
}
PENDING bool BattleMsg::IsPlay() { return false; }
PENDING void BattleMsg::LoadRes() {}
PENDING void BattleMsg::ReleaseRes() {}
