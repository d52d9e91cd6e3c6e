#pragma once

#include "player/model/CPartyInfo.h"

// Who goes into a battle. Only what creates units includes this.

class CUnit;

namespace Stage {

// A hero as he is at this level, with the skills of his row; none without a row.
Shared<CUnitInfo> MakeInfo(Row<CUnitData> tbl, int nLevel);
// What the server says of a hero holds until his abilities are calculated anew.
void TakeServersNumbers(CUnit& unit, const SERVER_UNIT_INFO& info);

}
