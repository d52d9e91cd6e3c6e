/*
 * Logs each request to redraw the party screen and draws nothing.
 */
#include "party/CpUI_Party.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_Party::UpdateUI() { NotBuiltYet(); }
