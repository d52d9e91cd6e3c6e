#pragma once

#include "data/tables/StoreTbl.h"

// What the boxes ask of features. The answers stand above them, in game/Asks.cpp, as those of commands do.

namespace Asks {

// The same battle again and again, as in the labyrinth.
bool IsReplaying();
// The name of the class that a place in the arena's ranking means.
std::string_view ArenaClassAt(int nRank);
// What the player is about to buy in the store; none when he is elsewhere.
Row<CStoreData> GoodsToBuy();

}
