#pragma once

#include "net/protocol/Explore.h"
#include "practice/Account.h"

// How far the player has come in the three trial towers, and how often he may still enter each today.

struct TowerRecords {
    TRIAL_TOWER_DATA_S data;

    void Begin() { Renew(); }
    void Lend();
    // Each midnight brings new entries. False when there was none.
    bool Renew();
    FIELDS(data)
};
inline Kept<TowerRecords> tower;
