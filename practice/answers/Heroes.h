#pragma once

#include "net/protocol/Data.h"
#include "practice/Account.h"

// The player's heroes and pets.

struct Heroes {
    List<UNIT_DATA_S> units, pets;

    void Begin();
    void Lend();
    FIELDS(units, pets)
};
inline Kept<Heroes> heroes;
