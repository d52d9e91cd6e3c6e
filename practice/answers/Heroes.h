#pragma once

#include "net/protocol/Data.h"
#include "player/model/CUnitInfo.h"
#include "practice/Account.h"

// The player's heroes and pets.

struct Heroes {
    List<UNIT_DATA_S> units, pets;
    I64 face; // the serial of who stands for the player

    void Begin();
    void Lend();
    // A hero or a pet; none when the player has no such one.
    UNIT_DATA_S* Find(I64 serial);
    // Who stands for the player wherever others see him.
    const UNIT_DATA_S& Face();
    bool Wear(I64 item); // one of them does
    // He goes with what he wears.
    void Remove(I64 serial);
    FIELDS(units, pets, face)
};
inline Kept<Heroes> heroes;

// Whether he can be taught now what he has in this place.
bool CanLearn(const CUnitInfo& hero, int slot);
