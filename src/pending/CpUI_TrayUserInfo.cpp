/*
 * Logs a request to refresh the tray's user info without drawing it.
 */
#include "lobby/CpUI_TrayUserInfo.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_TrayUserInfo::UpdateUI_UserInfo() { NotBuiltYet(); }
