/*
 * Logs picks and clicks in the medal upgrade and the essence exchange reply; IsInSelectedItems
 * says false for any id, without a log line.
 */
#include "crafting/CpUI_Exchange_Essence.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "pending/NotBuiltYet.h"

PENDING void MedalUpgrade::ProcSelectItemInInvenItemPopUp(const Shared<CItem>&) { NotBuiltYet(); }
PENDING bool MedalUpgrade::IsInSelectedItems(std::int64_t) { return false; }
PENDING void MedalUpgrade::ClickItemSlot(int) { NotBuiltYet(); }

PENDING void CpUI_Exchange_Essence::RecvExchangeEssence() { NotBuiltYet(); }
