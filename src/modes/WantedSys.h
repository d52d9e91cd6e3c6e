#pragma once

#include "data/tables/WantedTbl.h"
#include "net/protocol/Wanted.h"

// The bounty hunts: each day of the week has its own wanted monsters, and the player may go after a few of
// them a day.

namespace WantedSys {

inline Row<CWantedData> m_WantedTbl; // whom the player hunts

void Show(bool bShow, int nState, bool bDestroyImmediately);
void EnterWanted(); // goes after him

// In gems, for all entries of a day again. Each time costs more.
constexpr int PriceOfEntries(int nBought) { return 100 + 100 * nBought; }

// The server's replies
void RecvWantedInfoRes(const WANTEDINFO_RES_S_TO_C& recv);
void RecvWantedCntResetRes(const WANTED_COUNT_RESET_RES_S_TO_C& recv);
void RecvWantedArrestedRes(const WANTED_ARRESTED_RES_S_TO_C& recv);

}
