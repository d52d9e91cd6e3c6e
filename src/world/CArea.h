#pragma once

#include "data/tables/AreaTbl.h"
#include "world/CStage.h"

// One area of the world map or of the labyrinth, with the player's progress in its stages.

class CArea {
public:
    std::string code;
    Row<CAreaData> tbl;
    List<std::shared_ptr<CStage>> aStage;
};
