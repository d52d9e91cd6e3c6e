#pragma once

#include "core/Def.h"
#include "data/tables/WantedTbl.h"
#include "net/protocol/Wanted.h"

// The bounty hunts: each day of the week has its own wanted monsters, and the player may go after a few of
// them a day.

namespace WantedSys {

inline Row<CWantedData> m_WantedTbl;                         // whom the player hunts
inline const List<Row<CWantedData>>* m_WantedList = nullptr; // today's

// Some are only seen at certain hours.
bool IsThere(const CWantedData& wanted, std::int64_t tServer);
// When the server told what day it is
bool IsValidWanted(const CWantedData& wanted);
int GetValidWantedCount();

void Show(bool bShow);
void UpdateUI();    // the open board; another day has other posters
void EnterWanted(); // goes after him

// What everybody may do a day; VIP grades bring more.
constexpr int Entries = 2;
// In gems, for new entries. Each time costs more.
constexpr int PriceOfEntries(int nBought) { return Def::WANTED_RESET_COST * (1 + nBought); }

// The server's replies
void RecvWantedInfoRes(const WANTEDINFO_RES_S_TO_C& recv);
void RecvWantedCntResetRes(const WANTED_COUNT_RESET_RES_S_TO_C& recv);
void RecvWantedArrestedRes(const WANTED_ARRESTED_RES_S_TO_C& recv);

}
