#pragma once

#include "inventory/CpUI_InvenUnit.h"

// The list of the player's heroes. What a touch does depends on what the list was opened for.

namespace InvenUnit {

void Show(bool bShow, CpUI_InvenUnit::eState state, bool bDestroyImmediately);
bool IsShow();

inline List<std::int64_t> SelectList; // whom he has chosen to be fed

void ProcClickUnitSlot(int nSlotIdx);

}
