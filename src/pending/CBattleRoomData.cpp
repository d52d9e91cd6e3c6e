/*
 * Placeholder for refreshing the room data: it calls NotBuiltYet and changes no member.
 */
#include "player/model/CBattleRoomData.h"

#include "pending/NotBuiltYet.h"

PENDING void CBattleRoomData::UpdateData() { NotBuiltYet(); }
