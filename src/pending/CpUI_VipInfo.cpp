#include "lobby/CpUI_VipInfo.h"

#include "pending/NotBuiltYet.h"

void CpUI_VipInfo::UpdateUI() { NotBuiltYet(); }
