#pragma once

#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"
#include "platform/tasks/Task.h"

// The tree in the lobby on which gold grows. The longer the player leaves it alone, the fuller it hangs; what
// it bears is the server's to say.

namespace GoldTree {

enum class eGoldTreeState { None, Mini, Some, Mid, Many, Full, CNT };
inline eGoldTreeState m_GoldTreeState = eGoldTreeState::CNT; // CNT: to be found out again

// Seconds since the last harvest, as of the last time that they were set or counted on.
inline std::int64_t m_tTakeFlow = -1;
void SetTakeFlow(std::int64_t tSeconds);
// Counts on to this moment, and finds out how full the tree is.
void ChangeClientTimeState();

// For as long as the game runs.
Task CoUpdate();

void SendGoldTreeTakeReq();

// The server's replies
void RecvServerTimeStateRes(const SERVER_TIME_RES_S_TO_C& recv);
void RecvGoldTreeTakeRes(const GOLDTREE_TAKE_RES_S_TO_C& recv);

}
