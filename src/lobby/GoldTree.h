#pragma once

#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"
#include "platform/tasks/Task.h"

// The tree in the lobby on which gold grows.

namespace GoldTree {

enum class eGoldTreeState { None, Mini, Some, Mid, Many, Full, CNT };
inline eGoldTreeState m_GoldTreeState = eGoldTreeState::CNT; // CNT: to be found out again

inline std::int64_t m_tTakeFlow = 0; // seconds since the last harvest

// For as long as the game runs.
Task CoUpdate();

void RecvServerTimeStateRes(const SERVER_TIME_RES_S_TO_C& recv);
void RecvGoldTreeTakeRes(const GOLDTREE_TAKE_RES_S_TO_C& recv);

}
