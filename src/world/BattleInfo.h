#pragma once

#include "net/protocol/KingdomWar.h"
#include "net/protocol/Raid.h"
#include "world/CpUI_BattleInfo.h"

// The rankings of raids and of the kingdoms' war. Each page of their window asks the server for its own.

namespace BattleInfo {

void Show(bool bShow, int nState, bool bDestroyImmediately);

// By page, the best first; empty before the server has answered.
inline Array<List<RAID_RANK_DATA>, static_cast<int>(CpUI_BattleInfo::eUIState::CNT)> RankList;

// From a row of the ranking to that player, and from the window into the raid that it is about.
void SendVisitUserReq(int nIdx);
void OpenPartyRaid();

// The server's replies
void RecvTotalRaidRankInfoRes(const TOTAL_RAID_RANK_INFO_RES_S_TO_C& recv);
void RecvFriendRaidRankInfoRes(const FRIEND_RAID_RANK_INFO_RES_S_TO_C& recv);
void RecvKingdomWarRankInfoRes(const KINGDOM_WAR_RANK_INFO_RES_S_TO_C& recv);

}
