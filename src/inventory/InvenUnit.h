#pragma once

#include "inventory/CpUI_InvenUnit.h"

// The list of the player's heroes. What a touch does depends on what the list was opened for.

namespace InvenUnit {

void Show(bool bShow, CpUI_InvenUnit::eState state, bool bDestroyImmediately);
bool IsShow();

inline std::int64_t m_LastSelectUnit = 0; // whom the player has touched last, by his serial
inline List<std::int64_t> SelectList;     // whom he has chosen to feed or to sell
inline int m_nSellCost = 0;               // what they bring

void ProcClickUnitSlot(int nSlotIdx);
// Asks, and sells the chosen ones when the player has agreed.
void SendSellUnit();

}
