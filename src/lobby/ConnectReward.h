#pragma once

#include "net/protocol/User.h"

// The reward for staying in the game.

namespace ConnectReward {

void RecvServerTimeRes(const SERVER_TIME_RES_S_TO_C& recv);

}
