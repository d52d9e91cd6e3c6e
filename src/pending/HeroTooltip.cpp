#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "heroes/UnitEnchant.h"
#include "inventory/CpUI_RecommendItem.h"
#include "pending/NotBuiltYet.h"
#include "tooltips/TooltipUnit.h"

PENDING void TooltipUnit::UpdateUI(const Shared<CUnitInfo>&) { NotBuiltYet(); }
PENDING void TooltipUnit::UpdateUI_Status(const Shared<CUnitInfo>&) { NotBuiltYet(); }
PENDING void TooltipUnit::Update_EquipUnequipItem() { NotBuiltYet(); }
PENDING void TooltipUnit::ShowActorAndTopLayer(bool) { NotBuiltYet(); }
PENDING void TooltipUnit::TutorialCheck() { NotBuiltYet(); }
PENDING void TooltipUnit::ProcEquipChangeTextEffect(const Shared<CUnitInfo>&, std::uint8_t) { NotBuiltYet(); }

PENDING void CpUI_RecommendItem::ShowRecommendEquip(bool) { NotBuiltYet(); }

PENDING void UnitEnchant::OpenInvenUnitPopUp(int) { NotBuiltYet(); }
PENDING void UnitEnchant::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitEnchant::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }

PENDING void CpUI_TooltipUnitEvolution::UpdateUI(const Shared<CUnitInfo>&) { NotBuiltYet(); }
PENDING void CpUI_TooltipUnitEvolution::Init() { NotBuiltYet(); }
