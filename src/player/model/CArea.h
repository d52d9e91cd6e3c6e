#pragma once

#include "data/tables/AreaTbl.h"
#include "platform/base/Shared.h"
#include "player/model/CStage.h"

// One area of the world map or of the labyrinth, with the player's progress in its stages.

class CArea {
public:
    std::string code;
    bool bUnlock = false; // one of its stages is open
    Row<CAreaData> tbl;
    List<Shared<CStage>> aStage;
};
