#pragma once

#include "data/tables/EvolutionDataTbl.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "net/protocol/Unit.h"

// Heroes and pets reach the next grade, by a recipe or with a slime that is a grade ahead. Heroes of the
// highest grade awaken or become somebody else.

namespace UnitEvolution {

void Show(bool bShow, int nState, bool bDestroyImmediately);
void UpdateUI();

inline std::int64_t m_lBaseUnit = 0;  // the chosen one, by its serial
inline std::int64_t m_PrevSerial = 0; // who the hero's panel was about; he is chosen when nobody else is
inline std::int64_t m_MaterialUnit = 0;
inline eUnitDataType m_eUnit = eUnitDataType::Human;

// What would become of him
inline Shared<CUnitInfo> m_ResultUnit = Shared<CUnitInfo>::Make();
void ShowTooltipUnit(int nValue);

void OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState nUIState);
void CloseInvenUnitPopUp();
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

// Asks first.
void SendUnitEvolutionReq();
void RecvUnitEvolutionRes(const EVOLUTION_UNIT_RES_S_TO_C& recv);

}
