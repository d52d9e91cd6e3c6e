#pragma once

#include "data/tables/StageTbl.h"

// How far the player has come in one stage. Lists, windows and the battle share the same object.

class CStage {
public:
    std::string code;
    Row<CStageData> tbl;
};
