#pragma once

#include "player/model/CPartyInfo.h"
#include "player/model/CSoulScroll.h"

// Another player with his parties: somebody to fight against in the arena or in a guild war, or from one of
// their rankings. The server sends him in pieces.

class CBAUserInfo {
public:
    int nLv = 0, nExp = 0;
    int nRank = 0; // in the arena
    std::string strName, strComment, strGuildName;
    CPartyInfo m_Party;
    CSoulScroll m_SoulScroll;
    CUnitInfo m_BAUserLeaderUnit; // the hero who stands for him

    Shared<CPartyInfo::CParty> CurParty() const { return m_Party.CurParty(); }
    int LeaderIdx() const; // -1 without a leader

    // Its heroes, by ePartyPos, and what they wear. Whatever has no place among his is left out.
    void TakeParty(int nParty, std::span<const UNIT_DATA> aUnit, int nLeader);
    void TakeEquip(int nParty, std::span<const UNIT_ITEM_DATA> aEquip, std::span<const ITEM_DATA> aSoulStone);
};
