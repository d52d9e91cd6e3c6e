/*
 * Answers Show for the essence exchange screen: asking to open it is logged, asking to close it
 * returns at once without a log line.
 */
#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/CpUI_Reset_Item_Option.h"
#include "crafting/ItemDismantle.h"
#include "crafting/ItemMake.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_Exchange_Essence::Show(bool bShow, int, int) {
    if (bShow) NotBuiltYet();
}
