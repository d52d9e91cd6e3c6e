#include "heroes/UnitEnchant.h"
#include "inventory/CpUI_RecommendItem.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_RecommendItem::ShowRecommendEquip(bool) { NotBuiltYet(); }

PENDING void UnitEnchant::OpenInvenUnitPopUp(int) { NotBuiltYet(); }
PENDING void UnitEnchant::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitEnchant::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
