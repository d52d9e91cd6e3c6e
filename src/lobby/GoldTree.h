#pragma once

#include "net/protocol/User.h"
#include "platform/tasks/Task.h"

// The tree in the lobby on which gold grows.

namespace GoldTree {

enum class eGoldTreeState { None, Mini, Some, Mid, Many, Full, CNT };
inline eGoldTreeState m_GoldTreeState = eGoldTreeState::CNT; // CNT: to be found out again

// For as long as the game runs.
Task CoUpdate();

void RecvServerTimeStateRes(const SERVER_TIME_RES_S_TO_C& recv);

}
