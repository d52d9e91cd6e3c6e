#pragma once

#include "net/protocol/KingdomWar.h"
#include "net/protocol/Raid.h"

// The map of an area.

namespace AreaMap {

void Show(bool bShow, int nState, bool bDestroyImmediately);

// The server's replies
void RecvReceiveRaidRewardRes(const RECEIVE_RAID_REWARD_RES_S_TO_C& recv);
void RecvKingdomWarAreaInfoRes(const KINGDOM_WAR_AREA_INFO_RES_S_TO_C& recv);
void RecvReceiveKingdomWarRewardRes(const RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C& recv);

}
