#include "party/CpUI_Party.h"

#include "pending/NotBuiltYet.h"

void CpUI_Party::UpdateUI() { NotBuiltYet(); }
