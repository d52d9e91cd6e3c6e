#pragma once

#include "net/protocol/Party.h"
#include "practice/Account.h"

// The player's parties.

struct Parties {
    Array<PARTYINFO_RES_S_TO_C::Set, 5> sets; // by eParty
    // Who has made room for a friend, and where.
    struct Away {
        I64 serial;
        U8 type, party, place, wasLeader;
    } away;

    // Whoever has made room for a friend comes back, even if the game has ended meanwhile.
    void BringBack();

    void Begin();
    void Lend();
    FIELDS(sets, away)
};
inline Kept<Parties> parties;
