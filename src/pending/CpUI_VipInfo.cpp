/*
 * Logs each request to redraw the VIP panel and leaves it unchanged.
 */
#include "lobby/CpUI_VipInfo.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_VipInfo::UpdateUI() { NotBuiltYet(); }
