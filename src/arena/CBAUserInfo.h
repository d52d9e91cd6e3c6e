#pragma once

#include "player/model/CPartyInfo.h"

// A player as the arena knows him: somebody to fight against, or from its rankings.

class CBAUserInfo {
public:
    int nLv = 0, nExp = 0;
    int nRank = 0;
    std::string strName, strComment, strGuildName;
    CPartyInfo m_Party;
    CUnitInfo m_BAUserLeaderUnit; // the hero who stands for him

    Shared<CPartyInfo::CParty> CurParty() const { return m_Party.CurParty(); }
    int LeaderIdx() const; // -1 without a leader
};
