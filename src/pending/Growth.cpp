/*
 * Makes the growth screens for upgrade, evolution, succession and transcendence callable. Every
 * function here logs its call, so picking a unit, opening the picker or sending a request changes
 * no state. The two that return something answer with no material unit and with no transcendence.
 */
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "pending/NotBuiltYet.h"

PENDING void UnitUpgrade::ProcMakeInvenUnit() { NotBuiltYet(); }
PENDING void UnitUpgrade::ProcMakeInvenItem() { NotBuiltYet(); }
PENDING void UnitUpgrade::ResetUnit() { NotBuiltYet(); }
PENDING void UnitUpgrade::SelectUnit(int) { NotBuiltYet(); }
PENDING void UnitUpgrade::SelectItem(int) { NotBuiltYet(); }
PENDING void UnitUpgrade::UnSelectUnit(int) { NotBuiltYet(); }
PENDING void UnitUpgrade::UnSelectItem(int) { NotBuiltYet(); }
// The state says which picker is wanted. It's ignored here, so each kind of request leaves the
// same log line.
PENDING void UnitUpgrade::OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState) { NotBuiltYet(); }
PENDING void UnitUpgrade::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitUpgrade::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
PENDING void UnitUpgrade::SendUpgradeUnit() { NotBuiltYet(); }
PENDING void UnitUpgrade::SendUpgradePet() { NotBuiltYet(); }
PENDING void CpUI_UnitUpgrade::UpdateUI() { NotBuiltYet(); }

PENDING void UnitEvolution::UpdateUI() { NotBuiltYet(); }
PENDING void UnitEvolution::ShowTooltipUnit(int) { NotBuiltYet(); }
PENDING void UnitEvolution::OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState) { NotBuiltYet(); }
PENDING void UnitEvolution::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitEvolution::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
PENDING void UnitEvolution::SendUnitEvolutionReq() { NotBuiltYet(); }

// Logs before it returns, so a test can see that material was asked for. The result is an empty
// Shared, which the caller has to test before using it.
PENDING Shared<CUnitInfo> UnitSuccession::PickMaterialUnit(const Shared<CUnitInfo>&) {
    NotBuiltYet();
    return {};
}
PENDING void UnitSuccession::OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState) { NotBuiltYet(); }
PENDING void UnitSuccession::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitSuccession::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
PENDING void UnitSuccession::SendUnitSuccessionReq() { NotBuiltYet(); }

// False for any unit, even a null one, since the argument isn't read.
PENDING bool UnitTranscendence::CanTranscendence(const Shared<CUnitInfo>&) {
    NotBuiltYet();
    return false;
}
PENDING void UnitTranscendence::OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState) { NotBuiltYet(); }
PENDING void UnitTranscendence::CloseInvenUnitPopUp() { NotBuiltYet(); }
PENDING void UnitTranscendence::ProcClickInvenUnitPopUpSlot(int) { NotBuiltYet(); }
PENDING void UnitTranscendence::SendUnitTranscendenceReq() { NotBuiltYet(); }
