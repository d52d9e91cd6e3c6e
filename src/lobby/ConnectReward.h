#pragma once

#include "core/Def.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"

// The gift for staying in the game: one an hour, five a day. The server knows what it is and when it is due.

namespace ConnectReward {

inline constexpr int Interval = Def::CONNECTREWARD_TAKE_TIME, MostADay = Def::CONNECTREWARD_MAX_CNT;

inline std::int64_t m_tFlowTime = 0; // seconds since the last one, -1 when the times make no sense

void SendConnectRewardTakeReq();

// The server's replies
void RecvServerTimeRes(const SERVER_TIME_RES_S_TO_C& recv);
void RecvConnectRewardTakeRes(const CONNECTREWARD_TAKE_RES_S_TO_C& recv);

}
