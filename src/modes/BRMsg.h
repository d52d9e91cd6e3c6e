#pragma once

#include "net/protocol/BattleRoom.h"

// What goes on in the player's room of the hall of heroes while he fights there: a line for everybody who
// comes or leaves, friends on one side and others on the other. Two lines of a side stand below one another
// for a moment, and further ones wait for their turn.

namespace BRMsg {

void RecvBattleRoomMsg(const BATTLE_ROOM_MSG_RES_S_TO_C& recv);
void Update(); // once a frame
void Clear();  // whoever leaves the battle hears no more of them

}
