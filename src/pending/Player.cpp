/*
 * Logs a request to update battle room data and updates nothing.
 */
#include "pending/NotBuiltYet.h"
#include "player/model/CBattleRoomData.h"

PENDING void CBattleRoomData::UpdateData() { NotBuiltYet(); }
