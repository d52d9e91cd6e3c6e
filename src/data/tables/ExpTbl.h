#pragma once

#include "data/Row.h"

// What each level takes and brings: of players, heroes, heroes' medals and guilds. Each table finds a row by
// its place, whatever level the row names.

struct CUserExpData {
    int nLv = 0;
    int nPrevNeedTotalExp = 0, nNeedTotalExp = 0; // at which the level before and this one are reached
    int nSp = 0, nAp = 0, nFriend = 0;            // the most that a player can have
    FIELDS(nLv, nPrevNeedTotalExp, nNeedTotalExp, nSp, nAp, nFriend)

    // How much of the way from the level before to this one lies behind the player, from 0 to 1.
    float ShareOfWay(int nExp) const;
};

namespace UserExpTbl {

Row<CUserExpData> GetData(int nLv);

void Add(const CUserExpData& level);

}

struct CUnitExpData {
    int nLv = 0;
    Array<int, 6> aPrevNeedTotalExp{}, aNeedTotalExp{}; // by eGrade
    FIELDS(nLv, aPrevNeedTotalExp, aNeedTotalExp)
};

namespace UnitExpTbl {

Row<CUnitExpData> GetData(int nLv);

void Add(const CUnitExpData& level);

}

struct CUnitMedalExpData {
    int nLv = 0;
    int aNeedTotalExp = 0; // of this level alone
    std::string_view strGrade;
    std::string_view strIcon;
    FIELDS(nLv, aNeedTotalExp, strGrade, strIcon)
};

namespace UnitMedalExpTbl {

Row<CUnitMedalExpData> GetData(int nLv);

void Add(const CUnitMedalExpData& level);

}

struct CGuildExpData {
    int nLv = 0;
    int nGuildExp = 0, nPrevGuildExp = 0; // at which the next level and this one are reached
    int nGuildMemberExp = 0, nPrevGuildMemberExp = 0;
    FIELDS(nLv, nGuildExp, nPrevGuildExp, nGuildMemberExp, nPrevGuildMemberExp)

    // How much of the way from this level to the next one lies behind the guild, from 0 to 1.
    float ShareOfWay(std::int64_t nExp) const;
};

namespace GuildExpTbl {

// Level 0 has the first row, unlike in the tables above.
Row<CGuildExpData> GetData(int nLv);

void Add(const CGuildExpData& level);

}
