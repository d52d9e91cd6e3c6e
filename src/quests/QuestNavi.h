#pragma once

#include "data/tables/QuestTbl.h"

// Whether the player can go where a quest is done.

namespace Quest {

// What opens the way there; empty when he can go.
std::string WhyClosed(const CQuestData& quest);

}
