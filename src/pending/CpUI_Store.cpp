#include "store/CpUI_Store.h"

#include "pending/NotBuiltYet.h"

void CpUI_Store::UpdateList() { NotBuiltYet(); }
