#pragma once

#include "data/tables/Rewards.h"
#include "net/protocol/Gift.h"

// A gift that waits in the player's gift box.

class CGift {
public:
    CGift() = default;
    explicit CGift(const GIFT_DATA& gift);

    std::int64_t Serial = 0;
    std::string strName, strSender;
    std::uint16_t wIndex = 0; // UnitTbl or ItemTbl
    int nCount = 0;
    std::string strMessage;
    std::int64_t date = 0;
    eGiftType giftType = eGiftType::CNT;
    eRewardType rewardtype = eRewardType::Unit;
    std::int64_t tTimeLift = -1; // seconds from date on, -1 for ever
    std::string strTitle;
};
