#include "crafting/CpUI_Exchange_Essence.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_UnitProfile::UpdateUI() { NotBuiltYet(); }
PENDING void CpUI_UnitProfile::UpdateUI_Panel() { NotBuiltYet(); }

PENDING void UnitProfile::ProcClickToolTipUnitEquipSlot(int) { NotBuiltYet(); }
PENDING void UnitProfile::ClickInvenPopUpItemSlot(int) { NotBuiltYet(); }
PENDING void UnitProfile::ProcCloseTooltipItem(const Ref<TooltipItem>&) { NotBuiltYet(); }
PENDING void UnitProfile::ProcCloseInvenItemPopUp() { NotBuiltYet(); }
PENDING void UnitProfile::ProcCloseInvenCardPopUp() { NotBuiltYet(); }
PENDING void UnitProfile::ProcCloseCardMix() { NotBuiltYet(); }
PENDING void UnitProfile::ProcCloseSoulStoneMix() { NotBuiltYet(); }
PENDING void UnitProfile::PostEvent_EquipUnequipItem() { NotBuiltYet(); }
PENDING void UnitProfile::PostEvent_DismantleItem() { NotBuiltYet(); }
PENDING void UnitProfile::PostEvent_SellItem() { NotBuiltYet(); }

PENDING void MedalUpgrade::ProcSelectItemInInvenItemPopUp(const Shared<CItem>&) { NotBuiltYet(); }
PENDING bool MedalUpgrade::IsInSelectedItems(std::int64_t) { return false; }
PENDING void MedalUpgrade::ClickItemSlot(int) { NotBuiltYet(); }

PENDING void CpUI_Exchange_Essence::RecvExchangeEssence() { NotBuiltYet(); }
