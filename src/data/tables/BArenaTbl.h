#pragma once

#include "data/tables/Effects.h"
#include "data/tables/Rewards.h"

// The classes of the arena, from bronze to grand, with what they bring, and the presents for a rank. Every
// world has its own.

struct sBArenaRewardInfo {
    eRewardType nType = NoReward;
    std::string_view Code; // UnitTbl or ItemTbl
    int nValue = -1;
    FIELDS(nType, Code, nValue)
};

struct CBArenaData {
    int nIdx = -1;
    std::string_view Code;
    LocalText Name;
    int nType = -1; // the world
    int nBase = -1, nLimit = -1;
    int nStart_Rank = 0, nEnd_Rank = 0; // the last one belongs to it, too
    Array<ShortEffect<2>, 3> aEffect;
    Array<sBArenaRewardInfo, 3> aReward;
    std::string_view Icon;
    FIELDS(nIdx, Code, Name, nType, nBase, nLimit, nStart_Rank, nEnd_Rank, aEffect, aReward, Icon)
};

namespace BArenaTbl {

Row<CBArenaData> GetData(std::string_view Code);
// By place in the table.
Row<CBArenaData> GetData(int index);
int GetCount();

void Add(const CBArenaData& arenaClass);

}

struct CBArenaGiftData {
    int nIdx = -1;
    std::string_view Code;
    std::string_view Name;
    int nType = -1; // the world
    int nStart_Rank = -1, nEnd_Rank = -1;
    eRewardType RewardType = eRewardType::CNT; // each day
    std::string_view RewardCode;               // UnitTbl or ItemTbl
    int nValue = 0;
    eRewardType seasonRewardType = eRewardType::CNT;
    std::string_view strSeasonRewardCode; // UnitTbl or ItemTbl
    int nSeasonValue = 0;
    FIELDS(nIdx, Code, Name, nType, nStart_Rank, nEnd_Rank, RewardType, RewardCode, nValue, seasonRewardType,
           strSeasonRewardCode, nSeasonValue)
};

namespace BArenaGiftTbl {

inline int m_nWorldID = 0; // where the player is; each world has gifts of its own
Row<CBArenaGiftData> GetDataByRank(int nRank);

void Add(const CBArenaGiftData& gift);

}
