#pragma once

#include "data/Row.h"

// Where and how often the monsters of a battle come back.

struct CMobRegenInfo {
    float fPositionX = 0, fPositionY = 0, fPositionZ = 0;
    int nRegenCnt = 0;
    float fCoolTime = 0;
    FIELDS(fPositionX, fPositionY, fPositionZ, nRegenCnt, fCoolTime)
};

struct CMobRegenData {
    int nIdx = 0;
    std::string_view StageCode; // as strMobRegenCode of a stage's enemies names it
    std::string_view strDesc;
    Array<CMobRegenInfo, 6> aRegenInfo;
    FIELDS(nIdx, StageCode, strDesc, aRegenInfo)
};

namespace MobRegenTbl {

Row<CMobRegenData> GetData(std::string_view Code);

void Add(const CMobRegenData& points);

}
