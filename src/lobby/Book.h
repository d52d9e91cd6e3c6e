#pragma once

#include "net/protocol/Unit.h"

// The collection book.

namespace Book {

void Init();

void Show(bool bShow, int nUIState, int nUnitIdx, bool bDestroyImmediately);

// The server's replies
void RecvCanBuyUnit(const BUY_UNIT_CAN_RES_S_TO_C& recv);
void RecvBuyUnit(const BUY_UNIT_RES_S_TO_C& recv);

}
