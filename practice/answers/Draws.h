#pragma once

#include "data/tables/GachaTbl.h"

// What one draw brings: first the box is drawn by its rate, then what comes out of it.
const sRewardInfo& Draw(const CGachaData& draw);
