/*
 * Passes the presses of buttons in the growth windows on to the code behind each window. Many of
 * the commands only forward, so whether a step is allowed is settled in UnitUpgrade,
 * UnitEvolution, UnitSuccession or UnitTranscendence. What is decided here is whom the feeding
 * window opens with, and whether a click there means a unit or, for pets, an item.
 */
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/Growth.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/InvenUnit.h"
#include "player/Possessions.h"
#include "tooltips/TooltipUnit.h"
#include "ui/commands/Commands.h"

// The buttons of the windows in which heroes are fed, evolve, succeed one another and transcend. Questions
// run the command that has asked again, or say that the player has agreed.

using enum UnitUpgrade::eUpGradeUnit;

// Feeding

void Cmd_OpenUnitUpgrade(int nValue) {
    const Shared<CUnitInfo>& unit = TooltipUnit::m_UnitInfo;
    // Only the value 1 brings along whoever the panel shows. With other values, or when nobody
    // valid is shown, the units selected in the inventory become the material instead.
    if (nValue == 1 && TooltipUnit::IsShow() && unit && unit->IsValid()) {
        std::int64_t Serial = unit->data.Serial;
        // Choosing needs a unit that the player owns; the kind is set even for one that he
        // doesn't.
        if (User::GetUnit(Serial, unit->IsPet())) Growth::Choose(Serial);
        Growth::SetKind(unit->tbl->unitDataType);
    } else {
        UnitUpgrade::m_MaterialUnitList.Clear();
        for (std::int64_t Serial : InvenUnit::SelectList) UnitUpgrade::m_MaterialUnitList.Put(Serial);
    }
    UIMgr::Show(eUI::UnitUpgrade, nValue);
}

void Cmd_UpgradeUnit() { UnitUpgrade::SendUpgradeUnit(); }

void Cmd_UU_SelectUnit(int nIdx) {
    if (UnitUpgrade::m_eUpGradeUnit == Pet) return UnitUpgrade::SelectItem(nIdx);
    // Asked before SelectUnit, which may fill the place. Only a pick made while there was no
    // target becomes the hero for all the ways to grow; later picks leave that choice alone.
    bool bNobody = !UnitUpgrade::Target();
    UnitUpgrade::SelectUnit(nIdx);
    if (bNobody) Growth::Choose(UnitUpgrade::m_lBaseUnit);
}
void Cmd_UU_UnSelectUnit(int nIdx) {
    UnitUpgrade::m_eUpGradeUnit == Pet ? UnitUpgrade::UnSelectItem(nIdx) : UnitUpgrade::UnSelectUnit(nIdx);
}
void Cmd_UU_ResetUnit(int nValue) {
    // 0 lets go of the chosen hero as well; other values only reset the window.
    if (nValue == 0) Growth::Choose(0);
    UnitUpgrade::ResetUnit();
    // Heroes are chosen in the window's own list.
    if (nValue == 0 && UnitUpgrade::m_eUpGradeUnit == Pet)
        Growth::OpenPicker(CpUI_InvenUnitPopUp::eUIState::UnitUpgradeSelect);
}
void Cmd_UU_CloseResult() { CpUI_UnitUpgrade::ShowResult(false); }

// Evolution

void Cmd_UE_OpenUnitEvolution(int nState) { UIMgr::Show(eUI::UnitEvolution, nState); }
void Cmd_UE_OpenUnitList(int nState, int nSlot) {
    // A serial of 0 means that nobody is chosen yet, so there is nothing to find material for.
    if (UnitEvolution::m_lBaseUnit > 0 && UnitEvolution::m_eUnit != eUnitDataType::Pet)
        UnitEvolution::ClickMaterial(nState, nSlot);
}
void Cmd_UE_ClickMaterialItem(int nValue) { UnitEvolution::ProcSelectMaterialItem(nValue); }
void Cmd_UE_ClickResultUnit(int) { UnitEvolution::SendUnitEvolutionReq(); }
void Cmd_UE_CheckEvol() { UnitEvolution::CheckEvol(); }
void Cmd_TU_ShowEvolutionTooltip(int nValue) { UnitEvolution::ShowTooltipUnit(nValue); }

// Succession

void Cmd_US_OpenUnitSuccession(int nState) { UIMgr::Show(eUI::UnitSuccession, nState); }
void Cmd_US_ClickSuccession() { UnitSuccession::SendUnitSuccessionReq(); }
void Cmd_US_CheckEquip() { UnitSuccession::CheckEquip(); }
void Cmd_US_CheckSuccession() { UnitSuccession::CheckSuccession(); }
void Cmd_US_CancelSuccession() { UnitSuccession::CancelSuccession(); }

// Transcendence

void Cmd_UT_OpenUnitTranscendence(int nState) { UIMgr::Show(eUI::UnitTranscendence, nState); }
void Cmd_UT_ClickTranscendence() { UnitTranscendence::SendUnitTranscendenceReq(); }
void Cmd_UT_CheckEquip() { UnitTranscendence::CheckEquip(); }
void Cmd_UT_CheckTranscendence() { UnitTranscendence::CheckTranscendence(); }
void Cmd_UT_CancelTranscendence() { UnitTranscendence::CancelTranscendence(); }
