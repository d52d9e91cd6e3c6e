#pragma once

#include "data/Row.h"

// The skills that players can use in each defense dungeon, by its stage.

struct CDefenseDungeonData {
    int nIdx = 0;
    std::string_view StageCode;             // StageTbl
    Array<std::string_view, 10> aSkillCode; // SkillTbl, by button
    FIELDS(nIdx, StageCode, aSkillCode)
};

namespace DefenseDungeonTbl {

Row<CDefenseDungeonData> GetData(std::string_view Code);

void Add(const CDefenseDungeonData& dungeon);

}
