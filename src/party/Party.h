#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Party.h"
#include "platform/tasks/Task.h"
#include "player/model/CPartyInfo.h"

// The player's parties, for whoever opens their window, goes into a battle or asks who is in one. What the
// window does with them stands in EditParty.h and SellUnit.h.

namespace Party {

void Init();

void Show(bool bShow, int nState, bool bDestroyImmediately = false);
// For something new, in one of its states, CpUI_Party::eState.
void OpenForBattleReady(int nState);
// What the player comes for decides whose rules hold and which of his parties he changes. Editing, selling
// and the like are steps on the way. For the way back to one of them, this gives what brings its purpose
// and its list back.
bool IsPurpose(int nState);
std::function<void()> KeepPurpose();

// The player changes copies of the parties. Going back to the stored ones drops the changes.
void ProcEnterUI();
void MakeTempParty();
// Saves the changes if they are to stay. False, with a message, for a party with which nobody may leave.
bool ProcLeaveUI(bool bUpdate);

// The way into a battle begins here: the answer opens the window for the current stage.
void SendExplorerInfoReq(int wStageIdx);
// Forgets the friend who was to come along. The hero whose place he had taken comes back.
void InitPartyFriend();

// Nobody confirms changes. But a server that answers an entry has heard of all that were made before it was
// asked for. The fight has its own party from then on, and a friend who has come along stands in none here.
void BeginEntry();
void EndEntry();
// The line stands again, and the other changes may have been lost with it.
void SendAgain();

// Goes where the window was opened for.
void EnterBattle();
void EnterStage(int nIndex);
inline int m_nCurrentStageIndex = -1; // in its area
// False, with a message, while there is no room for what can be won there.
bool CheckInvenForEnterStage();
bool CheckInvenForStageMaxReward(Row<CStageData> tbl);

// The hero whose place a friend takes for one battle; 0 for none. The second as the server repeats it.
inline std::int64_t m_UnitPrevSerial = 0, m_TempUnitSerial = 0;

inline std::int64_t m_BattleRoomSerial = 0; // where a stage in the hall of heroes is fought

// Goes there again and again, as long as nothing speaks against it.
void RepeatBattle();
// The same after a moment in which the player can stop it, and touch nothing else in the window.
void StartReEnter();
void StopReEnter();
bool CanReEnter(); // from the window as it is
inline Task m_ReEnter;

// Whether somebody is in the parties that the player changes or has changed last, in one of the arena's, or
// in the one that is open.
bool IsPartyMember(const Shared<CUnitInfo>& unit);
bool IsBattleArenaMember(const Shared<CUnitInfo>& unit);
bool IsCurPartyMember(const Shared<CUnitInfo>& unit);
// The party that keeps somebody from being given away, in words: "your arena party 2". It is also his while a
// friend has his place. Empty without one.
std::string NameOfPartyOf(const Shared<CUnitInfo>& unit);
// In the parties of a kind as they are stored.
bool IsMember(eParty type, const Shared<CUnitInfo>& unit);

// The first party of a kind that can fight, 255 for none.
int GetFirstPartyIdx(eParty type);
// Whether the player has never had a party of that kind. He begins with the one of his adventures.
bool Check_FirstEnter(eParty type);
void ProcFirstUIParty(eParty type);

// How strong they are together, with the friend who comes along.
int GetPower(const CPartyInfo::CParty& party);
int GetPower(const CPartyInfo& parties, int nParties); // of the first ones
bool HasHero(const CPartyInfo::CParty& party);         // pets alone don't fight

// The server's replies
void RecvExplorerInfoRes(const EXPLORER_INFO_RES_S_TO_C& recv);
void RecvUpdatePartyInfo(const UPDATE_PARTYINFO_RES_S_TO_C& recv);

}
