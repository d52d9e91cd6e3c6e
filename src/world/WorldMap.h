#pragma once

#include "net/protocol/Bonus.h"

// The map of the world.

namespace WorldMap {

void Show(bool bShow, int nState, bool bDestroyImmediately);

void RecvAreaGift(const AREA_GIFT_RES_S_TO_C& recv);

}
