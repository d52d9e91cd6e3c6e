#pragma once

#include "net/protocol/Friend.h"
#include "practice/Account.h"

// Whom the player knows, who waits for his answer, and whose answer he waits for.

struct Friendship {
    Text<14> szName;
    U8 byFlag;    // FRIEND_FLAG
    I64 tExplore; // until then he rests from helping
};

struct Friends {
    List<Friendship> known;

    bool Has(std::string_view name) const; // as a friend
    // He has helped, and can't again for a while.
    void LetRest(std::string_view name);
    void Lend();
    FIELDS(known)
};
inline Kept<Friends> friends;
