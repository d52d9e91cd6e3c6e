#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_Reset_Item_Option.h"
#include "crafting/ItemDismantle.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_Exchange_Essence::Show(bool bShow, int, int) {
    if (bShow) NotBuiltYet();
}

PENDING void ItemDismantle::RecvItemDismantle(const ITEM_DISMANTLE_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void CpUI_Reset_Item_Option::show(bool bShow) {
    if (bShow) NotBuiltYet();
}
