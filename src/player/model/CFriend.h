#pragma once

#include "net/protocol/Friend.h"
#include "player/model/CUnitInfo.h"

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
