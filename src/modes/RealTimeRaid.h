#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/BattleAction.h"
#include "net/protocol/Raid.h"
#include "platform/tasks/Task.h"
#include "player/model/CUnitInfo.h"

// The raid in which players fight together at the same time. Each phone plays its own hero, and the master's
// also the enemies and whoever has left.
//
// The player chooses a level (CpUI_RealTimeRaid), waits in a room until the server has found others
// (RaidWating), and enters the stage when everybody is there. In the battle the phones tell each other
// through the battle server what their units do, and the server says what it does to whom.

class CUnit;

// A player in the room; of an empty place the name is empty and the hero isn't valid.
struct CRaidMember {
    CRaidMember() = default;
    explicit CRaidMember(const RAID_MEMBER_DATA& data);

    RAID_MEMBER_DATA m_Data;
    Shared<CUnitInfo> m_Unit;

    bool IsOwn() const; // the player himself
};

namespace RealTimeRaid {

inline constexpr int NoRoom = -1;
inline int m_nIndunIdx = NoRoom; // the room's number
inline List<CRaidMember> m_aMember;
inline bool m_bMaster = false;         // this phone is the master's
inline bool m_bBattleStart = false;    // the server has begun the fight
inline Row<CStageData> m_SeletedStage; // the level that the player has chosen

// Who is played here begins to think, or everybody stops.
void UpdateAISet(bool bOn);
bool IsPlayedHere(const CRaidMember& member);

// For as long as the game runs: ends a battle of which nothing more is heard.
Task CoUpdate();
// Leaves the raid, should the player be in one.
void Release();

void Show(bool bShow, bool bDestroyImmediately);
void LeaveDungeon();
// The others go on without him: from the room back to the choice of a level.
void LoseRoom();
// Connects to the battle server and asks it for a room of the chosen level.
void SendEnterWait();
// Buys new entries, and asks first.
void ResetRealRaidCntReq();

// The units as the battle server counts them: six places for allies, then six for enemies. None for any other
// number, and 255 for anybody else.
Ref<CUnit> GetUnitByIdx(int byIdx);
std::uint8_t GetUnitIdx(const Ref<CUnit>& unit);

// The server's replies
void RecvEntries(const INDUN_UPDATE_COUNT_RES_S_TO_C& recv);
void RecvEnterWait(const INDUN_ENTER_WAIT_RES_S_TO_C& recv);
void RecvMasterInfo(const INDUN_MASTER_INFO_RES_S_TO_C& recv);
void EnterRealTimeRaid(const INDUN_ENTER_RES_S_TO_C& recv);
void StartBattle(const INDUN_START_BATTLE_RES_S_TO_C& recv);
void LeaveDungeonRes(const INDUN_LEAVE_DUNGEON_RES_S_TO_C& recv);

// What the others' units do, and what the server says of hits. Moves, motions and shots are told to everybody
// but the phone that plays the unit; hits and buffs to all.
inline float m_fLastPacketRecvTime = 0; // real time
void RecvActMoveToPosRes(const ACT_MOVE_RES_S_TO_C& recv);
void RecvActActionRes(const ACT_ACTION_RES_S_TO_C& recv);
void RecvActFireBulletRes(const ACT_FIRE_BULLET_RES_S_TO_C& recv);
void RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C& recv);
void RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C& recv);
void RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C& recv);

}
