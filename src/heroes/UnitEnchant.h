#pragma once

#include "data/tables/UnitTbl.h"
#include "net/protocol/Unit.h"

// Enchanting: ten times a hero becomes stronger for gold and pieces, his own ones first.

namespace UnitEnchant {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline eUnitDataType m_eUnit = eUnitDataType::Human;

// The window in which the hero is chosen
void OpenInvenUnitPopUp(int nUIState);
void CloseInvenUnitPopUp();
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

void RecvUnitEnchantRes(const UNIT_ENCHANT_RES_S_TO_C& recv);

}
