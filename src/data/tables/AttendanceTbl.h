#pragma once

#include "data/tables/Rewards.h"

// What players get for each day on which they come.

enum class eAttendanceType { eAT_NORMAL, eAT_NEW, eAT_COMEBACK, eAT_EVENT, eAT_CNT };

struct CAttendanceData {
    int nIdx = 0; // from 1 for everybody, from 29 for new players, from 37 for those who return
    std::string_view Code;
    LocalText Name;
    eAttendanceType AttendanceType = eAttendanceType::eAT_NORMAL;
    eRewardType rewardType = eRewardType::CNT;
    std::string_view RewardCode; // UnitTbl or ItemTbl
    int nRewardValue = 0;
    std::string_view Icon;
    LocalText Desc;
    FIELDS(nIdx, Code, Name, StoredAs<std::uint8_t>(AttendanceType), rewardType, RewardCode, nRewardValue,
           Icon, Lines(Desc))
};

namespace AttendanceTbl {

Row<CAttendanceData> GetData(int nIdx);

void Add(const CAttendanceData& day);

}
