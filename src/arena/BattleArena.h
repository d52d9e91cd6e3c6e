#pragma once

#include "net/protocol/Data.h"

// The arena, where players fight each other's parties.

namespace BattleArena {

// By the place in the ranking.
eBA_Class GetArenaClass(int nRank);
std::string_view GetArenaClassString(eBA_Class eClass);

void Show(bool bShow, bool bDestroyImmediately);
// Asks for the player's rank; the answer opens the arena.
void SendBattleArenaUserRankReq(int byRefresh);

}
