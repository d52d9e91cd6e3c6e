#pragma once

#include "data/tables/QuestTbl.h"

// Tells the player's quests that something has happened. Whichever answer brings it about says so:
//
//     Happened(eQuestGoal::Unit_Extract, req.wCount);
//
// Where a quest waits for what lasts, such as a level, it looks for itself how far the player is. Of those
// that name a stage, only the ones that mean this one hear of it.
void Happened(eQuestGoal what, int times = 1, std::string_view stage = NoCode);
