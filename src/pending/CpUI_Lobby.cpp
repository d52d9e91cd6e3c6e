/*
 * Lobby placeholders that report calls without drawing or refreshing anything.
 */
#include "lobby/CpUI_Lobby.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_Lobby::Show(bool bShow, bool) {
    // Show(false) returns silently, since no lobby was ever opened here to hide.
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Lobby::UpdateUI_Alram() { NotBuiltYet(); }
PENDING void CpUI_Lobby::UpdateUI_Goldtree() { NotBuiltYet(); }
PENDING void CpUI_Lobby::UpdateHottimeUI() { NotBuiltYet(); }
