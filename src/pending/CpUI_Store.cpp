/*
 * Logs each request to refresh the store list and changes nothing.
 */
#include "store/CpUI_Store.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_Store::UpdateList() { NotBuiltYet(); }
