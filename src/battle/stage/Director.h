#pragma once

#include "battle/Stage.h"
#include "battle/stage/BattleClock.h"
#include "battle/units/CUnit.h"

// Directs a fight: who takes part, how long it goes on, who has won.

namespace Stage {

inline bool m_bBattle = false;   // nobody has won yet
inline bool m_bFirstHit = false; // the first blow has begun

// The boss of the stage; none before its last battle.
Ref<CUnit> Boss();
bool IsLastStep();
inline Ref<CUnit> RaidBoss;
// A match of several sets against another player: in arenas and guild wars.
bool IsMatch();

// Who takes part

// The server's numbers for the units to come, by ePartyPos; creating them uses them up.
inline Array<MOB_GEN_INFO, 6> m_aAllyGenInfo, m_aMobGenInfo;
inline Array<SERVER_UNIT_INFO, 6> m_aAllyInfo;
// Takes them out of a reply that brings a party.
template <class Reply> void TakeAllyInfo(const Reply& recv) {
    m_aAllyGenInfo = recv.aAllyGenInfo;
    m_aAllyInfo = recv.aAllyInfo;
}

void ProcCreateMyTeam();
void ProcCreateTutorialTeam();
void ProcCreateRealRaidTeam();
void ProcCreateEnemy();
void ProcCreateBattleArenaUnits(); // both sides
void ProcCreateGuildWarUnits();
void ProcCreateDefenseEnemy(int nRegenPoint, int nWave);
void ProcDestroyEnemy();
// To where they fight next.
void ProcWalkMyTeam(float fSpeed = 5);
void CarryFallen(); // there, too
// After a battle they are as good as new.
void ProcResetMyTeam();
void ProcResetMyTeamCoolTime();
// Some places strengthen or weaken all heroes, or all but those of their own element.
void CastAreaBuff();

// Its time

inline BattleClock m_EndlessDungeonClock, m_GuildRaidClock;

enum class eTimeOverState { None, Battle, ApplyDmgAlly, ApplyDmgEnemy };
inline eTimeOverState m_eTimeOverState = eTimeOverState::None; // Battle: the clock runs
inline float m_fTimeOverCount = 0;                             // seconds left

// Everybody, for so many seconds or until further notice.
inline bool m_bAllUnitPause = false;
void AllUnitPause(bool bPause, float fDelay = 0);
void Update_AllUnitPause();
// Nobody on a side begins a skill by himself for so many seconds.
void ProcGlobalSkillCooltime(eUnitType type, float fGlobalCooltime);
// The time until the server answers a report doesn't count for skills.
void SavePrevSkillCoolTimeForNetworkDelay();
void AdjustSkillCoolTimeForNetworkDelay();

// Its end

// Whether the player has won; none while it goes on, which is also until the last one lies still.
std::optional<bool> CheckUnitCondition();
bool HasSideFallen(); // to the last one
// The time is over: decides who loses.
void TimeOverJudgment();
void ProcSendBattleReward(bool bWin, bool bGiveUpEndless);
// Whoever was busy with a unit that has just died stops being so.
void ProcUnitDie(const Ref<CUnit>& unit);
// Nobody is left whom this unit could fight.
bool CheckAllEnemyDie(const Ref<CUnit>& actor);
int GetTotalCurHp(eUnitType type); // of a side
int GetTotalMaxHp(eUnitType type);
inline int m_nAllyAccuDamage = 0; // by the player's units since the stage was entered
void ResetAccuDamage();
void AccuMulateDamage(const Ref<CUnit>& actor, const DMG_INFO& dmginfo);

// Head bars of everybody, or of one side: of those who pass all filters.
void ShowHeadInfo_AllUnit(bool bShow, bool bLifeOnly, bool bDeathOnly, bool bApplyPet);
void ShowHeadInfo_Ally(bool bShow, bool bLifeOnly, bool bDeathOnly, bool bApplyPet);

}
