#pragma once

#include "net/protocol/Friend.h"
#include "practice/Account.h"

// Whom the player knows, who waits for his answer, and whose answer he waits for.

struct Friendship {
    Text<14> szName;
    U8 byFlag;    // FRIEND_FLAG
    I64 tExplore; // until then he rests from helping
    I64 tHCoin;   // when the player has last sent him a hero coin
};

struct Friends {
    List<Friendship> known;

    Friendship* Find(std::string_view name);                  // null when they don't know each other
    Friendship* Find(std::string_view name, FRIEND_FLAG how); // or not in this way
    bool Has(std::string_view name) { return Find(name, FRIEND_FLAG::NORMAL); }
    int Count(FRIEND_FLAG how) const;
    // He has helped, and can't again for a while.
    void LetRest(std::string_view name);
    void Lend();
    FIELDS(known)
};
inline Kept<Friends> friends;
