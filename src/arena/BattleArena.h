#pragma once

#include "net/protocol/Data.h"

// The arena, where players fight each other's parties.

namespace BattleArena {

// By the place in the ranking.
eBA_Class GetArenaClass(int nRank);
std::string_view GetArenaClassString(eBA_Class eClass);

// Celebrates a class that the player has risen to since the last time.
void ArenaClassUp();
// For developers: as if it were one up or down.
void ArenaClassUp_Test(bool bUp);

void Show(bool bShow, bool bDestroyImmediately);
// Asks for the player's rank; the answer opens the arena.
void SendBattleArenaUserRankReq(int byRefresh);

}
