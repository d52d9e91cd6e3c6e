#pragma once

#include "battle/presentation/CpSceneObject.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "net/protocol/Explore.h"

// The endless dungeon: floor upon floor against the clock, and every day a ranking of who has come the
// furthest. The way from floor to floor is the stage's; here is all that lies around it.

namespace EndlessDungeon {

inline eBattleSpeed m_EndlessSpeed = eBattleSpeed::Normal; // the player's choice
inline int m_byCurrPartyIdx = 0;                           // who fights

// nState is the page. The rankings are asked for each time.
void Show(bool bShow, int nState, bool bDestroyImmediately);

// Of friends and of all, the best first; empty before the server has answered.
inline Array<List<ENDLESS_DUNGEON_RANK_DATA>, 2> EndlessDungeonRankList;
void SendVisitUserReq(int nIdx); // who stands in a row of the ranking

// For the player's place of yesterday. Refuses, with a message, while the server counts or the bag is full.
void SendReceiveEndlessDungeonRewardReq();

// What stands at the end of the level and takes part in its performance.
void CreateEndlessDungeonObject(const Ref<CpSceneObject>& object);
void ActiveObject(eObjectAniType eType);

// The server's replies
void RecvTotalEndlessDungeonRankInfoRes(const TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C& recv);
void RecvFriendEndlessDungeonRankInfoRes(const FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C& recv);
void RecvReceiveEndlessDungeonRewardRes(const RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C& recv);

}
