/*
 * Registers the component, which has labels but no behaviour of its own.
 */
#include "crafting/CpUI_Item_Option_Slot.h"

REGISTER(CpUI_Item_Option_Slot)
