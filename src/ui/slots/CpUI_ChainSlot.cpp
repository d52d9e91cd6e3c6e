/*
 * Registers the component; its labels are filled from outside.
 */
#include "ui/slots/CpUI_ChainSlot.h"

REGISTER(CpUI_ChainSlot)
