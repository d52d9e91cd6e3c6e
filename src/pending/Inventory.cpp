/*
 * Logs the five commands of the essence exchange: select, change the count, check, change and
 * close. The numbers passed in are dropped, so no choice is remembered from one command to the
 * next.
 */
#include "inventory/CardEquip.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenUnit.h"
#include "inventory/CpUI_Inven_SoulStone_Popup.h"
#include "inventory/CpUI_RecommendItem.h"
#include "inventory/InvenItem.h"
#include "inventory/InvenUnit.h"
#include "inventory/SellBox.h"
#include "inventory/SoulScroll.h"
#include "pending/NotBuiltYet.h"
#include "player/sort/InvenSort.h"
#include "ui/commands/Commands.h"

PENDING void Cmd_II_ExEssenceClose() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceSelect(int) { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceCountChange(int) { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceChange() { NotBuiltYet(); }
PENDING void Cmd_II_ExEssenceChangeCheck() { NotBuiltYet(); }
