#pragma once

#include "net/protocol/Explore.h"
#include "practice/Account.h"

// How far the player has come on the world map.

struct Stages {
    List<STAGE_DATA_S> open; // in the order of the map; the last one is still to be played

    STAGE_DATA_S* Find(int wIdx); // none that is still closed
    bool HasCleared(std::string_view code);
    // None after the last one.
    std::optional<STAGE_DATA_S> OpenNext();
    void Begin();
    void Lend();
    FIELDS(open)
};
inline Kept<Stages> stages;
