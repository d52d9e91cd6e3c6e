#pragma once

#include "net/protocol/KingdomWar.h"
#include "net/protocol/Raid.h"

// Rankings and rewards of raids and the kingdom war.

namespace BattleInfo {

void Show(bool bShow, int nState, bool bDestroyImmediately);

// The server's replies
void RecvTotalRaidRankInfoRes(const TOTAL_RAID_RANK_INFO_RES_S_TO_C& recv);
void RecvFriendRaidRankInfoRes(const FRIEND_RAID_RANK_INFO_RES_S_TO_C& recv);
void RecvKingdomWarRankInfoRes(const KINGDOM_WAR_RANK_INFO_RES_S_TO_C& recv);

}
