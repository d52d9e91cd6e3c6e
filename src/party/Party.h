#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Party.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"

// The player's parties.

namespace Party {

void Init();

void Show(bool bShow, int nState, bool bDestroyImmediately);
// The player changes copies of the parties. Going back to the stored ones drops the changes.
void ProcEnterUI();
void MakeTempParty();
// False, with a message, for a party with which nobody may leave.
bool ProcLeaveUI(bool bUpdate);

// Who comes along: asks for those who could, and forgets whom the player has chosen.
void SendExplorerInfoReq(int wStageIdx);
void InitPartyFriend();

// Goes where the window was opened for.
void EnterBattle();
inline int m_nCurrentStageIndex = 0; // in its area
// False, with a message, while there is no room for what can be won there.
bool CheckInvenForEnterStage();
bool CheckInvenForStageMaxReward(Row<CStageData> tbl);

// The hero whose place a friend takes for one battle; 0 for none. The second as the server repeats it.
inline std::int64_t m_UnitPrevSerial = 0, m_TempUnitSerial = 0;

inline std::int64_t m_CurServerTime = 0;
inline std::int64_t m_BattleRoomSerial = 0; // of the battle in the hall of heroes that the player goes to
inline bool m_bNetworkFlag = false; // somebody who comes along has been asked for, and no other may be

// The first party of a kind that isn't empty, 255 for none.
int GetFirstPartyIdx(eParty type);

// Plays the stage again, with the same party.
void StartReEnter();
void StopReEnter();

// The server's replies
void RecvExplorerInfoRes(const EXPLORER_INFO_RES_S_TO_C& recv);
void RecvUpdatePartyInfo(const UPDATE_PARTYINFO_RES_S_TO_C& recv);
void RecvSellUnit(const SELL_UNIT_RES_S_TO_C& recv);
void RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C& recv);
void RecvBuyGP(const BUY_GP_RES_S_TO_C& recv);

}
