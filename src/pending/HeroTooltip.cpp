/*
 * Logs the enchant feature's calls to open, close and click its unit picker.
 */
#include "heroes/UnitEnchant.h"
#include "pending/NotBuiltYet.h"

PENDING void UnitEnchant::OpenInvenUnitPopUp(int) { NotBuiltYet(); }
PENDING void UnitEnchant::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitEnchant::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
