#pragma once

#include "heroes/CUnitInfo.h"
#include "net/protocol/Friend.h"

// Another player that the friend lists know.

enum class eFriendType { Explore, Friend, FindResult, CNT };

class CFriend {
public:
    FRIEND_DATA data;
    std::string strComment;
    Own<CUnitInfo> LeaderUnit;
    eFriendType type = eFriendType::CNT;

    void Init() { *this = {}; }
};
