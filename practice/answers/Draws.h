#pragma once

#include "data/tables/GachaTbl.h"
#include "data/tables/ItemTbl.h"

// What one draw brings: first the box is drawn by its rate, then what comes out of it.
const sRewardInfo& Draw(const CGachaData& draw);
// What the player has chosen out of a box, by its place; none when there is nothing.
const sRewardInfo* Choose(const CItemData& box, int nNum);
