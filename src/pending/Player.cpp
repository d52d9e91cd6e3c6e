#include "pending/NotBuiltYet.h"
#include "player/model/CBattleRoomData.h"
#include "player/sort/InvenSort.h"

PENDING void CBattleRoomData::UpdateData() { NotBuiltYet(); }

PENDING void InvenSort::Init() { NotBuiltYet(); }
