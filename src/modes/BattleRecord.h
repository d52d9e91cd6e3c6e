#pragma once

#include "player/model/CBattleRoomData.h"
#include "player/model/CItem.h"

// The hall of heroes. A hero stone calls a boss back, and a room opens in which several players fight him: he
// keeps his wounds until he falls, or until three hours have gone by. Everybody who took part has a reward to
// fetch, and after some summons a hero joins the player.
//
// The rooms that he knows are in User::BattleRoomList, his summons in User::m_HeroStone. The windows show
// both: CpUI_HallOfHeroes, CpUI_HallOfHeroes_Summon, CpUI_HallOfHeroes_Reward.

namespace BattleRecord {

// In a state of CpUI_HallOfHeroes.
void Show(bool bShow, int nState);
// The open page shows what has changed.
void UpdateUI();
// Asks for the rooms, whose list opens the screen; after a battle for its own room.
void ProcOpenBattleRecord();

// Rooms

struct CBattleRoom_Info {
    BATTLE_RECORD_INFO m_Data;
    Row<CUnitData> m_UnitTbl; // who stands for the player
};
// The room that was shown or made last.
struct CBattleRecordInfo {
    BATTLE_ROOM_DATA m_BRData;
    List<CBattleRoom_Info> m_aBRInfo; // who has fought there
    Array<MOB_GEN_INFO, 6> m_aMobGenInfo;
};
inline CBattleRecordInfo m_BattleRecordInfo;

// The one that the player has opened and that still goes on; he has at most one.
Shared<CBattleRoomData> FindOwnRoom();
// Seconds until a room closes by itself, 0 when it is closed.
std::int64_t RemainingTime(const BATTLE_ROOM_DATA& room);

// Brings the list and the page of the room up to date; a room that is in neither changes nothing.
void TakeRoom(const BATTLE_ROOM_DATA& news);

void SendJoinBattleReq(std::int64_t RoomSerial);

// What the player has done to the bosses since he entered the room.
inline int m_nAccumDmg = 0;
void AddBattleRecordDamage(int nEnemyIndex, int nDamage); // by the boss's place in its party

// Summoning

inline Shared<CItem> m_CurSelectedHeroStone;
inline Array<int, 3> m_aHeroRewardIndex{}; // the heroes of whom one joins
inline constexpr int SummonsForHero = 10;  // wHeroStoneExp
inline constexpr int MostRefreshes = 3;    // of the offer of heroes

int SummonCost();
int MostSummons();
std::int64_t SummonCoolTime(); // seconds until the player can summon again

// The server's replies
void RecvRooms(const BATTLE_ROOM_RES_S_TO_C& recv);
void RecvCreateBattleRoomRes(const CREATE_BATTLE_ROOM_RES_S_TO_C& recv);
void RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C& recv);
void RecvBattleRoomMsgRes(const BATTLE_ROOM_MSG_RES_S_TO_C& recv);
void RecvBRUserDataRes(const BATTLE_ROOM_UPDATE_RES_S_TO_C& recv);
void RecvBRInfoRes(const BATTLE_ROOM_INFO_RES_S_TO_C& recv);
void RecvBattleRecordRewardRes(const BATTLE_RECORD_REWARD_RES_S_TO_C& recv);
void RecvBattleRecordAllRewardRes(const BATTLE_RECORD_ALL_REWARD_RES_S_TO_C& recv);
void RecvSummonHeroRes(const SUMMON_HERO_RES_S_TO_C& recv);
void EndSummon(); // it was refused
void RecvShowSummonRewardRes(const SHOW_SUMMON_REWARD_RES_S_TO_C& recv);
void RecvReceiveSummonRewardRes(const RECEIVE_SUMMON_REWARD_RES_S_TO_C& recv);

}
