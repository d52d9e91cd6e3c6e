#pragma once

#include "net/protocol/BattleRoom.h"

// What the fighters in a room of the hall of heroes have done.

namespace BRMsg {

void RecvBattleRoomMsg(const BATTLE_ROOM_MSG_RES_S_TO_C& recv);

}
