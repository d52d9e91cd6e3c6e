#pragma once

#include "player/model/CPartyInfo.h"

// Who goes into a battle. Only what creates units includes this.

class CUnit;

namespace Stage {

// A hero as he is at this level, with the skills of his row; none without a row.
Shared<CUnitInfo> MakeInfo(Row<CUnitData> tbl, int nLevel);
// A member's hero or pet goes into the battle as a copy, which also takes his place among the player's.
Shared<CUnitInfo> TakeOwnCopy(CPartyInfo::CParty::CMember& member, int nPlace);
// What the server says of a hero holds until his abilities are calculated anew.
void TakeServersNumbers(CUnit& unit, const SERVER_UNIT_INFO& info);

}
