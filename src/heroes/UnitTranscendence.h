#pragma once

#include "inventory/CpUI_InvenUnitPopUp.h"
#include "net/protocol/Unit.h"

// Heroes of the highest grade go beyond their last level, up to five times. Another of their kind goes for
// it.

namespace UnitTranscendence {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0;    // the chosen one, by his serial
inline std::int64_t m_PrevSerial = 0;   // who was it last
inline std::int64_t m_MaterialUnit = 0; // who goes
inline eUnitDataType m_eUnit = eUnitDataType::Human;

// For nothing and below the highest level there is no way beyond it.
bool CanTranscendence(const Shared<CUnitInfo>& unit);

void OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState nUIState);
void CloseInvenUnitPopUp();
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

// Asks first.
void SendUnitTranscendenceReq();
void RecvUnitTranscendenceRes(const TRANSCENDENCE_UNIT_RES_S_TO_C& recv);

}
