#pragma once

// The player's parties.

namespace Party {

void Init();

void Show(bool bShow, int nState, bool bDestroyImmediately);
// The player changes copies of the parties. Going back to the stored ones drops the changes.
void ProcEnterUI();
void MakeTempParty();
// False, with a message, for a party with which nobody may leave.
bool ProcLeaveUI(bool bUpdate);

inline std::int64_t m_CurServerTime = 0;
inline std::int64_t m_BattleRoomSerial = 0; // of the battle in the hall of heroes that the player goes to
inline bool m_bNetworkFlag = false; // somebody who comes along has been asked for, and no other may be

}
