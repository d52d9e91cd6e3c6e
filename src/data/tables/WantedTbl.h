#pragma once

#include "data/Row.h"

// Monsters with a bounty on them, each on one day of the week.

struct CWantedData {
    int nIdx = 0;
    std::string_view Code;
    int nDayOfWeek = 0;                                                     // from Sunday
    int nGrade = 0;                                                         // 1 to 5
    int nStartHour = -1, nStartMinute = -1, nEndHour = -1, nEndMinute = -1; // -1 in any: all day
    int nPower = 0;
    std::string_view strStage; // StageTbl
    std::string_view strIcon;  // of the reward
    std::string_view strDesc;
    LocalText aName;
    FIELDS(nIdx, Code, nDayOfWeek, nGrade, nStartHour, nStartMinute, nEndHour, nEndMinute, nPower, strStage,
           strIcon, strDesc, aName)
};

namespace WantedTbl {

Row<CWantedData> GetData(int nIndex);
// Null for what is no day, from 0 for Sunday.
const List<Row<CWantedData>>* GetDataList(int nDayOfWeek);

void Add(const CWantedData& target);

}
