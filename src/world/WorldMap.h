#pragma once

#include "net/protocol/Bonus.h"
#include "net/protocol/Explore.h"

// The map of the world.

namespace WorldMap {

inline eBattleSpeed m_ExploreSpeed = eBattleSpeed::Normal; // the player's choice

void Show(bool bShow, int nState, bool bDestroyImmediately);

void RecvAreaGift(const AREA_GIFT_RES_S_TO_C& recv);

}
