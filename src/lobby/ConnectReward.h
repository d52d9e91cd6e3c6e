#pragma once

#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"

// The reward for staying in the game.

namespace ConnectReward {

inline std::int64_t m_tFlowTime = 0; // seconds since the last one, -1 when the times make no sense

void RecvServerTimeRes(const SERVER_TIME_RES_S_TO_C& recv);
void RecvConnectRewardTakeRes(const CONNECTREWARD_TAKE_RES_S_TO_C& recv);

}
