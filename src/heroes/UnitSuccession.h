#pragma once

#include "inventory/CpUI_InvenUnitPopUp.h"
#include "net/protocol/Unit.h"

// A hero takes over the strength of another of his kind, who goes. Pets take over a skill of another kind.

namespace UnitSuccession {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0;    // who stays, by his serial
inline std::int64_t m_PrevSerial = 0;   // who did last
inline std::int64_t m_MaterialUnit = 0; // who goes
inline eUnitDataType m_eUnit = eUnitDataType::Human;

// Whom a hero would gain most from; none when there is nobody.
Shared<CUnitInfo> PickMaterialUnit(const Shared<CUnitInfo>& unitinfo);

void OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState nUIState);
void CloseInvenUnitPopUp();
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

// Asks first.
void SendUnitSuccessionReq();
void RecvUnitSuccesionRes(const SUCCESSION_UNIT_RES_S_TO_C& recv);

}
