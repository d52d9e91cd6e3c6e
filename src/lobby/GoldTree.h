#pragma once

#include "net/protocol/User.h"

// The tree in the lobby on which gold grows.

namespace GoldTree {

void RecvServerTimeStateRes(const SERVER_TIME_RES_S_TO_C& recv);

}
