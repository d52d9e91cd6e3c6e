#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/Explore.h"
#include "practice/Account.h"

// How far the player has come in the three trial towers, and how often he may still enter each today.

struct TowerRecords {
    TRIAL_TOWER_DATA_S data;

    void Begin() { Renew(); }
    void Lend();
    // He has cleared all floors below this one, and may enter it.
    void ClimbTo(const CStageData& floor);
    // Each midnight brings new entries. False when there was none.
    bool Renew();
    FIELDS(data)
};
inline Kept<TowerRecords> tower;
