#include "player/model/CBattleRoomData.h"

#include "pending/NotBuiltYet.h"

void CBattleRoomData::UpdateData() { NotBuiltYet(); }
