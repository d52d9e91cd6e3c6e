#pragma once

#include "net/protocol/Data.h"

// The arena, where players fight each other's parties.

namespace BattleArena {

// By the place in the ranking.
eBA_Class GetArenaClass(int nRank);

}
