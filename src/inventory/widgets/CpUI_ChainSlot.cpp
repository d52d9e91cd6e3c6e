/*
 * Registers CpUI_ChainSlot, whose code here is nothing but this registration.
 */
#include "inventory/widgets/CpUI_ChainSlot.h"

REGISTER(CpUI_ChainSlot)
