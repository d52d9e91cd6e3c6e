#pragma once

#include "net/protocol/Party.h"
#include "practice/Account.h"

// The player's parties.

struct Parties {
    Array<PARTYINFO_RES_S_TO_C::Set, 5> sets; // by eParty

    void Begin();
    FIELDS(sets)
};
inline Kept<Parties> parties;
