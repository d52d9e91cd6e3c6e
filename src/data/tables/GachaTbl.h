#pragma once

#include "data/tables/Rewards.h"

// Draws of heroes, items, cards and pets. The server makes the draw; the game names it and sees to it that
// there is room for what may come.

struct sGachaInfo {
    std::string_view Code; // RandBoxTbl
    int nRate = 0;
    FIELDS(Code, nRate)
};

struct CGachaData {
    int nIdx = 0;
    std::string_view Code;
    LocalText Name;
    Array<sGachaInfo, 15> aGacha;
    FIELDS(nIdx, Code, Name, aGacha)
};

namespace GachaTbl {

Row<CGachaData> GetData(std::string_view Code);

void Add(const CGachaData& draw);

}

// Boxes, of whose rewards players get or choose one.

struct sRewardInfo {
    eRewardType rewardType = eRewardType::CNT;
    std::string_view Code;
    int nCnt = -1; // below 0 for an empty entry
    int nRate = 0;
    FIELDS(rewardType, Code, nCnt, nRate)
};

struct CRandBoxData {
    int nIdx = 0;
    std::string_view Code;
    std::string_view Name;
    Array<sRewardInfo, 20> aReward;
    FIELDS(nIdx, Code, Name, aReward)
};

namespace RandBoxTbl {

Row<CRandBoxData> GetData(std::string_view Code);

void Add(const CRandBoxData& box);

}
