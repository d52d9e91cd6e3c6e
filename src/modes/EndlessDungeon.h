#pragma once

#include "battle/presentation/CpSceneObject.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Explore.h"

// The endless dungeon.

namespace EndlessDungeon {

inline eBattleSpeed m_EndlessSpeed = eBattleSpeed::Normal; // the player's choice
inline int m_byCurrPartyIdx = 0;                           // who fights

void Show(bool bShow, int nState, bool bDestroyImmediately);

void SendVisitUserReq(int nIdx); // who stands in a row of the ranking

// What stands at the end of the level and takes part in its performance.
void CreateEndlessDungeonObject(const Ref<CpSceneObject>& object);
void ActiveObject(eObjectAniType eType);

// The server's replies
void RecvTotalEndlessDungeonRankInfoRes(const TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C& recv);
void RecvFriendEndlessDungeonRankInfoRes(const FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C& recv);
void RecvReceiveEndlessDungeonRewardRes(const RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C& recv);

}
