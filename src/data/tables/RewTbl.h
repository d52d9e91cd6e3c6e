#pragma once

#include "data/tables/Rewards.h"

// What the best of a ranking get: in the endless dungeon, in raids and in guild wars. Tier 1 is the first
// place.

struct sRankRewardInfo {
    eRewardType nType = NoReward;
    std::string_view Code; // UnitTbl or ItemTbl
    int nValue = -1;
    FIELDS(nType, Code, nValue)
};

struct CRankRewData {
    int nIdx = -1;
    std::string_view Code;
    int nRange = -1;
    Array<sRankRewardInfo, 3> aReward;
    std::string_view Descript;
    FIELDS(nIdx, Code, nRange, aReward, Lines(Descript))
};

// In the tables of raids the codes of rewards can have line marks, too.
struct CRaidRewData : CRankRewData {
    FIELDS(nIdx, Code, nRange, aReward[0].nType, Lines(aReward[0].Code), aReward[0].nValue, aReward[1].nType,
           Lines(aReward[1].Code), aReward[1].nValue, aReward[2].nType, Lines(aReward[2].Code),
           aReward[2].nValue, Lines(Descript))
};

namespace EndRewTbl {

Row<CRankRewData> GetData(int nIdx);

void Add(const CRankRewData& tier);

}

namespace RaidRewTbl {

Row<CRankRewData> GetData(int nIdx);

void Add(const CRaidRewData& tier);

}

namespace RealRaidRewTbl {

Row<CRankRewData> GetData(int nIdx);

void Add(const CRaidRewData& tier);

}

namespace GWarRewTbl {

Row<CRankRewData> GetData(int nIdx);

void Add(const CRankRewData& tier);

}
