#pragma once

#include "net/protocol/KingdomWar.h"
#include "net/protocol/Raid.h"

// From the world map into a stage, and the rewards of the rankings. The war of the kingdoms is still to come:
// only its areas are known here.

namespace AreaMap {

void Show(bool bShow);

// Asks who could come along into the stage that the player has chosen on the map. The party's window opens
// with the answer.
void ClickStage();

// For the player's place in a ranking. Refuses, with a message, while the server counts or the bag is full.
void SendReceiveRaidRewardReq();
void SendReceiveKingdomWarRewardReq();

// Of the kingdoms' war. Nobody calls these yet.
inline List<KINGDOM_WAR_AREA_DATA> KingdomWarAreaList; // empty before the server has sent them
void SendKingdomWarAreaInfoReq();
void ClickKingdomWarArea(std::string_view strArea);
void ClickKingdomWarAreaRaid(int nIndex);
// CNT for an area that nobody holds.
eKingdom OccupyingKingdom(const KINGDOM_WAR_AREA_DATA& area);

// The server's replies
void RecvReceiveRaidRewardRes(const RECEIVE_RAID_REWARD_RES_S_TO_C& recv);
void RecvKingdomWarAreaInfoRes(const KINGDOM_WAR_AREA_INFO_RES_S_TO_C& recv);
void RecvReceiveKingdomWarRewardRes(const RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C& recv);

}
