#pragma once

#include "data/tables/Rewards.h"
#include "net/protocol/Data.h"

// A reward as servers send it, for windows that show some.
inline REWARD Won(eRewardType type, int nIdx, int nCount = 1) {
    REWARD reward;
    reward.byType = static_cast<std::uint8_t>(type);
    reward.wIdx = static_cast<std::uint16_t>(nIdx);
    reward.nOverlapedCnt = nCount;
    return reward;
}
