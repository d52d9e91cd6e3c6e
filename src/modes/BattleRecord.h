#pragma once

#include "net/protocol/BattleRoom.h"

// The hall of heroes: summoned bosses that several players fight.

namespace BattleRecord {

inline float m_fCanSummonAccumTime = 0; // seconds since the server's last word on summoning

inline int m_nAccumDmg = 0; // what the player has done to the boss since he entered its room
// By the boss's place in its party.
void AddBattleRecordDamage(int nEnemyIndex, int nDamage);

void Show(bool bShow, int nState, bool bDestroyImmediately);
void SendJoinBattleReq(std::int64_t RoomSerial);

// The server's replies
void RecvCreateBattleRoomRes(const CREATE_BATTLE_ROOM_RES_S_TO_C& recv);
void RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C& recv);
void RecvBattleRoomMsgRes(const BATTLE_ROOM_MSG_RES_S_TO_C& recv);
void RecvBRUserDataRes(const BATTLE_ROOM_UPDATE_RES_S_TO_C& recv);
void RecvBRInfoRes(const BATTLE_ROOM_INFO_RES_S_TO_C& recv);
void RecvBattleRecordRewardRes(const BATTLE_RECORD_REWARD_RES_S_TO_C& recv);
void RecvBattleRecordAllRewardRes(const BATTLE_RECORD_ALL_REWARD_RES_S_TO_C& recv);
void RecvSummonHeroRes(const SUMMON_HERO_RES_S_TO_C& recv);
void RecvResetSummonCountRes(const RESET_SUMMON_COUNT_RES_S_TO_C& recv);
void RecvResetSummonCooldownRes(const RESET_SUMMON_COOL_DOWN_RES_S_TO_C& recv);
void RecvResetSummonLevelRes(const RESET_SUMMON_LEVEL_RES_S_TO_C& recv);
void RecvShowSummonRewardRes(const SHOW_SUMMON_REWARD_RES_S_TO_C& recv);
void RecvReceiveSummonRewardRes(const RECEIVE_SUMMON_REWARD_RES_S_TO_C& recv);

}
