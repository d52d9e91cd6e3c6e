#pragma once

#include "player/model/CBAUserInfo.h"

// A match of several sets, in the arena and in a guild war: the player's arena parties against those of
// another player, whom the game plays.

struct CSetMatch {
    // Whoever sends the player into the match says against whom.
    Shared<CBAUserInfo> Enemy;

    int nWinNeedSetCnt = 0;
    int nCurSet = 0; // from 0
    int nAllyWinSetCnt = 0, nEnemyWinSetCnt = 0;
    int nAllyPartyIdx = 0, nEnemyPartyIdx = 0; // who fights now
};

namespace Stage {

inline CSetMatch m_SetMatch;
// From the first set, against the same opponent.
void ResetSetMatch(int nWinNeedSetCnt);

}
