#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void Cmd_TU_ClickSoulStoneEquipSlot(int) { NotBuiltYet(); }
