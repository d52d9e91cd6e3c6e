#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void MedalUpgrade::RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void MedalUpgrade::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING bool MedalUpgrade::IsShow() { return false; }

PENDING void UnitEnchant::RecvUnitEnchantRes(const UNIT_ENCHANT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitEnchant::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void UnitEvolution::RecvUnitEvolutionRes(const EVOLUTION_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitEvolution::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void UnitProfile::RecvUnitSkillLvUp(const UNIT_SKILL_LV_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitProfile::Init() { NotBuiltYet(); }

PENDING void UnitSuccession::RecvUnitSuccesionRes(const SUCCESSION_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitSuccession::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void UnitTranscendence::RecvUnitTranscendenceRes(const TRANSCENDENCE_UNIT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void UnitTranscendence::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void UnitUpgrade::RecvUpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitUpgrade::RecvUpgradePet(const UPGRADE_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitUpgrade::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING bool CpUI_UnitUpgrade::IsResult() { return false; }
PENDING void CpUI_UnitUpgrade::ShowResult(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_IUP_ToggleInfo() { NotBuiltYet(); }
PENDING void Cmd_TU_ClickSoulStoneEquipSlot(int) { NotBuiltYet(); }
PENDING void Cmd_TU_ShowEvolutionTooltip(int) { NotBuiltYet(); }
PENDING void Cmd_TU_OpenMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_TU_CloseMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_TU_SendMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_UP_CloseUnitProfile() { NotBuiltYet(); }
PENDING void Cmd_UP_ClickUnitProfileTab(int) { NotBuiltYet(); }
PENDING void Cmd_UP_ClickCardSlot(int, int) { NotBuiltYet(); }
PENDING void Cmd_UP_UnlockCardSlot(int, int) { NotBuiltYet(); }
PENDING void Cmd_UP_SkillLevelUp(int) { NotBuiltYet(); }
PENDING void Cmd_OpenUnitUpgrade(int) { NotBuiltYet(); }
PENDING void Cmd_UpgradeUnit() { NotBuiltYet(); }
PENDING void Cmd_UU_SelectUnit(int) { NotBuiltYet(); }
PENDING void Cmd_UU_UnSelectUnit(int) { NotBuiltYet(); }
PENDING void Cmd_UU_CloseResult() { NotBuiltYet(); }
PENDING void Cmd_UU_ResetUnit(int) { NotBuiltYet(); }
PENDING void Cmd_UE_OpenUnitEvolution(int) { NotBuiltYet(); }
PENDING void Cmd_UE_ClickMaterialItem(int) { NotBuiltYet(); }
PENDING void Cmd_UE_ClickResultUnit(int) { NotBuiltYet(); }
PENDING void Cmd_UE_OpenUnitList(int, int) { NotBuiltYet(); }
PENDING void Cmd_UE_CheckEvol() { NotBuiltYet(); }
PENDING void Cmd_US_OpenUnitSuccession(int) { NotBuiltYet(); }
PENDING void Cmd_US_ClickSuccession() { NotBuiltYet(); }
PENDING void Cmd_US_CheckEquip() { NotBuiltYet(); }
PENDING void Cmd_US_CheckSuccession() { NotBuiltYet(); }
PENDING void Cmd_US_CancelSuccession() { NotBuiltYet(); }
PENDING void Cmd_UEN_OpenUnitEnchant(int) { NotBuiltYet(); }
PENDING void Cmd_UEN_ClickUnitEnchant() { NotBuiltYet(); }
PENDING void Cmd_UT_OpenUnitTranscendence(int) { NotBuiltYet(); }
PENDING void Cmd_UT_ClickTranscendence() { NotBuiltYet(); }
PENDING void Cmd_UT_CheckEquip() { NotBuiltYet(); }
PENDING void Cmd_UT_CheckTranscendence() { NotBuiltYet(); }
PENDING void Cmd_UT_CancelTranscendence() { NotBuiltYet(); }
